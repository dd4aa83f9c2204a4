namespace Game;

/// <summary>Shows every change of the combat power for a moment. Several at once are one: what counts is the value last shown.</summary>
public class CombatPowerNotification : Component
{
    const float CountTime = .6f;

    CombatPowerGetter? _getter;
    float _combatPower;
    Work? _popup;
    Tween? _valueTween, _differenceTween;

    /// <summary>The one that started last.</summary>
    public static CombatPowerNotification? Instance { get; private set; }

    public required Label ValueText { get; init; }
    public required Label DifferenceText { get; init; }
    public required UiObject Arrow { get; init; }
    public required UiObject Panel { get; init; }

    /// <summary>A pill below the top bar, in front of all popups. Nobody can tap it.</summary>
    public static UiObject Build()
    {
        var value = new Label("", Style.Number with { Size = 58, Align = SKTextAlign.Left }) { Rect = new(104, 12, 170, 76), Wraps = false };
        var difference = new Label("", Style.Caption with { Size = 46, Align = SKTextAlign.Right }) { Rect = new(256, 12, 170, 76), Wraps = false };
        var arrow = new UiObject("Arrow") { Rect = new(436, 22, 56, 56) };
        var panel = new UiObject("Panel", Style.Pill)
        {
            Anchor = Anchor.Stretch,
            Active = false,
            Children = [new Image("sports-medal", 112) { Rect = new(-14, -6, 112, 112) }, value, difference, arrow],
        };
        return new UiObject("CombatPowerNotification")
        {
            Anchor = Anchor.Top,
            Y = -168,
            Size = new(520, 104),
            SortingOrder = 1000,
            BlocksHits = false,
            Components = [new CombatPowerGetter(), new CombatPowerNotification { ValueText = value, DifferenceText = difference, Arrow = arrow, Panel = panel }],
            Children = [panel],
        };
    }

    public void ShowNotification(float offset, float newValue)
    {
        _popup?.Stop();
        _valueTween?.Kill();
        _differenceTween?.Kill();
        Tween.Kill(Panel);
        Panel.Scale = Vector2.Zero;
        _popup = Run(() => Popup(newValue));
    }

    protected override void OnStart()
    {
        Instance = this;
        _getter = Object.Require<CombatPowerGetter>();
        Run(async () =>
        {
            // What the scene sets up at its start is no news.
            await Frame.Seconds(1);
            _combatPower = _getter.CombatPower;
            _getter.OnCombatPowerChangedEvent += ShowNotification;
        });
    }

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }

    async Task Popup(float newValue)
    {
        await Frame.Seconds(.1);
        await Frame.End();
        // Too little to be told adds up with what comes next.
        if (LargeNumberFormatterFloat.Format(Math.Abs(newValue - _combatPower)) == "0") return;

        // Not what it was a moment ago: changing an item takes off the old one first.
        var before = _combatPower;
        var difference = newValue - before;
        var rises = difference > 0;
        Log.Info($"Combat Power Changed: {before} -> {newValue}");
        ValueText.Text = LargeNumberFormatterFloat.Format(before);
        DifferenceText.Text = (rises ? "+" : "-") + LargeNumberFormatterFloat.Format(Math.Abs(difference));
        DifferenceText.Color = rises ? Palette.GreenLight : Palette.CoralLight;
        Arrow.Look = rises ? UpArrow : DownArrow;
        Arrow.Rotation = rises ? 90 : -90;
        DefaultSoundConfig.PlaySound(rises ? "UI_CombatPower_Up" : "UI_CombatPower_Down");

        _combatPower = newValue;
        Panel.Active = true;
        _ = Tween.Scale(Panel, 1, .2f).Ease(Ease.OutBack);
        await Frame.Seconds(.5);

        _valueTween = Tween.Value(before, newValue, CountTime, value => ValueText.Text = LargeNumberFormatterFloat.Format(value)).Link(this);
        _differenceTween = Tween.Value(Math.Abs(difference), 0, CountTime, value => DifferenceText.Text = LargeNumberFormatterFloat.Format(value)).Link(this)
            .OnDone(() => DifferenceText.Text = "");
        await Frame.Seconds(1);

        await Tween.Scale(Panel, 0, .15f).Ease(Ease.InQuad);
        Panel.Active = false;
        _popup = null;
    }

    static readonly Look UpArrow = static (c, box) => DrawArrow(c, box, Palette.Green), DownArrow = static (c, box) => DrawArrow(c, box, Palette.Coral);

    // It points to the right and is turned by whoever shows it.
    static void DrawArrow(SKCanvas canvas, SKRect box, SKColor colour)
    {
        var unit = box.Width / 10;
        using var shape = Painter.Polygon((unit, 3.4f * unit), (5 * unit, 3.4f * unit), (5 * unit, unit), (9 * unit, 5 * unit), (5 * unit, 9 * unit), (5 * unit, 6.6f * unit), (unit, 6.6f * unit));
        using (var outline = Paints.Stroke(Palette.PlumDeep, 12)) canvas.DrawPath(shape, outline);
        using var fill = Paints.Fill(colour);
        canvas.DrawPath(shape, fill);
    }
}
