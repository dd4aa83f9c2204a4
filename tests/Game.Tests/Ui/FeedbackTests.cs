/*
 * Checks camera shake, touch feedback, camera fitting and pooled effects by adding components to a
 * TestEngine and stepping it. Instead of a real device and a real pool, the tests plug Hand and
 * OneEffect into the static Haptics.Device and IEffectPool.Current, then read what reached them.
 * The player's switches in Globals are static too, so a test sets them before it plays anything.
 */
namespace Game.Tests.Ui;

public sealed class FeedbackTests : IDisposable
{
    readonly TestEngine _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Shakes_and_touches_obey_the_player()
    {
        var hand = new Hand();
        Haptics.Device = hand;
        var camera = new Camera();
        var shaker = new CameraShaker();
        var pattern = new HapticPattern([], []);
        // One touch names a type, the other carries a pattern of its own. HapticOn silences the
        // first alone: the pattern is felt in both rounds, which gives pattern, then Success and
        // pattern.
        var touches = new FeedbackPlayer { new VibrateFeedback { HapticType = HapticType.Success }, new VibrateFeedback { CustomHaptic = pattern } };
        _game.Root.Add(new SceneObject { camera, shaker, touches });

        (Globals.ScreenShakeOn, Globals.HapticOn) = (false, false);
        shaker.ShakeCamera(.5f, 1, 20);
        touches.Play();
        _game.Step(3);
        Assert.Equal(Vector2.Zero, camera.Shake);
        Assert.Equal([pattern], hand.Felt);

        (Globals.ScreenShakeOn, Globals.HapticOn) = (true, true);
        shaker.ShakeCamera(.5f, 1, 20);
        touches.Play();
        _game.Step(3);
        Assert.NotEqual(Vector2.Zero, camera.Shake);
        Assert.Equal([pattern, HapticType.Success, pattern], hand.Felt);
    }

    [Theory]
    [InlineData(0, 9.6f)]
    [InlineData(1, 5 * 1920 / 1080f)]
    [InlineData(7, 5 * 1920 / 1080f)]
    public void A_camera_matches_width_as_far_as_it_is_told(float match, float size)
    {
        // At 1080 x 1920 a size of 9.6 shows 5.4 units to each side. Match 0 keeps that size,
        // match 1 asks for 5 units and gives 5 * 1920 / 1080 = 8.89, and 7 counts as 1.
        _game.Engine.Screen.Resize(1080, 1920);
        var camera = new Camera { Size = 9.6f };
        var fit = new CameraFixWidth { _matchWidth = match };
        _game.Root.Add(new SceneObject { camera, fit });
        fit.UpdateSize(); // asked twice, it moves once
        Assert.Equal(size, camera.Size, .001);
    }

    [Fact]
    public void Pooled_effects_wait_for_their_pool()
    {
        var pool = new OneEffect();
        var at = new List<Vector2>();
        // CallStep notes the position between the two spawns, since both move the same object and
        // the second would hide the first.
        var feedback = new FeedbackPlayer
        {
            new GameplayPoolSpawnFeedback("Puff") { PositionMode = PositionModes.Script, PositionOffset = new(0, 1) },
            new CallStep(() => at.Add(pool.Effect.WorldPosition)),
            new GameplayPoolSpawnFeedback("Puff") { PositionOffset = new(0, 1) },
        };
        _game.Root.Add(new SceneObject { Position = new(5, 5), Components = [feedback] });
        // Without a pool the spawns are skipped and the later steps still run, so the effect is
        // noted at zero.
        feedback.Play();
        IEffectPool.Current = pool;
        // Script mode starts from the position given to Play, (2, 2) + (0, 1) = (2, 3). The
        // default mode starts from the owner, (5, 5) + (0, 1) = (5, 6).
        feedback.Play(new Vector2(2, 2));
        Assert.Equal([Vector2.Zero, new Vector2(2, 3)], at);
        Assert.Equal(new Vector2(5, 6), pool.Effect.WorldPosition);
    }

    sealed class Hand : IHapticDevice
    {
        /// <summary>
        /// Both overloads write into one list, so the order between types and patterns can be
        /// compared as well.
        /// </summary>
        public List<object> Felt { get; } = [];
        public void Play(HapticType type) => Felt.Add(type);
        public void Play(HapticPattern pattern) => Felt.Add(pattern);
    }

    sealed class OneEffect : IEffectPool
    {
        /// <summary>
        /// Each Get hands out this one object, so its position tells where the latest spawn went.
        /// </summary>
        public SceneObject Effect { get; } = new();
        public bool IsReady(string key) => key == "Puff";
        public SceneObject Get(string key, float scale) => Effect;
        public void Register(string key, int initial, int max) { }
        public void Unregister(string key) { }
    }
}
