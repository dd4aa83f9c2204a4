/*
 * Runs the preparation before a fight. Open activates the object and starts RunLogic, which grants
 * a wave's first visit, opens the trait shop and then the gear chest, deactivates the object and
 * opens the FightPhase. ReceivedRewardWaveReached decides whether the wave still has something to
 * give, and a loaded save restores it. Rewards of the waves are gathered in
 * Globals.WinWaveRewards, while combat gold goes to the player at once. OnStart has to run before
 * RunLogic, as it sets up shop and chest and restores the save.
 */
using Game.CodedAnimation;

namespace Game.Combat;

/// <summary>
/// The time between two fights: what the wave gives, the traits, then the chest until the player goes to battle. What a wave
/// gives is given once, also when its run is continued later.
/// </summary>
public class RewardPhase : Component
{
    /// <summary>
    /// RunLogic goes from Enter to Buff, then Gear, then Exit, so the numbers are not the order in
    /// time. Buff or Gear is left out where its step is skipped.
    /// </summary>
    public enum Phase
    {
        None = 0,
        Enter = 1,
        Gear = 2,
        Buff = 3,
        Exit = 4,
    }

    public RewardPhaseGearChest GearChest { get; init; } = null!;
    public RewardPhaseTraitShop TraitShop { get; init; } = null!;
    /// <summary>Opened in the end.</summary>
    public FightPhase FightPhase { get; set; } = null!;
    public SceneObject? BossIcon { get; init; }
    public RecyleDropArea? Recycle { get; init; }
    public BenchSlot? BenchSlot { get; init; }

    public Label? RecommendCpText { get; init; }
    public string RecommendCpFormat { get; init; } = "Recommend CP: {0}";
    /// <summary>The share of the recommended power from which on the bag counts as strong enough.</summary>
    public float RecommendCpThreshold { get; init; } = 1;
    public SKColor RecommendCpColor { get; init; } = Palette.GreenLight;
    public SKColor NotRecommendCpColor { get; init; } = Palette.Coral;

    public float _appearAnimationDuration { get; init; } = 1;
    public EaseOrAnimationCurve _appearAnimationEase { get; init; } = Ease.OutBack;
    public float _appearAnimationDelay { get; init; }

    public Phase CurrentPhase { get; private set; }
    /// <summary>The last wave that has given what it gives at its first visit; -1 for none.</summary>
    public int ReceivedRewardWaveReached { get; private set; } = -1;

    /// <summary>Shops before the bag, so that traits are there when gears come back.</summary>
    public override int StartOrder => RunStart.Shops;

    protected static PlayerProfile PlayerProfile => Globals.GetPlayer(1)!;
    protected static Bag Bag => PlayerProfile.Bag!;

    public void Open()
    {
        Object.Active = true;
        Globals.GamePhase = GamePhase.Prepare;
        CurrentPhase = Phase.Enter;
        RunWhileActive(RunLogic);
    }

    /// <summary>For developers who win at once.</summary>
    public Task CheatReceiveLevelReward(LevelData levelData) => ReceiveLevelRewards(levelData);

    protected virtual bool ShouldRecoverSaveGame() => true;

    protected virtual void RecoverSaveGame()
    {
        if (!ShouldRecoverSaveGame() || !CombatSaveManager.HasSave) return;
        var save = CombatSaveManager.Load()!;
        // Tells RunLogic that this wave has been given: with wave 3 continued and 3 saved,
        // ReceiveFirstVisit is skipped.
        ReceivedRewardWaveReached = save.ReceivedRewardWaveReached;
        Globals.PlayerInfo.CombatGold.Value = save.Gold;
        Globals.TotalWaveRewardeds = [.. save.Rewarded.Select(static reward => reward.ToResourceRewardData())];
        Globals.WinWaveRewards = [.. save.WaveRewards.Select(static reward => reward.ToResourceRewardData())];
        TraitShop.LoadBuffFromSave();
        GearChest.LoadSaveData();
        // Only now the passives of all traits are there, and with them the greatest health.
        PlayerProfile.PassiveManager.LoadSave();
        // Both values are held to the MaxHP that the passives have raised: 120 saved with 100 at
        // most becomes 100. A saved health of 0 is passed over and leaves the unit's health as it
        // is, whereas the shield is set even to 0.
        var health = PlayerProfile.PlayerUnit.Unit.health;
        if (save.PlayerHp > 0) health.SetCurrentHp(Math.Min(save.PlayerHp, health.MaxHP));
        health.SetCurrentShield(Math.Min(save.PlayerShield, health.MaxHP));
    }

