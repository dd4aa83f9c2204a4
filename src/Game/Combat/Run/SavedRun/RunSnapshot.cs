/*
 * Turns the live state of the run into a CombatSaveData, for saving and for statistics. OnCreate
 * puts it into CombatSaveManager.Snapshot and Globals.Board, where others find it. From EnterShop
 * until StartBattle OnUpdate compares a fingerprint of the player's things with the last one kept,
 * and has the chest save once a change has rested. WriteDown gathers the record from shop, chest,
 * bag, bench, bin and player, and is used both by CreateSaveData and by Describe.
 */
namespace Game.Combat;

/// <summary>
/// Writes down the run as it is now, and tells the statistics what they ask about it. While the player packs, each move is
/// kept as soon as it has come to rest: the window may be closed at any time.
/// </summary>
public sealed class RunSnapshot : Component, IRunBoard
{
    /// <summary>
    /// Seconds without a change before the state is kept.
    /// </summary>
    const double Rest = .3;

    /// <summary>
    /// Fingerprints: _kept is the one last dealt with, _seen that of the latest frame. _changedAt
    /// is when _seen last changed.
    /// </summary>
    int _kept, _seen;
    double _changedAt;
    bool _isPacking;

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

    /// <summary>
    /// Uses WriteDown and not CreateSaveData, as a question from the statistics must not count as
    /// progress. While gears are still missing the answer is an empty context.
    /// </summary>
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
        PlayerActionEvent.PlayerActionObserver.Subscribe(OnAction).RegisterTo(DestroyToken);
    }

    protected override void OnUpdate()
    {
        if (!_isPacking) return;
        var now = Fingerprint();
        // Each change starts the wait anew: with moves at 10.0 and 10.2 seconds, the state is kept
        // at about 10.5.
        if (now != _seen) (_seen, _changedAt) = (now, Time.UnscaledNow);
        // A gear that is moved and put back in time gives the kept fingerprint again, and nothing
        // is saved. A gear in state None holds up saving, however long it stays so.
        if (now == _kept || Time.UnscaledNow - _changedAt < Rest || Gear.AllGears.Any(static gear => gear.State == GearState.None)) return;
        // Set before the test for a save, so that a run that is over isn't looked up again in each
        // frame, only after another change.
        _kept = now;
        // A run that is over stays forgotten.
        if (!CombatSaveManager.HasSave) return;
        RewardPhase.GearChest.SaveProgress();
    }

    protected override void OnDestroy()
    {
        // Another scene's snapshot may have taken the place by now, and must keep it.
        if (CombatSaveManager.Snapshot == this) CombatSaveManager.Snapshot = null;
        if (Globals.Board == this) Globals.Board = null;
    }

    /// <summary>
    /// On EnterShop the present state counts as kept, so only later changes lead to a save. On
    /// StartBattle the watching ends, and what changes in a fight is not looked at.
    /// </summary>
    void OnAction(PlayerActionEventData action)
    {
        // Both moments are saved by the chest.
        if (action.EventType == PlayerActionEventType.EnterShop) (_isPacking, _kept) = (true, Fingerprint());
        else if (action.EventType == PlayerActionEventType.StartBattle) _isPacking = false;
    }

    /// <summary>Of all that the player changes while packing.</summary>
    int Fingerprint()
    {
        // HashCode is seeded anew in each process, so the result may be compared only within this
        // one and never saved. The order of the gears counts, too.
        var hash = new HashCode();
        foreach (var gear in Gear.AllGears)
        {
            hash.Add(gear.Id);
            hash.Add(gear.State);
            // A move within the bag leaves id and state alike; the cell gives it away. Only gears
            // in the bag are asked for one.
            if (gear.InBag) hash.Add(gear.DraggingGridPoints[0]);
        }
        hash.Add(Globals.PlayerInfo.CombatGold.Value);
        hash.Add(Globals.GetBag(1)!.Squares.Count);
        hash.Add(Bench.Charges);
        if (Recycle is { } bin) hash.Add((bin.Level, bin.Value, bin.FreererollRemainCharges));
        return hash.ToHashCode();
    }

    /// <summary>
    /// Needs a current campaign, player 1 and a bag. What is still on its way counts as arrived, or
    /// a save in that moment would lose it: 40 gold with 5 more in flight is written as 45. The
    /// same holds for the bin's value and for its untold levels, which are added to the free
    /// rerolls. Without a bin its values are 0. Lists are built anew, so later changes to the
    /// game's own lists don't reach the record.
    /// </summary>
    CombatSaveData WriteDown()
    {
        var (profile, shop, chest) = (Globals.GetPlayer(1)!, RewardPhase.TraitShop, RewardPhase.GearChest);
        return new()
        {
            CampaignId = Globals.GetCurrentCampaign()!.Id,
            WaveReached = Globals.IsEventDungeonCampaign ? Globals.EventDungeonLevel : Globals.Wave,
            ReceivedRewardWaveReached = RewardPhase.ReceivedRewardWaveReached,
            NewGearThisWave = [.. Globals.NewGearThisWave],
            Gold = Globals.PlayerInfo.CombatGold.Value + MonsterDeath.GoldOnItsWay,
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
            RecycleValue = Recycle is { } bin ? bin.Value + bin.ValueOnItsWay : 0,
            RecycleFreererollRemainCharges = Recycle?.FreererollRemainCharges ?? 0,
            BenchCharges = Bench.Charges,
            Rewarded = WriteDown(Globals.TotalWaveRewardeds),
            WaveRewards = WriteDown(Globals.WinWaveRewards),
            BuffPicksLeft = shop.PicksLeft,
            BuffsDealt = [.. shop.Dealt],
            BuffsDealtRarity = (int)shop.DealtRarity,
            IsBenchGearNew = Bench is { IsEmpty: false, HasChanges: true },
            IsCoinSupplyUsed = chest.IsCoinSupplyUsed,
            PlayerShield = profile.PlayerUnit.Unit.health.CurrentShield,
        };
    }

    /// <summary>
    /// A gear in neither bag nor bench is written as lying on the counter. Cells are kept just for
    /// the bag.
    /// </summary>
    static CombatSaveData.GearData WriteDown(Gear gear) => new()
    {
        Id = gear.Id,
        Location = (int)(gear.InBag ? GearState.InBag : gear.InBench ? GearState.InBench : GearState.InCounter),
        Positions = gear.InBag ? [.. gear.DraggingGridPoints.Select(static cell => new IntArray(cell))] : [],
    };

    /// <summary>
    /// Drawn comes from the skill's first EnterShopComponent, and is null for a skill without one.
    /// </summary>
    static CombatSaveData.PlayerSkillData WriteDown(SimpleSkill skill)
    {
        skill.GetLimitCount(out var wave, out var wholeMap);
        return new() { SkillId = skill.Data.Id, RemainCooldown = skill.RemainTime, WaveActivateCounter = wave, WholeMapActivateCounter = wholeMap, Drawn = skill.Components.OfType<EnterShopComponent>().FirstOrDefault()?.Drawn };
    }

    static List<ResourceRewardDataRef> WriteDown(List<ResourceRewardData> rewards) => [.. rewards.Select(static reward => new ResourceRewardDataRef { Id = reward.Id, Value = reward.Value })];
}
