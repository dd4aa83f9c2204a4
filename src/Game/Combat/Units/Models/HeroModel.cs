namespace Game.Combat;

/// <summary>Whoever carries the Bag: breathes, walks, winces at every hit, cheers at the end of a run, and hangs the head when all is lost.</summary>
public sealed class HeroModel : SkeletonCharacterModel
{
    // How strong a blow shows in her face, for how many seconds at most, and how long she has her own face again in between.
    const float Felt = .18f, Wince = .5f, Rest = .6f;

    readonly SceneObject _usual, _hurt, _sad, _glad;
    readonly bool _walks;
    double _winceUntil;

    HeroModel(SceneObject usual, SceneObject hurt, SceneObject sad, SceneObject glad, bool walks) => (_usual, _hurt, _sad, _glad, _walks) = (usual, hurt, sad, glad, walks);

    /// <param name="height">World units.</param>
    /// <param name="walks">On the way instead of waiting.</param>
    public static SceneObject Build(float height, bool walks = false)
    {
        var natural = Sprites.Get(Heroes.Picture()).Size;
        var size = new Vector2(height * natural.Width / natural.Height, height);
        SceneObject Stand(string pose) => Toybox.Figure.Build(Heroes.Picture(pose), height);
        SceneObject usual = Blinking.Begin(Stand("")), hurt = Stand("-hit"), sad = Stand("-sad"), glad = Glad(height);
        hurt.Active = sad.Active = glad.Active = false;
        var animator = new Animator(Clips);
        var sprite = new SceneObject("Sprite") { Components = [animator, new DrawGroup()], Children = [new Pose(height) { usual, hurt, sad, glad }] };
        var leaning = new SceneObject("Lean") { sprite };
        var model = new HeroModel(usual, hurt, sad, glad, walks) { Animator = animator, Figure = sprite, Size = size };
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

    /// <summary>The run is won.</summary>
    public void PlayWinAnimation()
    {
        Animator?.Play("win");
        Show(_glad);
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

    /// <summary>With both arms up she is taller, but no larger.</summary>
    static SceneObject Glad(float height)
    {
        var (usual, glad) = (Heroes.Picture(), Heroes.Picture("-cheer"));
        if (Sprites.Rig(usual) is { } calm && Sprites.Rig(glad) is { } cheering) height *= cheering.Height / calm.Height;
        var figure = Toybox.Figure.Build(glad, height);
        if (figure.Find("body/arm/held") is { } held) held.Active = false;
        return figure;
    }

    void ShowHurt(float blow)
    {
        if (_sad.Active || _glad.Active || blow < Felt || Time.UnscaledNow < _winceUntil + Rest) return;
        _winceUntil = Time.UnscaledNow + Wince * blow;
        Show(_hurt);
    }

    void Show(SceneObject figure)
    {
        foreach (var other in (ReadOnlySpan<SceneObject>)[_usual, _hurt, _sad, _glad]) other.Active = other == figure;
    }

    static Clip[] Clips =>
    [
        new("idle", 2.4f, Pose.Stretch(new(new CurveKey(0, 0, 0, 0), new CurveKey(1.2f, .018f, 0, 0), new CurveKey(2.4f, 0, 0, 0)))) { Loops = true },
        new("move", .6f, Pose.Tilt(new((0, 0), (.15f, 4), (.3f, 0), (.45f, -4), (.6f, 0))), Pose.Lift(new((0, 0), (.15f, .03f), (.3f, 0), (.45f, .03f), (.6f, 0))), Pose.Stretch(new((0, -.03f), (.15f, .02f), (.3f, -.03f), (.45f, .02f), (.6f, -.03f)))) { Loops = true },
        new("atk", .4f, Pose.Stretch(new((0, 0), (.12f, -.07f), (.2f, .06f), (.4f, 0))), Pose.Forward(new((0, 0), (.12f, .02f), (.2f, -.05f), (.4f, 0)))) { Next = "idle" },
        new("win", .7f, Pose.Lift(new((0, 0), (.16f, .16f), (.32f, 0), (.7f, 0))), Pose.Stretch(new((0, -.05f), (.1f, .05f), (.32f, -.06f), (.45f, .02f), (.7f, -.05f)))) { Loops = true },
        new("lose", .5f, Pose.Stretch(new((0, 0), (.5f, -.05f)))),
    ];
}
