/*
 * Drives the packing phase from its opening to the start of battle and keeps the counters that a
 * saved run restores. Initialize finds the partners and hooks up events, LoadSaveData may then
 * replace the counters, and Open runs one visit until the player goes to fight. A restock goes
 * through ClearShelf, the gear manager's draw and Show, whose animation holds
 * _isGeneratingNewGears. While that is set, gold and free rerolls are ignored and advert rerolls
 * wait in _rerollsWaiting.
 */
namespace Game.Combat;

/// <summary>
/// The time in which the player packs: the shelf is filled, can be filled anew, and what is left on it goes to the bin when
/// the fight begins.
/// </summary>
public class RewardPhaseGearChest : Component
{
    /// <summary>
    /// GearVelocity is in world units a second, TumbleDepth is a distance, and the rest are
    /// seconds.
    /// </summary>
    const float ButtonCooldown = .12f, GearVelocity = 15, OldGearsLeave = .35f, BetweenGears = .05f, AppearTime = .3f, TumbleDepth = 4, DelayShowBuffEffect = .5f, BetweenBuffEffects = .5f;

    readonly GearRerollView _gearRerollView;
    readonly EnterBattleView _enterBattleView;
    readonly UiObject _content = new Group("Chest");
    GameplayGearManager _gameplayGearManager = null!;
    RewardPhaseTraitShop? _traitShop;
    RecyleDropArea? _recycleArea;
    BuySlotView? _buySlotView;
    BagNewSlotManager? _bagNewSlotManager;
    Work? _restockAnimation;
    /// <summary>
    /// Advert rerolls earned during a restock. A finished animation serves one; what is left when
    /// battle starts becomes free rerolls.
    /// </summary>
    int _rerollsWaiting;
    bool _initialized, _firstOpen = true, _isGeneratingNewGears;

    RewardPhaseGearChest()
    {
        // Read through a function, since the count changes after the button is built.
        var reroll = GearRerollView.Build(() => AdsRerollUsedCount);
        var battle = EnterBattleView.Build();
        (_gearRerollView, _enterBattleView) = (reroll.Require<GearRerollView>(), battle.Require<EnterBattleView>());
        _content.Add(new RunDesign { Below = [reroll, battle] });
    }

    /// <summary>The run isn't saved.</summary>
    public bool dontSaveProgress { get; init; }
    public bool doNotLoadSave { get; init; }
    /// <summary>The next restock is left out: a lesson keeps its gears.</summary>
    public bool LockRestockOnce { get; set; }
    /// <summary>A lesson brings the buttons itself.</summary>
    public bool DontShowButton { get; set; }

    public int FreeReroll { get; private set; }
    public int RerollCount { get; private set; }
    /// <summary>
    /// Moves on with rerolls paid in gold, so free and advert rerolls leave the price as it is.
    /// </summary>
    public int RerollPriceIndex { get; private set; }
    /// <summary>The last wave that has filled its shelf, from 0; -1 for none.</summary>
    public int LastFirstSpawnWave { get; private set; } = -1;
    public int AdsRerollUsedCount { get; private set; }
    public int AdsSlotBuyUsedCount { get; private set; }
    public bool IsCoinSupplyUsed { get; private set; }
    public bool IsPacking { get; private set; }
    public int RerollPrice => Database.RerollPrices.GetPrice(RerollPriceIndex);

    static LevelData CurrentLevel => Globals.Level;
    bool HasBin => _recycleArea is { Object.ActiveInHierarchy: true };

    /// <summary>An element for a scene's canvas, which finds its partners in the scene.</summary>
    public static UiObject Build() => Build(new RewardPhaseGearChest());

    protected static UiObject Build(RewardPhaseGearChest chest)
    {
        // Hidden until Open; this component stays outside the group, so hiding the buttons doesn't
        // switch it off.
        chest._content.Active = false;
        return new Group("GearChest") { chest, chest._content };
    }

