namespace Game.Combat;

/// <summary>
/// Between two waves the player takes a trait out of three, once for each pick of the wave. What is taken acts at once and
/// is saved; a visit that was broken off goes on with the picks that are left.
/// </summary>
public partial class RewardPhaseTraitShop : Component
{
    const float FadeTime = .15f;
    static readonly string[] SoundByRarities = ["UI_Trait_Roll_Common", "UI_Trait_Roll_Uncommon", "UI_Trait_Roll_Rare", "UI_Trait_Roll_Epic", "UI_Trait_Roll_Legendary"];
    static readonly float[] ItemAppearDelays = [0, .08f, .16f];

    readonly TraitShopBuffSpawnService _buffSpawnService = new();
    readonly Dictionary<int, List<SelectedBuffData>> _selecteds = [];
    CombatChestData _shopData = null!;
    Work? _buttons;
    int _rerollCountThisOpen, _takeAllCountThisOpen, _picksAfterThis;
    bool _continue, _isTakingAll, _saveOnGetItem, _stopShowReroll;

    /// <summary>Rerolls in one pick.</summary>
    public int MaxRerollPerOpen { get; init; } = 1;

    /// <summary>The traits taken, by wave.</summary>
    public IReadOnlyDictionary<int, List<SelectedBuffData>> Selecteds => _selecteds;
    /// <summary>The wave of the last take, from 0; -1 for none.</summary>
    public int LastClaimWave { get; private set; } = -1;
    /// <summary>Of that wave.</summary>
    public int PicksLeft { get; private set; }
    // Of the whole run.
    public int RerollCount { get; private set; }
    public int TakeAllCount { get; private set; }
    public int TakeAllByAdsCount { get; private set; }
    public Rarity CurrentRarity => _buffSpawnService.CurrentRarity;
    /// <summary>The traits on the table, until one is taken. They lie there again when the run is continued.</summary>
    public List<int> Dealt { get; private set; } = [];
    public Rarity DealtRarity { get; private set; }

    static Unit Player => Globals.GetPlayerUnit(1)!.Unit;
    static IBagStats? BagStats => Globals.GetBag(1)?.ContentDropArea.BagGeneralStats;

    public void Initialize() => _buffSpawnService.Initialize();
    public void AddToPool(BuffData buff) => _buffSpawnService.AddToPool(buff);
    public void SortBuffGroup() => _buffSpawnService.SortBuffGroup();
    public void ClearSelected() => _selecteds.Clear();

    /// <summary>The next pick keeps its buttons hidden.</summary>
    public void StopShowRerollButton() => _stopShowReroll = true;

    /// <summary>All cards lie open.</summary>
    public bool IsFinishAnimation() => ShownItems.All(static item => item.FinishedAnimation);

    /// <summary>Ends when the player has taken a trait in every pick.</summary>
    public async Task Open(OpenParams param)
    {
        var count = param.shopDatas.Count;
        var first = param.ignoreWaveLimit || LastClaimWave < Globals.Wave ? 0 : Math.Max(0, count - PicksLeft);
        if (first >= count) return;
        _saveOnGetItem = param.saveOnGetItem;
        Initialize();
        // Nobody shall miss the draw behind a loading screen.
        await Frame.Until(static () => !LoadingScreen.InLoading);
        Appear();
        PlayerActionEvent.Trigger(PlayerActionEventType.EnterBuffShop);
        for (var i = first; i < count; i++) await Pick(param.shopDatas[i], i == 0 ? param.initBuffs : [], i + 1, count);
        PlayerActionEvent.Trigger(PlayerActionEventType.ExitBuffShop);
        await Tween.Fade((UiObject)Object, 0, FadeTime);
        Object.Active = false;
    }

    void Appear()
    {
        Object.Active = true;
        var root = (UiObject)Object;
        root.Alpha = 0;
        Tween.Fade(root, 1, FadeTime);
        Light(Tone.Plum);
        _owned.Show(Globals.GetPassiveManager(1)?.ReceivedBuffs ?? []);
    }

    /// <summary>The traits of a saved run act again.</summary>
    public void LoadBuffFromSave()
    {
        if (CombatSaveManager.HasSave && CombatSaveManager.Load() is { } save) LoadBuffFromSave(save);
    }

