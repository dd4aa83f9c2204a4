/*
 * Keeps the followed quests by id and passes game events to the active ones. TrackQuest builds a
 * behaviour, loads its progress and lets it catch up before it is listed; from then on the Track
 * methods go through DoInterface, which picks listeners by interface. When a behaviour reports
 * progress, the new value goes to SaveProvider first and then to OnQuestProgressedEvent. The
 * single instance is made at first use and dropped when Engine.Changed fires, while store
 * purchases that come without an instance wait in a static queue.
 */
namespace Game.QuestSystem;

/// <summary>Follows quests: hands each signal of the game to those that count it, and saves their progress. Rewards and expiry are their owners' business.</summary>
public sealed class QuestSystemManager
{
    public sealed class Track
    {
        /// <summary>Only active ones hear of anything.</summary>
        public bool IsActive { get; set; }
        public required QuestBehaviour Behaviour { get; init; }
        public required QuestData QuestData { get; init; }
    }

    static QuestSystemManager? _instance;
    static readonly Queue<int> _pendingIAPTracks = [];

    readonly Dictionary<int, Track> _tracks = [];
    /// <summary>
    /// -1 until a login is reported; TrackQuest passes on only values above 0.
    /// </summary>
    int _cacheDayCount = -1;

    /// <summary>
    /// Followed quests, the day count and the subscribers of OnQuestProgressedEvent go with the
    /// instance; SaveProvider is static and stays as set.
    /// </summary>
    static QuestSystemManager() => Engine.Changed += static () =>
    {
        _instance = null;
        _pendingIAPTracks.Clear();
    };

    QuestSystemManager() { }

    public static QuestSystemManager Instance
    {
        get
        {
            if (_instance is not null) return _instance;
            _instance = new();
            // Must come after the assignment above, because the flush reads _instance.
            FlushPendingIAPTracks();
            return _instance;
        }
    }

    /// <summary>
    /// Looked up at each use, so a replacement also takes the later saves of quests already
    /// followed; their loaded progress isn't read again.
    /// </summary>
    public static IQuestProgressProvider SaveProvider { get; set; } = new QuestSystemSaver();

    /// <summary>A quest and its new progress, once that is saved.</summary>
    public event Action<int, int> OnQuestProgressedEvent = static (_, _) => { };

    /// <summary>A quest that is followed already stays as it is. Null for one that nothing can count.</summary>
    public Track? TrackQuest(QuestData questData, bool isActive)
    {
        // isActive is ignored here; SetTrackActive changes a quest that is already followed.
        if (_tracks.TryGetValue(questData.Id, out var known)) return known;
        if (QuestBehaviourFactory.Create(questData) is not { } behaviour)
        {
            Log.Error($"Quest {questData.Id} can't be followed: {questData.Type} with \"{questData.Params}\"");
            return null;
        }
        // Saved progress has to be in place before the catching up below, which builds on it: with
        // 3 of 5 saved and 4 done, CatchUp adds only 1.
        behaviour.SetProgress(SaveProvider.GetProgress(questData.Id));
        // Subscribed before the login and the start check, so that progress made there is saved
        // too. Saving comes first, so a subscriber that asks SaveProvider finds the new value.
        behaviour.OnProgressedEvent += () =>
        {
            SaveProvider.SetProgress(questData.Id, behaviour.GetProgress());
            OnQuestProgressedEvent(questData.Id, behaviour.GetProgress());
        };
        // Makes up for a login that was reported before this quest was followed. It reaches
        // inactive quests as well, as does the start check.
        if (_cacheDayCount > 0 && behaviour is ITrackLogin login) login.Track(_cacheDayCount);
        if (behaviour is IOnTrackCheck check) check.StartCheck();
        // Listed last: while the steps above run, GetTrack gives null for this quest and
        // IsFullProgress gives false.
        return _tracks[questData.Id] = new() { IsActive = isActive, Behaviour = behaviour, QuestData = questData };
    }

    /// <summary>What it has counted stays saved.</summary>
    public bool Remove(int questId) => _tracks.Remove(questId);
    public bool RemoveTrack(Track track) => Remove(track.QuestData.Id);
    public Track? GetTrack(int questId) => _tracks.GetValueOrDefault(questId);