    /// <summary>Before a saved run is taken over.</summary>
    public void Initialize()
    {
        // A second pass would subscribe again, and one click would reroll twice.
        if (_initialized) return;
        _initialized = true;
        var scene = Object.Scene!.Root;
        _gameplayGearManager = scene.GetInChildren<GameplayGearManager>(includeInactive: true)!;
        _traitShop = scene.GetInChildren<RewardPhaseTraitShop>(includeInactive: true);
        _bagNewSlotManager = scene.GetInChildren<BagNewSlotManager>(includeInactive: true);
        _recycleArea = scene.GetInChildren<RecyleDropArea>(includeInactive: true);
        _buySlotView = scene.GetInChildren<BuySlotView>(includeInactive: true);
        // A starting value: the fraction is cut, no player unit gives 0, and LoadSaveData may
        // overwrite it. That is why loading must come later.
        FreeReroll = (int)(Globals.GetPlayerUnit(1)?.StatHolder.GetValue(StatName.FreeReroll) ?? 0);
        _gearRerollView.OnRerollEvent += Reroll;
        _gearRerollView.OnRerollByAdsEvent += RerollByAds;
        if (_buySlotView is not null) _buySlotView.OnBuySlotEvent += SlotBuy;
        if (_recycleArea is not null) _recycleArea.OnRecycleFullCompleteEvent += () => AddFreeReroll(1);
    }

    public void LoadSaveData()
    {
        // Negative counters become 0, but LastFirstSpawnWave is taken as it is, because -1 means
        // that no wave has filled its shelf.
        if (doNotLoadSave || !CombatSaveManager.HasSave || CombatSaveManager.Load() is not { } save) return;
        (RerollCount, FreeReroll, RerollPriceIndex) = (Math.Max(0, save.RerollCount), Math.Max(0, save.FreeRerollCount), Math.Max(0, save.RerollPriceIndex));
        (LastFirstSpawnWave, AdsRerollUsedCount, AdsSlotBuyUsedCount) = (save.LastFirstSpawnGearWave, Math.Max(0, save.AdsGearRerollUsedCount), Math.Max(0, save.AdsSlotBuyUsedCount));
        IsCoinSupplyUsed = save.IsCoinSupplyUsed;
    }

    /// <summary>Ends when the player has gone to battle.</summary>
    /// <param name="chest">Where the offers come from; those who make them ask the wave themselves.</param>
    public async Task Open(ChestData chest, RewardPack? rewards)
    {
        await OpenBag();
        Globals.GetBag(1)?.ContentDropArea.FetchPassiveSkills();
        _content.Active = true;
        _gearRerollView.SetButtonVisible(!DontShowButton);
        _enterBattleView.SetButtonVisible(!DontShowButton);
        // Before Enter, so that the first restock draws from a pool that fits this wave.
        UpdateGearPool();
        // Kept in a variable because Enter moves LastFirstSpawnWave on. A run resumed in wave 4
        // with 4 saved gets neither the rewards nor a new shelf again.
        var isFirstVisit = LastFirstSpawnWave < Globals.Wave;
        if (isFirstVisit) Enter(rewards);

        Gear.InvokeGearInteraction.OnNext(true);
        _buySlotView?.Refresh();
        IsPacking = true;
        PlayerActionEvent.Trigger(PlayerActionEventType.EnterShop);
        // With what traits drew.
        if (isFirstVisit) SaveProgress();
        // Not awaited: the player can pack while the effects play.
        _ = Run(ShowBuffEffect);
        await _enterBattleView.WaitForReadyToEnterBattle();
        IsPacking = false;

        PlayerActionEvent.Trigger(PlayerActionEventType.StartBattle);
        ((UiObject)Object).Interactable = false;
        // Stops a running animation, which could otherwise show gears or start a waiting reroll
        // while the shelf is being emptied.
        EndRestock();
        // Adverts that brought nothing yet.
        AddFreeReroll(_rerollsWaiting);
        _rerollsWaiting = 0;
        // After the waiting rerolls were turned into free ones, so the save can hold them.
        SaveProgress();
        var leftovers = ClearShelf();
        // The content stays up until the last gear has reached the bin or has fallen.
        await Frame.Until(() => leftovers.TrueForAll(static item => !item.Exists()));
        Gear.InvokeGearInteraction.OnNext(false);
        ((UiObject)Object).Interactable = true;
        _content.Active = false;
        Globals.TrackChunk1End();
    }

    public virtual void SaveProgress()
    {
        if (!dontSaveProgress) CombatSaveManager.Save();
    }

    public void AddFreeReroll(int amount) => FreeReroll += amount;
    public void AddGearToPool(GearData gear) => _gameplayGearManager.AddToPool(gear);
    public void IncrementAdsRerollUsed() => AdsRerollUsedCount++;
    public void IncrementAdsSlotBuyUsed() => AdsSlotBuyUsedCount++;
    public void UseCoinSupply() => IsCoinSupplyUsed = true;