    public void LoadBuffFromSave(CombatSaveData save)
    {
        // What they gave at once was given then.
        Globals.IgnoreResourceGainInstant = true;
        try
        {
            foreach (var saved in save.SelectedBuffIds ?? [])
            {
                if (Database.GetBuff(saved.Id) is not { } buff)
                {
                    Log.Warning($"The saved run has trait {saved.Id}, which there is no more");
                    continue;
                }
                buff.Activate(Player);
                Remember(buff, saved.Wave);
            }
        }
        finally { Globals.IgnoreResourceGainInstant = false; }
        (LastClaimWave, PicksLeft) = (save.LastBuffSelectedWave, save.BuffPicksLeft);
        (Dealt, DealtRarity) = ([.. save.BuffsDealt], (Rarity)save.BuffsDealtRarity);
        (RerollCount, TakeAllCount, TakeAllByAdsCount) = (Math.Max(0, save.BuffRerollCount), Math.Max(0, save.BuffTakeAllCount), Math.Max(0, save.BuffTakeAllByAdsCount));
    }

    protected override void OnDisable()
    {
        Tween.Kill(this);
        _loopAudioSource.Stop();
    }

    IEnumerable<TraitItem> ShownItems => Items.Where(static item => item.Object.Active);

    async Task Pick(CombatChestData shopData, List<int> initBuffs, int number, int count)
    {
        _continue = false;
        (_rerollCountThisOpen, _takeAllCountThisOpen, _picksAfterThis) = (0, 0, count - number);
        // Wanted traits are a pick of their own.
        _textBuffCountLabel.Values = [number, initBuffs.Count > 0 ? 1 : count];
        _textBuffCount.Active = false;
        _buffSpawnService.BeginOpen();
        BagStats?.ClearSynercyText();
        _shopData = shopData;
        if (!(Dealt.Count > 0 ? Roll(Dealt, count > 1, DealtRarity) : Roll(initBuffs, count > 1))) return;

        await Frame.Until(() => _continue);
        foreach (var item in Items) item.Lock();
        _buttons?.Stop();
        RerollView.HideButtons();
        ShowPurse();
        await LeavingCards();
        foreach (var item in Items) item.Object.Active = false;
    }

    /// <param name="known">The rarity, if it was drawn before.</param>
    /// <returns>False when there is nothing left to offer.</returns>
    bool Roll(List<int> initBuffs, bool showsCount, Rarity? known = null)
    {
        List<BuffData> wanted = [.. initBuffs.Select(Database.GetBuff).OfType<BuffData>()];
        var drawn = known ?? (wanted.Count > 0 ? wanted.Max(static buff => buff.Rarity) : _shopData.GetRarities(1)[0]);
        if (_buffSpawnService.FindOfferableRarity(drawn) is not { } rarity) return false;
        var offer = _buffSpawnService.GetRandomBuffs(rarity, wanted, OfferSize);
        (Dealt, DealtRarity) = ([.. offer.Select(static buff => buff.Id)], rarity);
        // Before anybody sees them: whoever comes back finds them again.
        Save();
        Display(offer);
        _buttons?.Stop();
        _buttons = RunWhileActive(() => WaitThenShowButtons(showsCount));
        return true;
    }

    void Display(List<BuffData> offer)
    {
        var skip = BuffRollSkipHandler.IsSkipBuffRollAnimation();
        _title.Active = _reviewButtons.Active = _fireworkVfx.Active = false;
        RerollView.HideButtons();
        PlaceCards(offer.Count);
        for (var i = 0; i < Items.Count; i++)
        {
            Items[i].Object.Active = i < offer.Count;
            if (i >= offer.Count) continue;
            Items[i].Initialize(offer[i], Player);
            Items[i].DoAppearAnim(ItemAppearDelays[skip ? 0 : i]);
        }
        _tapToFinish.Active = true;
        DefaultSoundConfig.PlaySound(skip ? "UI_Trait_Skip" : SoundByRarities[Math.Clamp((int)CurrentRarity, 0, SoundByRarities.Length - 1)]);
    }

    void FinishAnimation()
    {
        foreach (var item in ShownItems) item.SkipAnimation();
    }

    async Task WaitThenShowButtons(bool showsCount)
    {
        await Frame.Until(IsFinishAnimation);
        _tapToFinish.Active = false;
        ShowTitle(CurrentRarity);
        if (showsCount)
        {
            _textBuffCount.Active = true;
            _textBuffCount.Scale = Vector2.Zero;
            _ = Tween.Scale(_textBuffCount, 1, FadeTime).Ease(Ease.OutBack);
        }
        if (_stopShowReroll)
        {
            _stopShowReroll = false;
            return;
        }
        _reviewButtons.Active = true;
        await Frame.Seconds(.1f);
        UpdateButtons();
    }

