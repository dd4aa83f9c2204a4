using Game.Combat;

namespace Game;

/// <summary>The glove that shows the way: it pulls a gear to its place, or taps something. It looks anew where both are before every round, and makes room for the player's own hand.</summary>
public sealed class GuideHand : Group
{
    const float Fade = .3f, Travel = 1, Rest = .4f, MakesRoom = .2f;
    const float TapTime = .8f, TapDepth = 22, Tilt = 24, TapTilt = 42;
    // There is no room for a hand below what stands lower.
    const float LowTarget = 400;
    /// <summary>How far it reaches from what it taps.</summary>
    const float Reach = 230;

    readonly UiObject _glove = new("Glove", static (c, _) => { c.Scale(1.1f); c.Glove(); }) { Anchor = Anchor.BottomLeft, Pivot = Vector2.Zero, Size = Vector2.Zero, Overhang = 320 };
    readonly UiObject _marks = new("Tap", static (c, _) => c.TapMarks()) { Anchor = Anchor.BottomLeft, Pivot = Vector2.Zero, Size = Vector2.Zero, Overhang = 120 };
    readonly UiObject _way, _landing;
    Func<DragAim?>? _findAim;
    Func<SKRect?>? _findTarget;
    DragAim? _aim;
    SKPoint _bend1, _bend2, _end;
    Vector2 _from;
    float _time;

    public GuideHand() : base("Hand")
    {
        (BlocksHits, Active) = (false, false);
        _way = new("Way", DrawWay) { Anchor = Anchor.BottomLeft, Pivot = Vector2.Zero, Size = Vector2.Zero, Overhang = 1400 };
        _landing = new("Landing", DrawLanding) { Anchor = Anchor.BottomLeft, Pivot = Vector2.Zero, Size = Vector2.Zero, Overhang = 420 };
        foreach (var part in (UiObject[])[_landing, _way, _marks, _glove]) Add(part);
    }

    /// <summary>What it asks to be pulled now, or null.</summary>
    public DragAim? Drag => Active ? _findAim?.Invoke() : null;
    /// <summary>What it asks to be tapped now, on the canvas, or null.</summary>
    public SKRect? Target => Active ? _findTarget?.Invoke() : null;

    /// <summary>The room that a thing and the hand that taps it need.</summary>
    public static SKRect RoomFor(SKRect target) => target.Top < LowTarget ? target with { Bottom = target.Bottom + Reach } : target with { Top = target.Top - Reach };

    /// <param name="find">Null while there is nothing to pull.</param>
    public void Pull(Func<DragAim?> find) => Begin(find, null);

    /// <param name="find">On the canvas, y up; null while it is out of sight.</param>
    public void Tap(Func<SKRect?> find) => Begin(null, find);

    public void Hide() => Active = false;

    protected override bool OnAnimate(float delta)
    {
        _time += delta;
        if (_findAim is not null) ShowPull();
        else ShowTap();
        return true;
    }

    void Begin(Func<DragAim?>? aim, Func<SKRect?>? target)
    {
        (_findAim, _findTarget, _aim, _time) = (aim, target, null, 0);
        _marks.Active = target is not null;
        Show(0);
        Active = true;
        Animate();
    }

    void ShowPull()
    {
        if (Gear.DraggingGear is not null) (_time, _aim) = (-MakesRoom, null);
        if (_time >= 2 * Fade + Travel + Rest) (_time, _aim) = (0, null);
        if (_aim is null && _time >= 0) Aim();
        if (_aim is null)
        {
            Show(0);
            return;
        }
        var alpha = Math.Min(1, Math.Min(_time / Fade, (2 * Fade + Travel - _time) / Fade));
        Show(Math.Max(0, alpha));
        var at = PointAt(Ease.OutQuart.At(Math.Clamp((_time - Fade) / Travel, 0, 1)));
        _glove.Position = _from + new Vector2(at.X, -at.Y);
        _glove.Rotation = Tilt;
    }

    void Aim()
    {
        _time = 0;
        if (_findAim!() is not { } aim || Camera.Main is not { } camera) return;
        _aim = aim;
        (_from, var to) = (camera.WorldToCanvas(aim.Gear.Object.WorldPosition), camera.WorldToCanvas(aim.To));
        (_way.Position, _landing.Position) = (_from, to);
        _end = new(to.X - _from.X, _from.Y - to.Y);
        // A bow to the left or upwards: beside what it connects.
        var bow = Math.Min(130, .4f * _end.Length) / Math.Max(1, _end.Length);
        SKPoint aside = new(_end.Y * bow, -_end.X * bow);
        if (aside.Y > Math.Abs(aside.X) || aside.X > Math.Abs(aside.Y)) aside = new(-aside.X, -aside.Y);
        _bend1 = new(_end.X * .2f + aside.X, _end.Y * .2f + aside.Y);
        _bend2 = new(_end.X * .75f + aside.X, _end.Y * .75f + aside.Y);
        _way.Redraw();
        _landing.Redraw();
    }

    SKPoint PointAt(float share)
    {
        var (rest, a, b) = (1 - share, 3 * share, 3 * share * share);
        var (first, second, last) = (rest * rest * a, rest * b, share * share * share);
        return new(first * _bend1.X + second * _bend2.X + last * _end.X, first * _bend1.Y + second * _bend2.Y + last * _end.Y);
    }

    void ShowTap()
    {
        if (_findTarget!() is not { } target)
        {
            Show(0);
            return;
        }
        Show(Math.Min(1, _time / Fade));
        // From the lower right, or from above where the window ends.
        var isLow = target.Top < LowTarget;
        var (x, y, turn) = (Math.Min(target.Right - target.Width * .2f, Screen.Width - Reach), isLow ? target.Bottom - 10 : target.Top + 10, isLow ? 180 - TapTilt : TapTilt);
        var depth = TapDepth * MathF.Abs(MathF.Sin(_time / TapTime * MathF.PI));
        var back = Vector2.Transform(new(0, -depth), Matrix3x2.CreateRotation(turn * MathF.PI / 180));
        _marks.Position = new(x, y);
        _glove.Position = new Vector2(x, y) + back;
        _glove.Rotation = _marks.Rotation = turn;
        _marks.Alpha *= 1 - depth / TapDepth;
    }

    void Show(float alpha)
    {
        foreach (var part in (ReadOnlySpan<UiObject>)[_glove, _marks]) part.Alpha = alpha;
        (_way.Alpha, _landing.Alpha) = _aim is null ? (0, 0) : (alpha, alpha);
    }

    void DrawWay(SKCanvas c, SKRect box)
    {
        if (_aim is null) return;
        using var builder = new SKPathBuilder();
        builder.MoveTo(0, 0);
        builder.CubicTo(_bend1, _bend2, _end);
        using var path = builder.Detach();
        c.Way(path);
    }

    void DrawLanding(SKCanvas c, SKRect box)
    {
        if (_aim is not { } aim) return;
        c.Scale(aim.Cell * Camera.CanvasUnits / GearArt.Cell);
        c.Glow(0, 0, 250, Palette.Hex("E9FF9A").Fade(.6f), overDark: true);
        if (aim.Result is { } result) c.GearMerging(result);
        else c.GearLanding(aim.Gear.GearData);
    }
}
