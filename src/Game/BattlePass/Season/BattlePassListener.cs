/*
 * Turns changes of the player's points into level-up events and box points while a season runs,
 * and claimed season packs into opened tracks. OnCreate only hooks up to the EventEntry on the
 * same object and to the engine's pause and quit. Points and packs are followed from the first
 * RefreshEvent that finds a running season. The record stays with BattlePassService, and the
 * handlers fetch it anew.
 */
namespace Game.BattlePass;

/// <summary>Follows the season's points wherever they come from, and what is bought for the season.</summary>
public sealed class BattlePassListener : Component
{
    const float SaveCooldown = 3;

    static double lastTimeSavePayload;

    readonly List<IDisposable> _packs = [];
    EventEntry? eventEntry;
    bool hasRegister;

    /// <summary>
    /// Statics outlive the component, so the next engine would otherwise inherit the old save time
    /// and pending amount.
    /// </summary>
    static BattlePassListener() => Engine.Changed += static () => (lastTimeSavePayload, PendingResourceSpendAmount) = (0, 0);

    /// <summary>What the player paid for the level that comes next.</summary>
    public static int PendingResourceSpendAmount { get; set; }

    /// <summary>For moments that may come in a row.</summary>
    public static void ForceSaveData()
    {
        // A refused call is dropped, not put off. After a save at 10, the next one passes only
        // once the time is above 13.
        if (!Globals.IsProfileLoaded || Time.Now <= lastTimeSavePayload + SaveCooldown || !BattlePassService.TryGetPayload(out var payload)) return;
        lastTimeSavePayload = Time.Now;
        BattlePassService.SavePayload(payload, forceSave: true);
        Log.Info("<color=green>Force save BattlePass payload</color>");
    }

    /// <summary>Quests count from here on, if the season is new.</summary>
    public void RefreshEvent(string eventId)
    {
        if (eventId != EventIds.BattlePass || !BattlePassService.TryGetPayload(out var payload) || payload.IsSessionEnded) return;
        // Refreshes come again and again; a second subscription would count the same points twice.
        if (!hasRegister)
        {
            hasRegister = true;
            Globals.PlayerInfo.OnResourceChangedEvent += OnResourceChanged;
            // Seasons may share a pack. Without Distinct its claim would be delivered twice, and
            // the surplus track would wait for a later season.
            foreach (var pack in Database.AllBattlePassBundleData.SelectMany(static season => new[] { season.Buy_Shop_ID, season.Luxury_Buy_Shop_ID }).Distinct().Select(Database.AllShopPacks.GetValueOrDefault))
                if (pack is not null) _packs.Add(pack.OnClaimed.Subscribe(OnPackBought));
        }
        // A quest with no count stays without a starting value until a later refresh finds one.
        // Those that have one keep it, so repeating this doesn't reset progress.
        foreach (var quest in payload.QuestProgression)
            if (BattlePassService.CountOf(quest.questId) is { } count) payload.BeginTriggerQuestProgress(quest.questId, count);
    }

    /// <summary>Tells of the levels that a change has completed.</summary>
    public void CheckAndTrackLevelUp(BattlePassPayload payload, BattlePassBundleData season, int point, int change)
    {
        PendingResourceSpendAmount = 0;
        // One event goes out per owned track: 1 with only the free one, 3 with all.
        var times = 1 + (payload.HasPremiumPurchased ? 1 : 0) + (BattlePassService.OwnsLuxury(payload) ? 1 : 0);
        // With levels of 100 points, going from 50 to 250 moves the stage from 1 to 3 and reports
        // levels 1 and 2. Points taken away report nothing.
        for (var level = BattlePassService.CurrentStage(payload, point - change); level < BattlePassService.CurrentStage(payload, point); level++)
            for (var i = 0; i < times; i++) BattlePassTracking.TrackBattlePassLevelUp(season.TrackingName, BattlePassService.GetPassIndex(payload.EventId), level);
    }

    protected override void OnCreate()
    {
        eventEntry = Object.Require<EventEntry>();
        eventEntry.OnRefreshEvent += RefreshEvent;
        Engine.Current.Paused += OnPaused;
        Engine.Current.Quitting += OnQuitting;
    }

    protected override void OnDestroy()
    {
        eventEntry!.OnRefreshEvent -= RefreshEvent;
        Engine.Current.Paused -= OnPaused;
        Engine.Current.Quitting -= OnQuitting;
        _packs.ForEach(static pack => pack.Dispose());
        if (hasRegister) Globals.PlayerInfo.OnResourceChangedEvent -= OnResourceChanged;
    }

    static void OnPaused(bool paused)
    {
        if (paused) ForceSaveData();
    }

    static Task OnQuitting()
    {
        ForceSaveData();
        return Task.CompletedTask;
    }

    void OnResourceChanged(OwnedResourceEntity resource, int change)
    {
        if (resource.ResourceId != ResourceId.BattlePassPoint || !BattlePassService.TryGetPayload(out var payload) || payload.IsSessionEnded) return;
        var (point, before) = (resource.Value, resource.Value - change);
        CheckAndTrackLevelUp(payload, BattlePassService.SeasonOf(payload), point, change);
        payload.PrePoint = before;
        // Tested with the points before the change. On a paid track with a last threshold of 1000,
        // going from 1000 to 1050 adds all 50 to the boxes, but going from 950 to 1030 adds only
        // the 30 beyond it.
        var wasMax = BattlePassService.IsMaximumLevel(before, out _, out _);
        if (!BattlePassService.OwnsPaidTrack(payload))
        {
            if (wasMax) payload.AddExtraPointTemp(change);
        }
        else if (wasMax) payload.AddExtraPoint(change);
        else if (BattlePassService.IsMaximumLevel(point, out _, out var stage)) payload.AddExtraPoint(point - BattlePassService.ThresholdAt(payload, stage));
    }

    // Before the shop's screens hear of it: they show the tracks.
    static void OnPackBought(ShopPackData pack) =>
        BattlePassService.Deliver(Database.AllBattlePassBundleData.Any(season => season.Buy_Shop_ID == pack.Id) ? BattlePassTrack.Premium : BattlePassTrack.Luxury);
}