    void UpdateButtons()
    {
        const int adverts = GlobalConfigs.MaxTakeAllCombatBuffByAdsPerRun;
        var rerollAdverts = GlobalConfigs.MaxRerollCombatBuffByWatchAdsPerRun;
        var free = (int)Player.StatHolder.GetValue(StatName.BuffFreeReroll);
        var progress = Globals.PlayerInfo.GetMainCampaignProgress();
        var canTakeAll = progress >= GlobalConfigs.TakeAllCombatBuffUnlockAtChapter && _takeAllCountThisOpen == 0;
        RerollView.SetRerollPrice(RerollCount < free, Math.Max(0, rerollAdverts + free - RerollCount), rerollAdverts);
        RerollView.SetTakeAllPrice(Globals.OverrideTakeAllBuffCost ?? GlobalConfigs.TakeAllCombatBuffCost[Math.Clamp(TakeAllCount, 0, GlobalConfigs.TakeAllCombatBuffCost.Length - 1)]);
        RerollView.SetTakeAllAds(Math.Max(0, adverts - TakeAllByAdsCount));
        RerollView.SetButtonVisibility(
            progress >= GlobalConfigs.RerollCombatBuffUnlockAtChapter && _rerollCountThisOpen < MaxRerollPerOpen && RerollCount < rerollAdverts + free,
            canTakeAll && CurrentRarity > Rarity.Rare && TakeAllCount < GlobalConfigs.MaxTakeAllCombatBuffByPurchasePerRun,
            canTakeAll && CurrentRarity <= Rarity.Rare && TakeAllByAdsCount < adverts);
        ShowPurse();
    }

    void Reroll()
    {
        if (_continue) return;
        _rerollCountThisOpen++;
        RerollCount++;
        Roll([], _textBuffCount.Active);
    }

    void GetAllBuffs(bool byAdvert)
    {
        if (_continue) return;
        _isTakingAll = true;
        foreach (var item in ShownItems.Where(static item => item.FinishedAnimation).ToArray()) item.Take();
        _isTakingAll = false;
        _takeAllCountThisOpen++;
        if (byAdvert) TakeAllByAdsCount++;
        else TakeAllCount++;
        Save();
    }

    /// <summary>Before the trait acts.</summary>
    void Record(TraitItem item)
    {
        Remember(item.BuffData, Globals.Wave);
        BagStats?.AddSynercyText(item.BuffData.LocalizedName);
        (LastClaimWave, PicksLeft) = (Globals.Wave, _picksAfterThis);
        _owned.Receive(item.BuffData, item.IconImage, () =>
        {
            Tween.Complete((this, "Knock"));
            Tween.PunchPosition(_bag, new(0, -14), .2f).Id((this, "Knock"));
            Globals.GetBag(1)?.FeedbackReceivedBuff(1);
        });
    }

    // The saved run must have what the trait gives at once, and the price of all that were taken together.
    void OnTaken(TraitItem item)
    {
        // Life that it adds is there at once, and not only from the next fight on.
        Player.health.FetchHpByOffset();
        if (_isTakingAll) return;
        foreach (var other in Items) other.Lock();
        Save();
    }

    void Save()
    {
        if (_saveOnGetItem) CombatSaveManager.Save();
    }

    void Remember(BuffData buff, int wave)
    {
        _buffSpawnService.PromoteGroup(buff);
        (_continue, Dealt) = (true, []);
        if (!_selecteds.TryGetValue(wave, out var taken)) _selecteds[wave] = taken = [];
        taken.Add(new(buff, Tone.Rarity((int)buff.Rarity).Light));
    }

    /// <summary>Those who weren't chosen go first.</summary>
    Sequence LeavingCards()
    {
        var leaving = new Sequence();
        foreach (var item in ShownItems)
        {
            var place = (UiObject)item.Object;
            leaving.Insert(0, Tween.Fade(place, 0, .18f));
            leaving.Insert(0, Tween.MoveY(place, place.Y - 60, .2f).Ease(Ease.InCubic));
        }
        leaving.Insert(0, Tween.Scale(_title, 0, .12f));
        // By then the trait has arrived at the Bag.
        return leaving.Wait(.24f);
    }

    void Peek(bool on)
    {
        if (on)
        {
            FadeOutUI();
            WorldUI.Instance?.PeekBag();
        }
        else
        {
            FadeInUI();
            WorldUI.Instance?.UnpeekBag();
        }
    }

    /// <param name="shopDatas">One pick each.</param>
    /// <param name="initBuffs">Traits that the first pick offers first.</param>
    public sealed record OpenParams(List<CombatChestData> shopDatas, List<int> initBuffs, bool saveOnGetItem)
    {
        /// <summary>Opens again in a wave that has had its traits.</summary>
        public bool ignoreWaveLimit { get; init; }
    }

    public sealed record SelectedBuffData(BuffData BuffData, SKColor Color);
}
