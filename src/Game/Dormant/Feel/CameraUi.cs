namespace Game;

/// <summary>A way to the light that lies over the interface while something precious opens.</summary>
public sealed class CameraUi : Component
{
    static CameraUi? _instance;

    static CameraUi() => Engine.Changed += static () => _instance = null;

    public SceneObject? _bloomEffect;

    /// <summary>That of a loaded scene, or null.</summary>
    public static CameraUi? Instance => _instance.OrNull() ?? (_instance = Scenes.Find<CameraUi>());

    public void ToggleBloomEffect(bool value)
    {
        if (_bloomEffect.Exists()) _bloomEffect.Active = value;
    }

    protected override void OnStart() => _instance = this;
}
