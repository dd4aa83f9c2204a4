/*
 * Collects a save snapshot at each StartWave and writes them as one profile when recording stops.
 * While the auto-test marker file exists, loading a Gameplay scene starts a new recording and
 * loading Home ends it; StartRecord and StopRecord can also be called directly.
 */
using Game.Combat;

namespace Game.Testing;

/// <summary>Writes down each wave of a run as it goes into the fight, so that it can be played again.</summary>
public sealed class SaveLoadProgress : Component
{
    TestProfileData _testProfileData = new();
    IDisposable? _disposable;

    public void StartRecord()
    {
        // A subscription left alive would add each wave twice to the new profile.
        _disposable?.Dispose();
        _testProfileData = new();
        _disposable = PlayerActionEvent.PlayerActionObserver.Where(static action => action.EventType == PlayerActionEventType.StartWave).Subscribe(_ => AddProfile());
        ToastNotification.Show(GameMessageType.Toast, "Start record testing", 2);
    }

    public void StopRecord()
    {
        // Null means that nothing is being recorded, so a second stop writes no second file.
        if (_disposable is null) return;
        _disposable.Dispose();
        _disposable = null;
        // LoadTestProfile refuses a profile without waves, so none is written.
        if (_testProfileData.SaveDatas.Count > 0) TestFolders.SaveTestProfile(_testProfileData);
        ToastNotification.Show(GameMessageType.Toast, "Stop record testing", 2);
    }

    public void AddProfile() => _testProfileData.SaveDatas.Add(new()
    {
        Type = Globals.IsEventDungeonCampaign ? TestProfileData.TYPE_DUNGEON : TestProfileData.TYPE_MAIN_CAMPAIGN,
        CombatSaveData = Scenes.Find<RunSnapshot>()!.CreateSaveData(),
    });

    protected override void OnCreate() => Scenes.SceneLoaded += OnSceneLoaded;

    protected override void OnDestroy()
    {
        Scenes.SceneLoaded -= OnSceneLoaded;
        _disposable?.Dispose();
    }

    void OnSceneLoaded(Scene scene)
    {
        if (!ToolGlobal.IsAutoTest) return;
        if (scene.Name.Contains("Gameplay")) StartRecord();
        else if (scene.Name == "Home") StopRecord();
    }
}
