namespace Game;

/// <summary>
/// Stands in a loading scene and changes the scenes behind it. Everything here runs in real time: a paused game could
/// never leave its pause otherwise.
/// </summary>
public abstract class AdditiveSceneLoader : Component
{
    static (string Destination, LoadingSceneSettings Settings)? _request;

    Scene[] _origins = [];
    SceneLoad? _load;

    static AdditiveSceneLoader() => Engine.Changed += static () => _request = null;

    /// <summary>Leaves all scenes for another one.</summary>
    /// <returns>False while another change is under way: then nothing happens.</returns>
    public static bool LoadScene(string destination, LoadingSceneSettings settings)
    {
        if (Scenes.Find<AdditiveSceneLoader>() is { } busy)
        {
            Log.Warning($"[Loading] \"{destination}\" has to wait its turn: \"{busy.DestinationSceneName}\" is being loaded");
            return false;
        }
        // The old scene stays the one that counts until the new one takes over.
        var origin = Scenes.Active;
        _request = (destination, settings);
        Scenes.Open(settings.LoadingSceneName);
        Scenes.Active = origin;
        return true;
    }

    public string DestinationSceneName { get; private set; } = "";
    public LoadingSceneSettings Settings { get; private set; } = LoadingSceneSettings.Default;

    /// <summary>The whole change, made of the steps below.</summary>
    protected abstract Task LoadSequence();

    /// <summary>Covers the window.</summary>
    protected abstract Tween Cover(float duration);
    protected abstract Tween Uncover(float duration);

    /// <summary>How much of the destination has been fetched, 0 to 1.</summary>
    protected virtual void OnProgress(float progress) { }

    protected override void OnCreate()
    {
        (DestinationSceneName, Settings) = _request ?? throw new InvalidOperationException($"A loading scene opens by {nameof(LoadScene)} only");
        _request = null;
        _origins = OtherScenes();
        Run(LoadSequence);
    }

    protected async Task EntryFade()
    {
        await Delay(Settings.BeforeEntryFadeDelay);
        await Cover(Settings.EntryFadeDuration).Ease(Settings.EntryTween).Unscaled();
        await Delay(Settings.AfterEntryFadeDelay);
    }

    /// <summary>Ends when the old scenes have said their last word.</summary>
    protected async Task UnloadOriginScenes()
    {
        foreach (var scene in _origins) Scenes.Unload(scene);
        _origins = [];
        await Frame.Next();
    }

    /// <summary>Gives up on the destination, with whatever stands of it, for another one.</summary>
    protected Task TurnTo(string destination)
    {
        DestinationSceneName = destination;
        _origins = OtherScenes();
        return UnloadOriginScenes();
    }

    protected async Task LoadDestinationScene()
    {
        _load = Scenes.Load(DestinationSceneName);
        while (!_load.Ready)
        {
            OnProgress(_load.Progress);
            await Frame.Next();
        }
        OnProgress(1);
    }

    protected Task DelayBeforeExitFade() => Delay(Settings.BeforeExitFadeDelay);

    protected virtual async Task DestinationSceneActivation()
    {
        _load!.Activate();
        await Frame.Next();
    }

    protected virtual async Task ExitFade() => await Uncover(Settings.ExitFadeDuration).Ease(Settings.ExitTween).Unscaled();

    /// <summary>Ends the loading scene, and with it this sequence.</summary>
    protected void UnloadSceneLoader() => Scenes.Unload(Object.Scene!);

    Scene[] OtherScenes() => [.. Scenes.Loaded.Where(scene => scene != Object.Scene)];

    static async Task Delay(float seconds)
    {
        if (seconds > 0) await Frame.RealSeconds(seconds);
    }
}
