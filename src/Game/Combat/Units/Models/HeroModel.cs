namespace Game.Combat;

/// <summary>Whoever carries the Bag: breathes, walks, winces at every hit, and hangs the head when all is lost.</summary>
public sealed class HeroModel : SkeletonCharacterModel
{
    // How strong a blow shows in her face, for how many seconds at most, and how long she has her own face again in between.
    const float Felt = .18f, Wince = .5f, Rest = .6f;

    readonly SceneObject _usual, _hurt, _sad;
    readonly bool _walks;
    double _winceUntil;

    HeroModel(SceneObject usual, SceneObject hurt, SceneObject sad, bool walks) => (_usual, _hurt, _sad, _walks) = (usual, hurt, sad, walks);

    /// <param name="height">World units.</param>
    /// <param name="walks">On the way instead of waiting.</param>
    public static SceneObject Build(float height, bool walks = false)
    {
        var natural = Sprites.Get(Heroes.Picture()).Size;
        var size = new Vector2(height * natural.Width / natural.Height, height);
        SceneObject Stand(string pose) => Toybox.Figure.Build(Heroes.Picture(pose), height);
        SceneObject usual = Blinking.Begin(Stand("")), hurt = Stand("-hit"), sad = Stand("-sad");
        hurt.Active = sad.Active = false;
        var animator = new Animator(Clips);
        var sprite = new SceneObject("Sprite") { Components = [animator, new DrawGroup()], Children = [new Pose(height) { usual, hurt, sad }] };
        var leaning = new SceneObject("Lean") { sprite };
        var model = new HeroModel(usual, hurt, sad, walks) { Animator = animator, Figure = sprite, Size = size };
        return new("Hero")
        {
            Components = [model],
            Children =
            [
                new("Shadow") { new GroundShadow(size.X * .8f) },
                leaning,
                new("Center") { Y = height * .42f },
                new("HitFeedback") { new FeedbackPlayer { new HurtStep { Leaning = leaning, Model = model, Reach = -.1f }, new CallStep((_, blow) => model.ShowHurt(blow)), new CallStep(static () => DefaultSoundConfig.PlaySound("Sound_Player_Hurt", cooldown: .25f)) } },
            ],
        };
    }

    public override void PlayDieAnimation()
    {
        base.PlayDieAnimation();
        Show(_sad);
    }

    public override void PlayIdleAnimation()
    {
        base.PlayIdleAnimation();
        Show(_usual);
    }

    protected override void OnStart()
    {
        PlayIdleAnimation();
        if (_walks) PlayMoveAnimation();
    }

    protected override void OnUpdate()
    {
        if (_hurt.Active && Time.UnscaledNow >= _winceUntil) Show(_usual);
    }

    void ShowHurt(float blow)
    {
        if (_sad.Active || blow < Felt || Time.UnscaledNow < _winceUntil + Rest) return;
        _winceUntil = Time.UnscaledNow + Wince * blow;
        Show(_hurt);
    }

    void Show(SceneObject figure)
    {
        foreach (var other in (ReadOnlySpan<SceneObject>)[_usual, _hurt, _sad]) other.Active = other == figure;
    }

    static Clip[] Clips =>
    [
        new("idle", 2.4f, Pose.Stretch(new(new CurveKey(0, 0, 0, 0), new CurveKey(1.2f, .018f, 0, 0), new CurveKey(2.4f, 0, 0, 0)))) { Loops = true },
        new("move", .6f, Pose.Tilt(new((0, 0), (.15f, 4), (.3f, 0), (.45f, -4), (.6f, 0))), Pose.Lift(new((0, 0), (.15f, .03f), (.3f, 0), (.45f, .03f), (.6f, 0))), Pose.Stretch(new((0, -.03f), (.15f, .02f), (.3f, -.03f), (.45f, .02f), (.6f, -.03f)))) { Loops = true },
        new("atk", .4f, Pose.Stretch(new((0, 0), (.12f, -.07f), (.2f, .06f), (.4f, 0))), Pose.Forward(new((0, 0), (.12f, .02f), (.2f, -.05f), (.4f, 0)))) { Next = "idle" },
        new("lose", .5f, Pose.Stretch(new((0, 0), (.5f, -.05f)))),
    ];
}
