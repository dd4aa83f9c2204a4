namespace Game.Combat;

/// <summary>
/// The mark of something that lasts on a unit. Where it sits tells its kind: at the feet what holds, round the body what
/// binds or protects, above the head what confuses. Marks grow less than bodies: a small one must still be read, a large
/// one not be buried.
/// </summary>
public sealed class AilmentMark : Component
{
    public const string Burning = "Marks/Burning", Poisoned = "Marks/Poisoned", Shocked = "Marks/Shocked", Cold = "Marks/Cold", Frozen = "Marks/Frozen",
        Slowed = "Marks/Slowed", Stunned = "Marks/Stunned", Shielded = "Marks/Shielded", Guarded = "Marks/Guarded", Healed = "Marks/Healed", Enraged = "Marks/Enraged";

    const float Behind = .01f, Before = -.01f;
    // Among so many Keepers two signs say what five say of one.
    const int Crowd = 9, FewSigns = 2;

    readonly Action<AilmentMark> _build;
    readonly List<(SceneObject Sign, Vector2 Place, float Phase)> _bobbing = [];
    float _w, _h, _u, _lift;

    AilmentMark(Action<AilmentMark> build) => _build = build;

    internal static void RegisterTemplates()
    {
        Register(Burning, static m =>
        {
            m.Add("fire", -.3f, .8f, 58, Behind, bobs: true);
            m.Add("fire", .04f, 1.02f, 80, Behind, bobs: true);
            m.Add("fire", .36f, .84f, 56, Behind, bobs: true);
            m.Add("fire", -.44f, .1f, 36, Before, bobs: true);
            m.Add("fire", .46f, .12f, 42, Before, bobs: true);
        });
        Register(Poisoned, static m =>
        {
            foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-.34f, 1.04f, 30), (.08f, 1.2f, 47), (.42f, 1, 35), (.55f, .5f, 25), (-.56f, .42f, 27)]) m.Add(MarkSprites.BubbleSign, x, y, size, Before, bobs: true);
        });
        Register(Shocked, static m =>
        {
            foreach (var (x, y, turn, size) in (ReadOnlySpan<(float, float, float, float)>)[(-.5f, .9f, 40, 52), (.02f, 1.14f, 0, 60), (.52f, .88f, -40, 52), (.64f, .3f, -80, 42), (-.62f, .32f, 80, 42)]) m.Add(MarkSprites.BoltSign, x, y, size, Before, turn, flickers: true);
        });
        Register(Cold, static m =>
        {
            foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-.42f, .96f, 36), (.12f, 1.18f, 46), (.52f, .9f, 34)]) m.Add("snowflake", x, y, size, Before, bobs: true);
        });
        Register(Frozen, static m => m.Cover(MarkSprites.IceSign, 1.2f, 1.16f));
        Register(Slowed, static m =>
        {
            m.Cover(MarkSprites.PuddleSign, 1.24f, 0);
            m.Add(MarkSprites.ChevronSign, 0, 1, 56, Before, above: 22, bobs: true);
            m.Add(MarkSprites.ChevronSign, 0, 1, 56, Before, above: 46, bobs: true);
        });
        Register(Stunned, static m =>
        {
            m.Add(MarkSprites.HaloSign, 0, 1, 124, Behind, above: 14);
            foreach (var (x, above, size, z) in (ReadOnlySpan<(float, float, float, float)>)[(-16, 24, 26, Behind), (-46, 12, 38, Before), (42, 20, 34, Before), (6, 2, 44, Before)]) m.Add("star", 0, 1, size, z, above: above, aside: x, bobs: true);
        });
        Register(Shielded, static m =>
        {
            m.Cover(MarkSprites.DomeSign, 1.35f, 1.25f);
            m.Add("shield", .52f, .1f, 42, Before);
        });
        Register(Guarded, static m =>
        {
            m.Cover(MarkSprites.ArmourSign, 1.35f, 1.25f);
            m.Add("shield", .52f, .1f, 42, Before);
        });
        Register(Healed, static m =>
        {
            m.Cover(MarkSprites.CircleSign, 1.2f, 0);
            foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-.46f, .92f, 44), (.06f, 1.18f, 62), (.5f, .84f, 47)]) m.Add(MarkSprites.PlusSign, x, y, size, Before, bobs: true);
        });
        Register(Enraged, static m =>
        {
            m.Add("anger-symbol", .36f, 1.08f, 50, Before, bobs: true);
            m.Add("dashing-away", -.6f, .98f, 44, Behind, bobs: true);
        });
    }

    protected override void OnCreate()
    {
        var model = Object.GetInParents<Unit>()?.Model as CharacterModelAnimator;
        var size = (model?.Size ?? new(KeeperModel.Side)) * (model is null ? Vector2.One : model.Object.Scale);
        (_w, _h, _lift) = (size.X, size.Y, model?.Lift ?? 0);
        // The mark hangs on the unit and grows with it; that is taken back in part.
        var scale = MathF.Max(.01f, Object.WorldScale.Y);
        _u = MathF.Pow(MathF.Sqrt(_w * _h) * scale, .78f) / scale;
        _build(this);
    }

    protected override void OnUpdate()
    {
        var t = Time.Now;
        foreach (var (sign, place, phase) in _bobbing)
        {
            if (phase < 0) sign.Active = Math.Sin(t * 19 - phase * 40) > -.3;
            else sign.Position = place + new Vector2(0, .05f * _u * (float)Math.Sin(t * 6 + phase * 7));
        }
    }

    static void Register(string key, Action<AilmentMark> build) => Templates.Register(key, () => new(key) { new AilmentMark(build) });

    void Add(string icon, float x, float y, float size, float z, float turn = 0, float above = 0, float aside = 0, bool bobs = false) => Add(Sprites.Fit(icon, size), x, y, size, z, turn, above, aside, bobs);

    /// <param name="x">Shares of the body from its feet.</param>
    /// <param name="size">Of the longer side, in canvas units on a body of a hundred.</param>
    /// <param name="above">More height, counted like the size.</param>
    void Add(Sprite sprite, float x, float y, float size, float z, float turn = 0, float above = 0, float aside = 0, bool bobs = false, bool flickers = false)
    {
        if (_bobbing.Count >= FewSigns && ListUnits.GetByTeam(Team.TeamB).Units.Count > Crowd) return;
        var scale = size * _u / Camera.CanvasUnits / MathF.Max(sprite.Size.Width, sprite.Size.Height);
        var place = new Vector2(x * _w + aside * _u / Camera.CanvasUnits, y * _h + _lift + above * _u / Camera.CanvasUnits);
        var sign = new SceneObject("Sign") { Position = place, Z = z, Rotation = turn, Components = [new SpriteRenderer { Sprite = sprite, Size = new Vector2(sprite.Size.Width, sprite.Size.Height) * scale }] };
        Object.Add(sign);
        if (bobs || flickers) _bobbing.Add((sign, place, flickers ? -.1f - _bobbing.Count : _bobbing.Count));
    }

    /// <summary>Lies over the whole body, or with no height on the ground below it.</summary>
    void Cover(Sprite sprite, float width, float height)
    {
        var size = new Vector2(width * _w, height == 0 ? width * _w * sprite.Size.Height / sprite.Size.Width : height * _h);
        Object.Add(new SceneObject("Cover")
        {
            Position = new(0, height == 0 ? 0 : _h / 2 + _lift), Z = height == 0 ? Behind : Before, Components = [new SpriteRenderer { Sprite = sprite, Size = size }],
        });
    }
}
