/*
 * Runs the season's life cycle each time the Home scene loads, once network time has been checked.
 * ForceRefreshEvent settles an expired season, then lets EventService propose the next, and at
 * last tells the listeners through OnRefreshEvent. The one Instance holds the scene subscription.
 * Seasons already joined are logged as a text, which EventCycleParseUnlockChapter also reads when
 * it picks a season.
 */
namespace Game.BattlePass;

/// <summary>
/// Lets seasons end and begin whenever the player comes home: what was earned and not claimed is sent by mail, then the
/// next season is joined if one is due. No season is ever joined twice.
/// </summary>
public sealed class EventEntry : Component
{
    const string key = "event_logger";

    static EventEntry() => Engine.Changed += static () => Instance = null;

    public static EventEntry? Instance { get; private set; }

    /// <summary>An event began, ended, or was looked at anew.</summary>
    public event Action<string>? OnRefreshEvent;

    public EventConfig[] configs { get; init; } =
        [new() { eventId = EventIds.BattlePass, cycleDefinition = new UnlockChapterCycle(), cycleParseTime = new EventCycleParseUnlockChapter() }];

    /// <summary>
    /// Whole names are compared, so a logged season 12 doesn't count as season 1. With nothing
    /// logged yet the result is false.
    /// </summary>
    public static bool IsEventLogger(string eventId, int seasonId) => EventTexts.Find(key)?.Split(',').Contains(NameOf(eventId, seasonId)) == true;

    /// <summary>
    /// The comma separates the entries, so an event id must not contain one.
    /// </summary>
    public static void LogEvent(string eventId, int seasonId) =>
        EventTexts.Set(key, EventTexts.Find(key) is { Length: > 0 } played ? $"{played},{NameOf(eventId, seasonId)}" : NameOf(eventId, seasonId));

    public void ForceRefreshAllEvent() => ForceRefreshEvent(EventIds.BattlePass);

    public void ForceRefreshEvent(string eventId)
    {
        if (eventId == EventIds.BattlePass)
        {
            // Ending comes first: joining does nothing while a season still runs, so the other
            // order would put off the next season until another refresh.
            ValidateEndBattlePass();
            EnsureJoinBattlePass();
        }
        // Raised even when nothing began or ended, and a join raises it from its own callback too.
        // Handlers must bear being called repeatedly.
        OnRefreshEvent?.Invoke(eventId);
    }

    public void ValidateEndAllEvent() => ValidateEndBattlePass();
    public void EnsureJoinAllEvent() => EnsureJoinBattlePass();

    /// <summary>Joins the next season, unless one is running.</summary>
    public void EnsureJoinBattlePass()
    {
        if (!BattlePassService.IsUnlockEvent()) return;
        if (BattlePassService.TryGetPayload(out var running) && !running.IsSessionEnded)
        {
            Log.Info("Event <color=green>Battle Pass</color> is running!");
            return;
        }
        Log.Info("Call process cycle <color=green>Battle Pass</color>");
        EventService.ProcessCycleEvent(EventIds.BattlePass, snapshot =>
        {
            if (IsEventLogger(EventIds.BattlePass, snapshot.seasonId))
            {
                Log.Info($"Duplicate <color=green>Battle Pass</color>. SeasonId: {snapshot.seasonId}");
                return;
            }
            BattlePassService.InitPayload(snapshot);
            OnRefreshEvent?.Invoke(EventIds.BattlePass);
            LogEvent(EventIds.BattlePass, snapshot.seasonId);
        });
    }

    /// <summary>Settles the season if its time is up.</summary>
    public void ValidateEndBattlePass()
    {
        if (!BattlePassService.IsUnlockEvent() || !BattlePassService.TryGetPayload(out var payload) || payload.IsSessionEnded) return;
        // The end is judged by the last login time, not by the clock directly, so it has to be
        // brought up to date first. A season due to end at 1000 can be settled from 997 on.
        payload.TriggerLastLoginUnix();
        if (!payload.CanEndSessionByTime) return;
        Log.Info("Event <color=green>Battle Pass</color> is finish");
        // Must be gathered before CheckEndSession, because no quest is claimable once the season
        // is marked as ended and its reward would be missing from the mail.
        var rewards = UnclaimedRewards(payload).SelectMany(static id => Database.AllRewardPacks.GetValueOrDefault(id)?.Rewards ?? []).ToList();
        if (rewards.Count > 0) Globals.AddMail(BattlePassService.SeasonOf(payload).End_Mail_ID, rewards);
        payload.CheckEndSession();
        SendSeasonEnd(payload);
    }

    public void SendSeasonEnd(BattlePassPayload payload)
    {
        List<string> tracks = [BattlePassTracking.TrackTypeFree];
        if (payload.HasPremiumPurchased) tracks.Add(BattlePassTracking.TrackTypePremium);
        if (payload.HasLuxuryPurchased) tracks.Add(BattlePassTracking.TrackTypeLuxury);
        BattlePassTracking.TrackBattlePassFinished(BattlePassService.SeasonOf(payload).TrackingName, BattlePassService.GetPassIndex(payload.EventId), BattlePassService.CurrentStage(payload), tracks);
    }

    protected override void OnCreate()
    {
        // A second component removes itself before it subscribes to anything, so that one scene
        // load isn't handled twice.
        if (Instance.Exists())
        {
            Object.Destroy();
            return;
        }
        Instance = this;
        EventService.CreateProcessor(configs);
        Scenes.SceneLoaded += OnSceneLoaded;
    }

    protected override void OnDestroy()
    {
        // The surplus component ends up here as well and must not clear the Instance of the one
        // that stays.
        if (Instance != this) return;
        Instance = null;
        Scenes.SceneLoaded -= OnSceneLoaded;
    }

    void OnSceneLoaded(Scene scene)
    {
        if (scene.Name != "Home") return;
        // A season that a wrong clock has ended doesn't come back, nor does what was paid for it.
        if (NetworkTime.FirstChecked) ForceRefreshAllEvent();
        else Run(async () =>
        {
            await NetworkTime.WaitForFirstCheck();
            ForceRefreshAllEvent();
        });
    }

    /// <summary>Quests, then the tracks, then the boxes that are full.</summary>
    static IEnumerable<int> UnclaimedRewards(BattlePassPayload payload)
    {
        // These rows are built from the payload's own quests, so the tracking looked up for each
        // one exists.
        foreach (var quest in BattlePassService.QuestsOf(payload))
            if (BattlePassService.IsQuestClaimable(payload, payload.GetQuestTracking(quest.Quest_ID)!)) yield return quest.Reward_ID;
        foreach (var (_, _, rewardId) in BattlePassService.UnclaimedRewards(payload)) yield return rewardId;
        var points = payload.ExtraPoint;
        foreach (var box in BattlePassService.ExtraLevelsOf(payload))
        {
            // Claimed boxes use up their points too. With 350 points and boxes of 100, 200 and
            // 100, the rest goes 250, 50, -50: the first two are full and the third ends the
            // search. A rest of exactly 0 still counts as full.
            if ((points -= box.BP_Count) < 0) yield break;
            if (!payload.HasExtraClaimed(box.Pass_Level)) yield return box.Extra_Reward_ID;
        }
    }

    /// <summary>
    /// The log stores this form. If it changed, seasons already played would no longer be
    /// recognised.
    /// </summary>
    static string NameOf(string eventId, int seasonId) => $"{eventId}_{seasonId}";
}
