namespace Game.Combat;

/// <summary>Writes down the run as it is now, and tells the statistics what they ask about it.</summary>
public sealed class RunSnapshot : Component, IRunBoard
{
    public required RewardPhase RewardPhase { get; init; }
    public required GearSaveLoader GearLoader { get; init; }
    public required BagLayoutManager LayoutManager { get; init; }
    public required BenchDropArea Bench { get; init; }
    public RecyleDropArea? Recycle { get; init; }

    /// <summary>All that was saved is back.</summary>
    public bool IsComplete => GearLoader.IsDone;

    public IEnumerable<int> GearIds => Gear.AllGears.Where(static gear => !gear.IsDestroyed).Select(static gear => gear.Id);
    public int BenchCharges => Bench.Charges;

    /// <summary>Also counts as progress.</summary>
    public CombatSaveData CreateSaveData()
    {
        var data = WriteDown();
        CombatSaveManager.SaveCampaignProgress(data.CampaignId, data.WaveReached);
        return data;
    }

    public BackpackContextData Describe()
    {
        if (!IsComplete) return new();
        var bag = BackpackContextData.BuildFromSave(WriteDown());
        bag.hand!.usage = TrackingServices.HandUsageInsideChunk;
        return bag;
    }

    protected override void OnCreate()
    {
        CombatSaveManager.Snapshot = this;
        Globals.Board = this;
    }

    protected override void OnDestroy()
    {
        if (CombatSaveManager.Snapshot == this) CombatSaveManager.Snapshot = null;
        if (Globals.Board == this) Globals.Board = null;
    }

    CombatSaveData WriteDown()
    {
        var (profile, shop, chest) = (Globals.GetPlayer(1)!, RewardPhase.TraitShop, RewardPhase.GearChest);
        return new()
        {
            CampaignId = Globals.GetCurrentCampaign()!.Id,
            WaveReached = Globals.IsEventDungeonCampaign ? Globals.EventDungeonLevel : Globals.Wave,
            ReceivedRewardWaveReached = RewardPhase.ReceivedRewardWaveReached,
            NewGearThisWave = [.. Globals.NewGearThisWave],
            Gold = Globals.PlayerInfo.CombatGold.Value,
            PlayerHp = profile.PlayerUnit.Unit.health.CurrentHP,
            GearDatas = [.. Gear.AllGears.Where(static gear => !gear.IsDestroyed).Select(WriteDown)],
            PlayerSkillDatas = [.. profile.PassiveManager.Passives.Select(static passive => WriteDown(passive.Skill))],
            BagLayoutName = LayoutManager.LayoutName,
            BagSlotUnlockeds = [.. profile.Bag!.Squares.Keys.Select(static cell => new IntArray(cell))],
            LastBuffSelectedWave = shop.LastClaimWave,
            SelectedBuffIds = [.. shop.Selecteds.SelectMany(static wave => wave.Value.Select(pick => new CombatSaveData.BuffData { Wave = wave.Key, Id = pick.BuffData.Id }))],
            BuffRerollCount = shop.RerollCount,
            BuffTakeAllCount = shop.TakeAllCount,
            BuffTakeAllByAdsCount = shop.TakeAllByAdsCount,
            RerollCount = chest.RerollCount,
            FreeRerollCount = chest.FreeReroll + (Recycle?.UntoldLevels ?? 0),
            RerollPriceIndex = chest.RerollPriceIndex,
            LastFirstSpawnGearWave = chest.LastFirstSpawnWave,
            AdsGearRerollUsedCount = chest.AdsRerollUsedCount,
            AdsSlotBuyUsedCount = chest.AdsSlotBuyUsedCount,
            RecycleLevel = Recycle?.Level ?? 0,
            RecycleValue = Recycle?.Value ?? 0,
            RecycleFreererollRemainCharges = Recycle?.FreererollRemainCharges ?? 0,
            BenchCharges = Bench.Charges,
            Rewarded = WriteDown(Globals.TotalWaveRewardeds),
            WaveRewards = WriteDown(Globals.WinWaveRewards),
        };
    }

    static CombatSaveData.GearData WriteDown(Gear gear) => new()
    {
        Id = gear.Id,
        Location = (int)(gear.InBag ? GearState.InBag : gear.InBench ? GearState.InBench : GearState.InCounter),
        Positions = gear.InBag ? [.. gear.DraggingGridPoints.Select(static cell => new IntArray(cell))] : [],
    };

    static CombatSaveData.PlayerSkillData WriteDown(SimpleSkill skill)
    {
        skill.GetLimitCount(out var wave, out var wholeMap);
        return new() { SkillId = skill.Data.Id, RemainCooldown = skill.RemainTime, WaveActivateCounter = wave, WholeMapActivateCounter = wholeMap };
    }

    static List<ResourceRewardDataRef> WriteDown(List<ResourceRewardData> rewards) => [.. rewards.Select(static reward => new ResourceRewardDataRef { Id = reward.Id, Value = reward.Value })];
}
