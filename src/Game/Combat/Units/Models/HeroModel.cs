namespace Game.Combat;

/// <summary>Tansy in a fight: she breathes, winces when she is hit, and hangs her head when all is lost.</summary>
public sealed class HeroModel : SkeletonCharacterModel
{
    const float Wince = .3f;

    readonly SceneObject _usual, _hurt, _sad;
    double _winceUntil;

    HeroModel(SceneObject usual, SceneObject hurt, SceneObject sad) => (_usual, _hurt, _sad) = (usual, hurt, sad);

    /// <param name="height">World units.</param>
    public static SceneObject Build(float height)
    {
        var natural = Sprites.Get("tansy").Size;
        var size = new Vector2(height * natural.Width / natural.Height, height);
        SceneObject usual = Stand("tansy", height), hurt = Stand("tansy-hit", height), sad = Stand("tansy-sad", height);
        hurt.Active = sad.Active = false;
        var animator = new Animator(Clips);
        var sprite = new SceneObject("Sprite") { Components = [animator, new DrawGroup()], Children = [new Pose(height) { usual, hurt, sad }] };
        var leaning = new SceneObject("Lean") { sprite };
        var model = new HeroModel(usual, hurt, sad) { Animator = animator, Figure = sprite, Size = size };
        return new("Tansy")
        {
            Components = [model],
            Children =
            [
                new("Shadow") { new GroundShadow(size.X * .8f) },
                leaning,
                new("Center") { Y = height * .42f },
                new("HitFeedback") { new FeedbackPlayer { new HurtStep { Leaning = leaning, Model = model, Reach = -.1f }, new CallStep(model.ShowHurt), new CallStep(static () => DefaultSoundConfig.PlaySound("Sound_Player_Hurt", cooldown: .25f)) } },
            ],
        };
    }

    /// <summary>Whoever else carries the Bag has one picture for everything, and looks the other way in it.</summary>
    static SceneObject Stand(string tansy, float height)
    {
        var hero = Globals.IsProfileLoaded ? Globals.PlayerInfo.GetEquippmentEquippedAtPart(EquipmentPart.Character)?.GetResourceEntity<EquipmentData>()?.IconName : null;
        if (hero is null or "tansy") return Toybox.Figure.Build(tansy, height);
        var figure = Toybox.Figure.Build(hero, height * .72f);
        figure.Scale = new(-1, 1);
        return new(hero) { figure };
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

    protected override void OnStart() => PlayIdleAnimation();

    protected override void OnUpdate()
    {
        if (_hurt.Active && Time.Now >= _winceUntil) Show(_usual);
    }

    void ShowHurt()
    {
        if (_sad.Active) return;
        _winceUntil = Time.Now + Wince;
        Show(_hurt);
    }

    void Show(SceneObject figure)
    {
        foreach (var other in (ReadOnlySpan<SceneObject>)[_usual, _hurt, _sad]) other.Active = other == figure;
    }

    static Clip[] Clips =>
    [
        new("idle", 2.4f, Pose.Stretch(new(new CurveKey(0, 0, 0, 0), new CurveKey(1.2f, .018f, 0, 0), new CurveKey(2.4f, 0, 0, 0)))) { Loops = true },
        new("move", .6f, Pose.Lift(new((0, 0), (.15f, .03f), (.3f, 0), (.45f, .03f), (.6f, 0))), Pose.Stretch(new((0, -.03f), (.15f, .02f), (.3f, -.03f), (.45f, .02f), (.6f, -.03f)))) { Loops = true },
        new("atk", .4f, Pose.Stretch(new((0, 0), (.12f, -.07f), (.2f, .06f), (.4f, 0))), Pose.Forward(new((0, 0), (.12f, .02f), (.2f, -.05f), (.4f, 0)))) { Next = "idle" },
        new("lose", .5f, Pose.Stretch(new((0, 0), (.5f, -.05f)))),
    ];
}