    /// <summary>
    /// Does nothing for a quest that isn't followed.
    /// </summary>
    public void SetTrackActive(int questId, bool isActive)
    {
        if (GetTrack(questId) is { } track) track.IsActive = isActive;
    }

    /// <summary>
    /// Tells only the save provider; the quest stays followed and active until somebody changes
    /// that.
    /// </summary>
    public void Complete(int questId) => SaveProvider.CompleteQuest(questId);
    public void ResetCompletedTime(int questId) => SaveProvider.ResetQuestCompletedTime(questId);
    public DateTime GetLatestCompletedTime(int questId) => SaveProvider.GetLatestCompletedTime(questId);
    /// <summary>
    /// Judges by the live behaviour, not by the save, so a quest that isn't followed counts as not
    /// full.
    /// </summary>
    public bool IsFullProgress(int questId) => GetTrack(questId)?.Behaviour.IsCompleted() ?? false;

    public void TrackMonsterKilled(int monsterId, int monsterClassId) => DoInterface<ITrackMonsterKilled>(quest => quest.Track(monsterId, monsterClassId));
    public void TrackEquipmentFused(int rarity, int rarityLevel) => DoInterface<ITrackEquipmentFused>(quest => quest.Track(rarity, rarityLevel));
    public void TrackResourceSpent(int resourceId, int spentAmount) => DoInterface<ITrackResourceSpent>(quest => quest.Track(resourceId, spentAmount));
    public void TrackEquipmentGacha(int gachaId, int count) => DoInterface<ITrackEquipmentGacha>(quest => quest.Track(gachaId, count));
    public void TrackEquipmentUpgraded(int levelId) => DoInterface<ITrackEquipmentUpgraded>(quest => quest.Track(levelId));
    public void TrackEquipmentLevelReached(int levelId, int currentLevel) => DoInterface<ITrackEquipmentLevelReached>(quest => quest.Track(levelId, currentLevel));
    public void TrackTalentUpgraded(int type) => DoInterface<ITrackTalentUpgraded>(quest => quest.Track(type));
    public void TrackTalentProgressReached(int talentId, int currentProgress) => DoInterface<ITrackTalentProgressReached>(quest => quest.Track(talentId, currentProgress));
    public void TrackCampaignCleared(int campaignId) => DoInterface<ITrackCampaignCleared>(quest => quest.Track(campaignId));
    public void TrackCampaignResult(int campaignId, int level, int result, int mode) => DoInterface<ITrackCampaignResult>(quest => quest.Track(campaignId, level, result, mode));
    public void TrackCampaignProgress(int progress) => DoInterface<ITrackCampaignProgress>(quest => quest.Track(progress));
    public void TrackDungeonCleared(int dungeonId, int level) => DoInterface<ITrackDungeonCleared>(quest => quest.Track(dungeonId, level));
    public void TrackShopIAPReceived(int currencyId, int amount, string category) => DoInterface<ITrackShopIAPReceived>(quest => quest.Track(currencyId, amount, category));
    public void TrackIAPPurchase(int packId) => DoInterface<ITrackIAPPurchase>(quest => quest.Track(packId));

    public void TrackPlayerLogin(int dayCount)
    {
        // Remembered before it is handed out, so quests taken up later get it from TrackQuest.
        _cacheDayCount = dayCount;
        DoInterface<ITrackLogin>(quest => quest.Track(dayCount));
    }

    /// <summary>A delivery of the store may come before anybody follows quests.</summary>
    public static void EnqueueIAPPurchase(int packId)
    {
        // Asks the field and not Instance, so that a purchase doesn't create the manager.
        if (_instance is null) _pendingIAPTracks.Enqueue(packId);
        else _instance.TrackIAPPurchase(packId);
    }

    static void FlushPendingIAPTracks()
    {
        while (_pendingIAPTracks.TryDequeue(out var packId)) _instance!.TrackIAPPurchase(packId);
    }

    /// <summary>
    /// The interface alone decides who is called; ids and amounts are for the behaviour to judge. A
    /// callback must not take up a new quest, since adding to the dictionary during the loop makes
    /// the enumeration throw.
    /// </summary>
    void DoInterface<T>(Action<T> callback) where T : class
    {
        foreach (var track in _tracks.Values)
            if (track is { IsActive: true, Behaviour: T listener }) callback(listener);
    }
}