    protected override void OnStart()
    {
        CurrentPhase = Phase.None;
        TraitShop.Initialize();
        GearChest.Initialize();
        RecoverSaveGame();
    }

    protected override void OnUpdate() => ShowRecommendedPower();
    protected override void OnDestroy() => Tween.Kill(this);

    protected virtual bool SaveOnRunLogic() => false;

    protected virtual async Task RunLogic()
    {
        var level = Globals.Level;
        // The fight before has hidden those of gears that flew to it.
        foreach (var gear in Bag.ContentDropArea.Gears) gear.Object.GetInChildren<GearShadow>(includeInactive: true)?.Show();
        if (ReceivedRewardWaveReached < Globals.Wave) await ReceiveFirstVisit(level);
        if (BossIcon is not null) BossIcon.Active = level.BossWave;
        if (SaveOnRunLogic()) CombatSaveManager.Save();
        if (!Globals.IsEventDungeonCampaign) Globals.PlayerInfo.SetWaveReachInCurrentMainCampaign(level.WaveId);
        if (Globals.Wave == 0) Globals.TrackChunk1Start();

        if (!Globals.IgnoreTraitShop)
        {
            CurrentPhase = Phase.Buff;
            await OpenTraitShops();
        }
        // Wave 0 was tracked before the shop, later waves are tracked after it, so each pass
        // through here tracks one start.
        if (Globals.Wave > 0) Globals.TrackChunk1Start();
        if (level.ChestData is { } chest && !Globals.IgnoreGearChest)
        {
            CurrentPhase = Phase.Gear;
            await GearChest.Open(chest, level.ChestRewards);
        }
        SupportSkillUIManager.Instance?.RefreshList();
        GearSupportSkillUIManager.Instance?.RefreshList();

        // No await follows, so the rest still runs although the object is switched off here.
        Object.Active = false;
        CurrentPhase = Phase.Exit;
        FightPhase.Open();
    }

    protected virtual bool ShouldReceiveLevelRewards() => true;

    /// <summary>Due when the wave is won.</summary>
    protected virtual async Task ReceiveLevelRewards(LevelData level)
    {
        if (!ShouldReceiveLevelRewards()) return;
        // Adds to what earlier waves have brought; ReceiveFirstVisit empties the list at wave 0.
        foreach (var pack in level.RewardPacks) Globals.WinWaveRewards.AddRange(pack.GetReward());
        await AddDropRewardsToWinWave(level);
    }

    protected async Task AddDropRewardsToWinWave(LevelData level)
    {
        // Each season begins without points: found before it, they would be lost.
        var hasSeason = BattlePassService.TryGetPayload(out var season) && !season.IsSessionEnded;
        Globals.WinWaveRewards.AddRange(level.Rewards.GetReward().Where(reward => reward.Id != ResourceId.BattlePassPoint || hasSeason));
        // Without a RewardManager just the drops are left out; the level's own rewards are in the
        // list by now.
        if (!RewardManager.HasInstance()) return;
        Globals.WinWaveRewards.AddRange(await RewardManager.Instance.RewardAsync(level.DropBundleRewards.Rewards, "none", claim: false, showRewardPopup: false, DestroyToken));
    }

    protected virtual float DelayOpenTraitShops() => Globals.Level.DelayOpenTraitShop;

    /// <summary>
    /// The delay passes even if the level has no shop; then nothing opens and RunLogic goes on to
    /// the chest.
    /// </summary>
    protected virtual async Task OpenTraitShops()
    {
        var delay = DelayOpenTraitShops();
        if (delay > 0) await Frame.Seconds(delay);
        var level = Globals.Level;
        if (level.ShopData.Count > 0) await TraitShop.Open(new(level.ShopData, level.InitialBuffPool, GetSaveWhenGetTraitItem()));
    }

    protected virtual bool GetSaveWhenGetTraitItem() => true;

    /// <summary>Gears that the chapters so far have unlocked join the player's own, and the offers of this run.</summary>
    protected virtual void DetermineRewardGear(LevelData levelData)
    {
        foreach (var gear in Database.AllGears.Values)
        {
            if (!gear.IsActive || gear.UnlockedFromChapter <= 0 || gear.UnlockedFromChapter > levelData.Id || Globals.PlayerInfo.IsEquippedGear(gear.Id)) continue;
            Globals.PlayerInfo.AddGear(gear.Id);
            GearChest.AddGearToPool(gear);
        }
    }