    /// <summary>A lesson's reroll: it costs nothing and brings a great sword.</summary>
    public void TutorialRerollGiveEpicShortSword()
    {
        PlayerActionEvent.Trigger(PlayerActionEventType.Reroll);
        if (TakeLock()) return;
        // The ids and items are read before the shelf is emptied, because the same gears are made
        // anew from the ids.
        var remaining = CounterDropArea.Instance!.GetAllGears().ConvertAll(static gear => gear.Id);
        var old = CounterDropArea.Instance.GetItemsHere();
        CounterDropArea.Instance.RemoveAllButNotDestroy();
        foreach (var item in old) Discard(item);
        Show(_gameplayGearManager.TutorialSpawnEpicShortSwordOnly(remaining), 0);
        UpdateGearPool();
        _gearRerollView.SetButtonNoninteractableWithDuration(ButtonCooldown);
    }

    /// <summary>
    /// The view tests gold against this price, so 0 lets a free reroll pass with an empty purse.
    /// </summary>
    protected override void OnUpdate() => _gearRerollView.UpdateInfo(FreeReroll, FreeReroll > 0 ? 0 : RerollPrice);

    async Task OpenBag()
    {
        // The scene begins with an open bag.
        var isFirst = _firstOpen;
        _firstOpen = false;
        if (isFirst || WorldUI.Instance is not { } world) return;
        var isOpen = false;
        world.OpenBag(() => isOpen = true);
        await Frame.Until(() => isOpen);
    }

    void Enter(RewardPack? rewards)
    {
        // The gold of later waves was dropped by the monsters before.
        if (Globals.Wave == 0) rewards?.Rewards.Reward(Globals.RewardPlacement);
        else rewards?.Rewards.Reward(ResourceId.CombatGold, Globals.RewardPlacement);
        if (!Globals.IgnoreGearChestRestock) Restock();
        // Set even if the restock is skipped, so the wave's rewards are given once.
        LastFirstSpawnWave = Globals.Wave;
    }

    // ---- rerolls ----

    void Reroll()
    {
        if (_isGeneratingNewGears) return;
        PlayerActionEvent.Trigger(PlayerActionEventType.Reroll);
        Restock();
        if (FreeReroll > 0) FreeReroll--;
        else
        {
            // The price must be taken before the index moves: with prices 10 and 20 at index 0,
            // this costs 10 and the next 20.
            Globals.PlayerInfo.ReceiveResource(ResourceId.CombatGold, -RerollPrice, "none");
            RerollPriceIndex++;
        }
        EndReroll();
    }

    void RerollByAds()
    {
        IncrementAdsRerollUsed();
        // It is paid: it comes when the shelf is full again.
        if (_isGeneratingNewGears) _rerollsWaiting++;
        else RerollForNothing();
    }

    void RerollForNothing()
    {
        PlayerActionEvent.Trigger(PlayerActionEventType.Reroll);
        Restock();
        EndReroll();
    }

    void EndReroll()
    {
        // Counted before the pool is updated, which reads the count, and saved after both. A gear
        // unlocked by this reroll can come in the next offer at the earliest.
        RerollCount++;
        UpdateGearPool();
        SaveProgress();
        _gearRerollView.SetButtonNoninteractableWithDuration(ButtonCooldown);
    }

    /// <summary>Some gears come only to those who have played and rerolled for a while.</summary>
    void UpdateGearPool()
    {
        foreach (var owned in Globals.PlayerInfo.GetEquippedGears())
        {
            // Rows with condition 0 are in the pool from the manager's start and need no test.
            if (owned.GetGear<GearData>() is not { AppearCondition: not 0 } gear) continue;
            // Condition 5 is met by 3 rerolls and wave id 2, as 3 + 2 >= 5. Adding a row that is
            // in already changes nothing.
            if (RerollCount + CurrentLevel.WaveId >= gear.AppearCondition) _gameplayGearManager.AddToPool(gear);
            else _gameplayGearManager.RemoveFromPool(gear);
        }
    }

    void SlotBuy()
    {
        _bagNewSlotManager?.BuySlot();
        _buySlotView!.Refresh();
        _buySlotView.OnOffCTA(false);
    }

    // ---- the shelf ----

    void Restock()
    {
        if (TakeLock()) return;
        // The old gears go first: they are marked Destroyed, and the draw skips such gears when it
        // looks for owned ones and weapons.
        var old = ClearShelf();
        Show(_gameplayGearManager.Spawn(), old.Count > 0 ? OldGearsLeave : 0);
    }

    bool TakeLock()
    {
        // The lock is used up by the first restock that asks, whether it comes from a click or a
        // lesson.
        var isLocked = LockRestockOnce;
        LockRestockOnce = false;
        return isLocked;
    }

