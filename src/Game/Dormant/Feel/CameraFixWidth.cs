namespace Game;

/// <summary>Lets its camera see about the same width in windows of every shape.</summary>
public sealed class CameraFixWidth : Component
{
    /// <summary>Half the width that it should see, in world units.</summary>
    public float _desiredWidth = 5;
    /// <summary>0 keeps the camera's height, 1 the width, and between them is a compromise.</summary>
    public float _matchWidth = .5f;

    float? _designedSize;

    public void UpdateSize()
    {
        var camera = Object.Require<Camera>();
        var designed = _designedSize ??= camera.Size;
        camera.Size = designed + (_desiredWidth / camera.Aspect - designed) * Math.Clamp(_matchWidth, 0, 1);
    }

    protected override void OnCreate() => UpdateSize();
    protected override void OnEnable() => Engine.Current.Screen.Resized += UpdateSize;
    protected override void OnDisable() => Engine.Current.Screen.Resized -= UpdateSize;
}