    protected virtual void DetermineUnlockedBuffs()
    {
        // With campaign 4 a buff whose CampaignIDUnlock is 3 or 4 is unlocked, one with 5 has to
        // wait, and one with 0 is never unlocked here. The flag saves the sorting when nothing new
        // has come.
        var (campaign, added) = (Globals.GetCurrentCampaign()!.Id, false);
        foreach (var buff in Database.AllBuffs.Values)
        {
            if (buff.CampaignIDUnlock <= 0 || buff.CampaignIDUnlock > campaign || Globals.PlayerInfo.IsBuffUnlocked(buff.Id)) continue;
            Globals.PlayerInfo.UnlockBuff(buff.Id);
            TraitShop.AddToPool(buff);
            added = true;
        }
        if (added) TraitShop.SortBuffGroup();
    }

    async Task ReceiveFirstVisit(LevelData level)
    {
        if (Globals.Wave == 0)
        {
            Globals.TotalWaveRewardeds = [];
            // A run that was lost or left has never earned them.
            Globals.WinWaveRewards = [];
        }
        await ReceiveStartGears(level);
        await ReceiveLevelRewards(level);
        // Set only after both awaits: if the visit is broken off before, the wave still counts as
        // not given.
        ReceivedRewardWaveReached = Globals.Wave;
        var stats = PlayerProfile.PlayerUnit.StatHolder;
        // Cut, not rounded: 4.8 gives 4, and anything below 1 gives nothing.
        var gold = (int)stats.GetValue(StatName.GoldGainPerWave);
        if (gold > 0) Globals.PlayerInfo.ReceiveResource(ResourceId.CombatGold, gold, Globals.RewardPlacement);
        // What follows sets up a run and belongs to wave 0 alone: the charges, and the gears and
        // traits unlocked since.
        if (Globals.Wave > 0) return;

        Recycle?.ResetFreeRerollCharge(level.RecycleFreeChargePerWave);
        Recycle?.UpdateChargeText();
        BenchSlot?.SetCharges(BenchSlot.GetChargeResetPerWave());
        DetermineRewardGear(level);
        DetermineUnlockedBuffs();
    }

    async Task ReceiveStartGears(LevelData levelData)
    {
        if (levelData.StartGears.Count == 0) return;
        foreach (var gear in levelData.StartGears) CreateStartGear(PlayerProfile.PlayerUnit, gear.Id, gear.GridPosition0);
        foreach (var same in levelData.StartGears.GroupBy(static gear => gear.Id)) Globals.TrackGearIncome(same.Key, same.Count(), "start_gear");
        // Waits for the delay but not for the growing, so gears may still be on their way into the
        // bag when this returns.
        if (_appearAnimationDelay > 0) await Frame.Seconds(_appearAnimationDelay);
    }

    void CreateStartGear(PlayerUnit player, int gearId, Vector2Int position)
    {
        var area = Globals.GetBag(player.Id)!.ContentDropArea;
        var created = Database.AllGears[gearId].CreateInstance(player.Unit, increaseMastery: false);
        var gear = created.Require<Gear>();
        // The shape moved to its place: points (0, 0) and (1, 0) at position (2, 1) take the cells
        // (2, 1) and (3, 1).
        Vector2Int[] cells = [.. gear.PlacementPoints.Select(point => point + position)];
        created.WorldPosition = area.GetDropWorldPosition(gear, cells);
        // Kept before the scale goes to zero, because the tween grows the gear back to it.
        var scale = created.Scale.X;
        created.Scale = Vector2.Zero;
        // The gear enters the bag only when it is fully grown, and it needs its cells and its
        // DropArea before it is dropped. With this phase as id, OnDestroy kills the tween.
        _ = Tween.Scale(created, scale, _appearAnimationDuration).SetEase(_appearAnimationEase).Delay(_appearAnimationDelay).Id(this).OnDone(() =>
        {
            gear.UpdateDraggingGridPoints(cells);
            gear.Draggable.DropArea = area;
            area.Drop(gear.Draggable);
            gear.Drop();
            gear.ShowBorder(false);
        });
    }

    void ShowRecommendedPower()
    {
        if (RecommendCpText is not { } label) return;
        var recommended = Globals.Level.RecommendCp;
        label.Active = recommended > 0;
        if (recommended <= 0) return;
        WaveOutlook.KeepInSight(label);
        // With 500 recommended and a threshold of .8 the colour changes at 400, and a bag without
        // stats counts as 0. The text still names the full 500.
        var isStrong = (Bag.ContentDropArea.BagGeneralStats?.PlayerCp ?? 0) >= recommended * RecommendCpThreshold;
        label.Color = isStrong ? RecommendCpColor : NotRecommendCpColor;
        label.Text = string.Format(CultureInfo.InvariantCulture, RecommendCpFormat, BagGeneralStats.FormatStatValue(recommended, min1: false));
    }
}