    /// <summary>Lets what stands on the shelf fly to the bin. Without one it tumbles down.</summary>
    /// <returns>What is leaving.</returns>
    List<SceneObject> ClearShelf()
    {
        if (CounterDropArea.Instance is not { } shelf) return [];
        var items = shelf.GetItemsHere();
        // They leave the shelf but live on, since the flight still needs them.
        shelf.RemoveAllButNotDestroy();
        foreach (var item in items)
        {
            var gear = item.Require<Gear>();
            gear.SetState(GearState.Destroyed);
            gear.SetInteractable(false);
            if (HasBin) FlyToBin(item);
            else Tumble(item);
        }
        if (HasBin && items.Count > 0) _recycleArea!.TimeEffectLast = .5f;
        return items;
    }

    void FlyToBin(SceneObject item)
    {
        var bin = _recycleArea!;
        // With the bin as parent, the move to zero ends at the bin.
        item.SetParent(bin.Object);
        // The time grows with the way: 6 units take 6 / 15 = .4 seconds.
        var time = Vector2.Distance(item.WorldPosition, bin.Object.WorldPosition) / GearVelocity;
        Tween.Rotate(item, -40, time).Ease(Ease.InCubic);
        Tween.Scale(item, .4f * item.Scale, time).Ease(Ease.InCubic);
        Tween.Move(item, Vector2.Zero, time).Ease(Ease.InBack).OnDone(() => bin.AutoRecycleGear(item));
    }

    static void Tumble(SceneObject item)
    {
        Tween.Rotate(item, -70, OldGearsLeave).Ease(Ease.InCubic);
        Tween.Scale(item, .4f * item.Scale, OldGearsLeave).Ease(Ease.InCubic);
        Tween.Move(item, item.Position - new Vector2(0, TumbleDepth), OldGearsLeave).Ease(Ease.InBack).OnDone(item.Destroy);
    }

    void Discard(SceneObject item)
    {
        var gear = item.Require<Gear>();
        if (HasBin) _recycleArea!.AutoRecycleGear(item);
        else
        {
            gear.SetState(GearState.Destroyed);
            item.Destroy();
        }
    }

    /// <summary>New gears stand on the shelf at once, but are seen only when the old ones have left.</summary>
    void Show(List<Gear> gears, float delay)
    {
        // Has to come before the flag is set, because it clears the flag as well as stopping the
        // older animation.
        EndRestock();
        _isGeneratingNewGears = true;
        // Scale 0 hides them; the lucky effect waits for a scale above 0.
        foreach (var gear in gears) gear.Object.Scale = Vector2.Zero;
        _restockAnimation = Run(async () =>
        {
            await Frame.Seconds(Math.Max(delay, .02f));
            var shelf = CounterDropArea.Instance!;
            shelf.InstantPosition = true;
            shelf.RefreshItemPositions();
            // The order by rising X needs the positions refreshed above. Gears lost during the
            // wait are left out.
            foreach (var gear in gears.Where(static gear => gear.Exists()).OrderBy(static gear => gear.Object.X))
            {
                shelf.ShowFully(gear.Object);
                gear.AppearFeedback?.Play();
                gear.PlaySmokeVfx();
                await Frame.Seconds(BetweenGears);
            }
            await Frame.Seconds(AppearTime);
            EndRestock();
            SaveProgress();
            // One waiting reroll per finished animation: with two waiting, this one starts a
            // restock whose end starts the second.
            if (_rerollsWaiting == 0) return;
            _rerollsWaiting--;
            RerollForNothing();
        });
    }

    void EndRestock()
    {
        _restockAnimation?.Stop();
        _isGeneratingNewGears = false;
    }

    /// <summary>The gears that the wave's traits help light up, a trait after the other. The bag's numbers name them.</summary>
    async Task ShowBuffEffect()
    {
        await Frame.Seconds(DelayShowBuffEffect);
        if (_traitShop?.Selecteds.GetValueOrDefault(Globals.Wave) is not { } taken) return;
        foreach (var (buff, _) in taken)
        {
            // A copy, so the loop holds if the list of gears changes while effects start.
            foreach (var gear in Gear.AllGears.Where(gear => !gear.IsDestroyed && gear.IsHelpedBy(buff)).ToArray())
            {
                gear.SynercyBuffedFeedback?.Play();
                gear.Object.Require<GearStatusVFX>().Shine();
            }
            await Frame.Seconds(BetweenBuffEffects);
        }
    }
}
