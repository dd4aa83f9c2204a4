namespace Game.Combat;

/// <summary>
/// Shows the run so that its lower part stands at the same place in every window: taller ones see more sky, and in wide
/// ones the picture keeps its height.
/// </summary>
public sealed class RunCamera : Component
{
    public const string Name = "UI Camera";

    readonly Camera _camera = new();

    public static SceneObject Build()
    {
        var view = new RunCamera();
        return new(Name) { Components = [view._camera, new CameraShaker(), view, new UltimateSkillCamera()] };
    }

    /// <param name="strength">World units.</param>
    public static void Shake(float strength, float duration) => Camera.Find(Name)?.Object.Get<CameraShaker>()?.ShakeCamera(duration, strength, frequency: 18);

    protected override void OnCreate()
    {
        Engine.Current.Screen.Resized += Follow;
        Follow();
    }

    protected override void OnDestroy() => Engine.Current.Screen.Resized -= Follow;

    /// <summary>Takes the place that suits the window.</summary>
    public void Follow()
    {
        var height = Engine.Current.Screen.Height / Camera.CanvasUnits;
        _camera.Size = height / 2;
        Object.Position = new(0, RunLayout.LowerEdge + height / 2);
        Globals.GameplayScreen = new(-RunLayout.ViewWidth / 2, RunLayout.LowerEdge, RunLayout.ViewWidth, height);
    }
}
