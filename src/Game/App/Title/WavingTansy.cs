namespace Game.Title;

/// <summary>Tansy, who has found a sock: she breathes, waves it in bouts, and looks where the pointer goes.</summary>
sealed class WavingTansy : Component
{
    const float BoutLength = 1.5f, WavesPerSecond = 2.6f;

    readonly SceneObject _figure;
    readonly Limb _body, _head, _arm, _sock, _tail, _bag, _happyEyes, _openEyes, _mouth;
    readonly Parallax _parallax;
    double _boutFrom = 1.3;
    float _swing, _swingSpeed, _armBefore;
    Tween? _hop;

    WavingTansy(float height, Parallax parallax)
    {
        _parallax = parallax;
        _figure = Figure.Build("tansy-cheer", height);
        (_body, _head, _arm, _sock) = (new(_figure, "body"), new(_figure, "body/head"), new(_figure, "body/arm"), new(_figure, "body/arm/held"));
        (_tail, _bag, _mouth) = (new(_figure, "body/tail"), new(_figure, "body/bag"), new(_figure, "body/head/mouth"));
        // What is large stands upright and moves without turning: that costs a fifth where there is no graphics card.
        _head.Object.Rotation = _bag.Object.Rotation = 0;
        _happyEyes = new(_figure, "body/head/eyes");
        _openEyes = new(OpenEyes(height), "open-eyes");
    }

    /// <param name="height">World units, from her boots to the sock.</param>
    public static SceneObject Build(float height, Parallax parallax)
    {
        var tansy = new WavingTansy(height, parallax);
        return new("Tansy")
        {
            Components = [tansy],
            Children =
            [
                tansy._figure,
                new("Face") { Position = new(.3f * height / 7.6f, 3.7f * height / 7.6f), Components = [new Touchable(height * .26f, tansy.Cheer)] },
            ],
        };
    }

    /// <summary>Leaps up from behind the Bag.</summary>
    public void Enter(float delay)
    {
        _figure.Y = -11;
        _hop = Tween.MoveY(_figure, 0, .6f).Ease(Ease.OutBack).Delay(delay);
    }

    /// <summary>A hop with a wave.</summary>
    public void Cheer()
    {
        if (_hop is { IsAlive: true }) return;
        DefaultSoundConfig.PlaySound("Sound_Monster_Chirp", pitch: 1.18f);
        _boutFrom = Time.Now;
        _hop = new Sequence()
            .Append(Tween.Scale(_figure, new Vector2(1.05f, .93f), .09f))
            .Append(Tween.Jump(_figure, Vector2.Zero, .7f, 1, .36f)).Join(Tween.Scale(_figure, new Vector2(.97f, 1.04f), .14f))
            .Append(Tween.Scale(_figure, new Vector2(1.05f, .94f), .07f)).Append(Tween.Scale(_figure, Vector2.One, .25f).Ease(Ease.OutBack));
    }

    protected override void OnEnable() => RunWhileActive(LookAround);

    protected override void OnUpdate()
    {
        var t = Time.Now;
        var breath = (float)Math.Sin(t * 2.2);
        var wave = Wave((float)(t - _boutFrom));
        var look = _parallax.View;
        if (t > _boutFrom + BoutLength + 2.2) _boutFrom = t + ViewRng.Range(0f, 1.6f);

        _body.Object.Scale = new(1 - .006f * breath, 1 + .011f * breath);
        _head.Shift = new Vector2(.05f * look.X + .02f * (float)Math.Sin(t * .83), .02f * (float)Math.Sin(t * 2.2 - .6));
        _bag.Shift = new(0, .025f * (float)Math.Sin(t * 2.2 - 1));
        _arm.Turn = wave;
        _tail.Turn = 8 * (float)(Math.Sin(t * 4.1) * Math.Max(0, Math.Sin(t * .53)));
        // The face moves further than the head: so it seems round.
        _happyEyes.Shift = _openEyes.Shift = look * .07f;
        _mouth.Shift = look * .05f;
        SwingSock();
    }

    /// <summary>Degrees of the arm in a bout of waving, which begins and ends softly.</summary>
    static float Wave(float since) =>
        since is < 0 or > BoutLength ? 0 : 11 * MathF.Sin(since / BoutLength * MathF.PI) * MathF.Sin(since * WavesPerSecond * MathF.Tau);

    /// <summary>The sock hangs loosely: it lags behind the paw and swings on.</summary>
    void SwingSock()
    {
        var delta = Math.Min(Time.Delta, .05f);
        var arm = _arm.Turn;
        _swingSpeed += (-130 * _swing - 7 * _swingSpeed) * delta - (arm - _armBefore) * 9;
        _swing += _swingSpeed * delta;
        _armBefore = arm;
        _sock.Turn = _swing + 3 * Breeze.At(2);
    }

    /// <summary>Mostly she beams; now and then she opens her eyes, cocks her head and blinks.</summary>
    async Task LookAround()
    {
        while (true)
        {
            await Frame.Seconds(ViewRng.Range(4f, 7f));
            Open(true);
            _ = Tween.Rotate(_head.Object, ViewRng.Range(0, 2) == 0 ? 5 : -4, .35f).Ease(Ease.OutBack);
            for (var blinks = ViewRng.Range(1, 3); blinks > 0; blinks--)
            {
                await Frame.Seconds(ViewRng.Range(.7f, 1.4f));
                Open(false);
                await Frame.Seconds(.11f);
                Open(true);
            }
            await Frame.Seconds(ViewRng.Range(.5f, 1f));
            _ = Tween.Rotate(_head.Object, 0, .25f);
            Open(false);
        }

        void Open(bool open) => (_openEyes.Object.Active, _happyEyes.Object.Active) = (open, !open);
    }

    /// <summary>Borrowed from her usual pose: it has the same head.</summary>
    SceneObject OpenEyes(float height)
    {
        if (Sprites.Rig("tansy") is not { } awake || Sprites.Rig("tansy-cheer") is not { } cheering) return _figure;
        var figure = Figure.Build("tansy", height * awake.Height / cheering.Height);
        var eyes = figure.Find("body/head/eyes")!;
        eyes.Name = "open-eyes";
        eyes.Active = false;
        eyes.SetParent(_head.Object, keepWorld: false);
        return _head.Object;
    }
}
