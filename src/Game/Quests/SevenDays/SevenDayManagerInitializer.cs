/*
 * Waits for the save file and the first network time check, then creates a manager for each wanted
 * event and raises the ready flag. From then on OnUpdate repeats the pass every 60 seconds of real
 * time, and each config moves once from the waiting list to the created one. OnDestroy removes the
 * managers of expired events and lowers the flag.
 */
namespace Game.SevenDayQuest;

/// <summary>Gives each event that runs its manager, and looks every minute for those that can begin.</summary>
public sealed class SevenDayManagerInitializer : Component
{
    const float CheckInterval = 60;

    readonly List<SevenDayEventConfig> _createdEvents = [], _notCreatedEvents = [];
    double _lastCheckRealtime;

    protected override void OnStart() => Run(async () =>
    {
        await Frame.Until(static () => LoadingScreen.AlreadLoadSaveFile);
        await NetworkTime.WaitForFirstCheck();
        _notCreatedEvents.AddRange(Database.AllSevenDayEventConfigs);
        CreateManagers();
        SevenDayQuestManager.SetReady(true);
    });

    protected override void OnUpdate()
    {
        // The flag holds this back until the waiting list is filled and the time is known.
        if (SevenDayQuestManager.IsReady() && Time.RealNow - _lastCheckRealtime >= CheckInterval) CreateManagers();
    }

    protected override void OnDestroy()
    {
        foreach (var config in _createdEvents)
            if (SevenDayQuestManager.GetDataProvider(config.EventId).HasSevenDaysChallengeExpired()) SevenDayQuestManager.Remove(config.EventId);
        SevenDayQuestManager.SetReady(false);
    }

    void CreateManagers()
    {
        _lastCheckRealtime = Time.RealNow;
        // Loops over a copy, because the body removes from the list.
        foreach (var config in _notCreatedEvents.ToArray())
        {
            if (!IsWanted(config)) continue;
            SevenDayQuestManager.Create(config.EventId);
            _createdEvents.Add(config);
            _notCreatedEvents.Remove(config);
        }
    }

    static bool IsWanted(SevenDayEventConfig config)
    {
        var provider = SevenDayQuestManager.GetDataProvider(config.EventId);
        // One that ended while the game was closed has its letter still to send.
        return SevenDayQuestBridge.SevenDayQuestDataProvider.IsRunning(config) || provider.IsEligibleToStart() || (Globals.PlayerInfo.IsSevenDaysEventStarted(config.EventId) && !provider.IsExpiredMailSent());
    }
}
