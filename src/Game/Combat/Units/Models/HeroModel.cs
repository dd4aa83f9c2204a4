namespace Game.Combat;

/// <summary>Whoever carries the Bag: breathes, walks, strikes along with the gears, winces at every hit, cheers at the end of a run, and hangs the head when all is lost.</summary>
public sealed class HeroModel : SkeletonCharacterModel
{
    // How strong a blow shows in her face, for how many seconds at most, and how long she has her own face again in between.
    const float Felt = .18f, Wince = .5f, Rest = .6f;
    // Real seconds from one gesture to the next, and how long she looks at whom she means; how far her eyes turn, in her own height.
    const float Calm = 1.1f, Glance = .7f, Turn = .014f;
    const string Flinch = "flinch";

    static readonly Curve Still = new((0, 0), (1, 0));

    readonly SceneObject _usual, _hurt, _sad, _glad;
    readonly Limb _eyes, _mouth;
    readonly bool _walks;
    double _winceUntil, _calmUntil, _glanceUntil;
    Vector2 _aim, _gaze;

    HeroModel(SceneObject usual, SceneObject hurt, SceneObject sad, SceneObject glad, bool walks)
    {
        (_usual, _hurt, _sad, _glad, _walks) = (usual, hurt, sad, glad, walks);
        (_eyes, _mouth) = (new(usual, "body/head/eyes"), new(usual, "body/head/mouth"));
    }

    bool IsAtEase => _usual.Active && Time.UnscaledNow >= _calmUntil && Animator?.IsPlaying(Idle) == true;

    /// <param name="height">World units.</param>
    /// <param name="walks">On the way instead of waiting.</param>
    public static SceneObject Build(float height, bool walks = false)
    {
        var natural = Sprites.Get(Heroes.Picture()).Size;
        var size = new Vector2(height * natural.Width / natural.Height, height);
        SceneObject Stand(string pose) => Toybox.Figure.Build(Heroes.Picture(pose), height);
        SceneObject usual = Blinking.Begin(Stand("")), hurt = Stand("-hit"), sad = Stand("-sad"), glad = Glad(height);
        hurt.Active = sad.Active = glad.Active = false;
        var animator = new Animator(Clips(Heroes.Picture()));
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

    public override void PlayAttackAnimation()
    {
        base.PlayAttackAnimation();
        _calmUntil = Time.UnscaledNow + Calm;
    }

    /// <summary>Her gears strike by themselves, but she is in it with arm and eyes, unless she has something else to do.</summary>
    public void StrikeAlong(Vector2 target)
    {
        if (!IsAtEase) return;
        _glanceUntil = Time.UnscaledNow + Glance;
        _aim = Vector2.Normalize(target - _eyes.Object.WorldPosition) * Turn * Size.Y;
        PlayAttackAnimation();
    }

    protected override void OnStart()
    {
        PlayIdleAnimation();
        if (_walks) PlayMoveAnimation();
    }

    protected override void OnUpdate()
    {
        if (_hurt.Active && Time.UnscaledNow >= _winceUntil) Show(_usual);
        var aim = Time.UnscaledNow < _glanceUntil ? _aim : default;
        if (_gaze == aim) return;
        _gaze = Vector2.Distance(_gaze, aim) < .002f ? aim : Vector2.Lerp(_gaze, aim, 1 - MathF.Exp(-16 * Time.UnscaledDelta));
        // The eyes move further than the mouth: so the face seems round.
        (_eyes.Shift, _mouth.Shift) = (_gaze, .6f * _gaze);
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
        if (blow < Felt)
        {
            if (!IsAtEase) return;
            _calmUntil = Time.UnscaledNow + Calm;
            PlayAnimation(Flinch);
            return;
        }
        if (_sad.Active || _glad.Active || Time.UnscaledNow < _winceUntil + Rest) return;
        _winceUntil = Time.UnscaledNow + Wince * blow;
        Show(_hurt);
    }

    void Show(SceneObject figure)
    {
        foreach (var other in (ReadOnlySpan<SceneObject>)[_usual, _hurt, _sad, _glad]) other.Active = other == figure;
    }

    // Whatever a stroke had bent when another clip takes its place.
    static ClipTrack[] Upright => [Pose.Tilt(Still), Pose.Forward(Still), Pose.Lift(Still)];

    // In her usual figure and in the hurt one: her face may change while she strikes.
    static ClipTrack[] Arm(string hero, Curve curve) => [ClipTrack.Rotation($"Pose/{hero}/body/arm", curve), ClipTrack.Rotation($"Pose/{hero}-hit/body/arm", curve)];

    /// <summary>How each strikes: the arm as far up as the head leaves it in sight, the weight behind it, and a hop.</summary>
    static (float Arm, float Weight, float Hop) Stroke(string hero) => hero switch
    {
        "pebble" => (58, 1.1f, 0),
        "chubb" => (26, .9f, .05f),
        "kettle" => (46, .65f, 0),
        _ => (66, 1, 0),
    };

    static Clip[] Clips(string hero)
    {
        var (arm, weight, hop) = Stroke(hero);
        return
        [
            new("idle", 2.4f, [.. Arm(hero, Still), .. Upright, Pose.Stretch(new(new CurveKey(0, 0, 0, 0), new CurveKey(1.2f, .018f, 0, 0), new CurveKey(2.4f, 0, 0, 0)))]) { Loops = true },
            new("move", .6f, Pose.Tilt(new((0, 0), (.15f, 4), (.3f, 0), (.45f, -4), (.6f, 0))), Pose.Lift(new((0, 0), (.15f, .03f), (.3f, 0), (.45f, .03f), (.6f, 0))), Pose.Stretch(new((0, -.03f), (.15f, .02f), (.3f, -.03f), (.45f, .02f), (.6f, -.03f)))) { Loops = true },
            // The arm flies up, and points out whom she means.
            new("atk", .5f,
            [
                .. Arm(hero, new(new CurveKey(0, 0, 0, 0), new CurveKey(.07f, arm, 0, 0), new CurveKey(.16f, 18, 0, 0), new CurveKey(.28f, 30, 0, 0), new CurveKey(.5f, 0, 0, 0))),
                Pose.Tilt(new((0, 0), (.07f, 3 * weight), (.16f, -5 * weight), (.28f, -4 * weight), (.5f, 0))), Pose.Forward(new((0, 0), (.07f, .015f * weight), (.16f, -.065f * weight), (.28f, -.06f * weight), (.5f, 0))),
                Pose.Lift(new((0, 0), (.08f, hop), (.16f, 0), (.5f, 0))), Pose.Stretch(new((0, 0), (.07f, .04f), (.16f, -.05f), (.28f, -.01f), (.5f, 0))),
            ]) { Next = "idle" },
            new(Flinch, .3f, Pose.Stretch(new((0, 0), (.06f, -.045f), (.16f, .015f), (.3f, 0))), Pose.Tilt(new((0, 0), (.06f, 2.5f), (.3f, 0)))) { Next = "idle" },
            new("win", .7f, [.. Upright, Pose.Lift(new((0, 0), (.16f, .16f), (.32f, 0), (.7f, 0))), Pose.Stretch(new((0, -.05f), (.1f, .05f), (.32f, -.06f), (.45f, .02f), (.7f, -.05f)))]) { Loops = true },
            new("lose", .5f, [.. Upright, Pose.Stretch(new((0, 0), (.5f, -.05f)))]),
        ];
    }
}
