namespace Game;

/// <summary>Answers every tap on the screen, wherever it falls, and on buttons also for the hand. There is one for the whole game.</summary>
public sealed class ScreenTapVFXSpawner : Component
{
    // Above everything: it belongs to the finger, not to the screen.
    const int Order = 10_000;

    static ScreenTapVFXSpawner? _instance;

    static ScreenTapVFXSpawner() => Engine.Changed += static () => _instance = null;

    public required FeedbackPlayer _tapFeedback { get; init; }

    /// <summary>The game's own one, for the start of the game.</summary>
    public static SceneObject Build()
    {
        var (ring, sparks) = (Effect("TapRing"), Effect("Tap"));
        var feedback = new FeedbackPlayer { new CallStep(ring.Play), new CallStep(sparks.Play) };
        return new Canvas(nameof(ScreenTapVFXSpawner), Order)
        {
            BlocksHits = false,
            Components = [new ScreenTapVFXSpawner { _tapFeedback = feedback }],
            Children = [new Stage { Anchor = Anchor.Stretch, Pivot = Anchor.BottomLeft, Children = [new SceneObject("Tap") { ring, sparks, feedback }] }],
        };

        static Particles Effect(string name) => new(name) { PlaysOnEnable = false, IsUnscaled = true };
    }

    protected override void OnCreate()
    {
        if (_instance.Exists())
        {
            Object.Destroy();
            return;
        }
        _instance = this;
        Object.SetParent(Scenes.Persistent.Root, keepWorld: false);
    }

    protected override void OnEnable() => Button.Clicked += Touch;
    protected override void OnDisable() => Button.Clicked -= Touch;

    protected override void OnUpdate()
    {
        if (!Input.Pressed) return;
        _tapFeedback.Object.Position = Input.Position / Camera.CanvasUnits;
        _tapFeedback.Play();
    }

    static void Touch(Button button) => Globals.VibrateButton();
}
