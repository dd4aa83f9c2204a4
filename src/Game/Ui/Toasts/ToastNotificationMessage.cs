/*
 * Draws one message with icon, text and timer bar, and removes itself when its time is up. The
 * constructor builds the parts, OnActiveChanged sets up the bar and starts the animation, and
 * OnAnimate then counts the time, fades and finally destroys it. With a Duration of 0 or less it
 * has no bar and stays until it is tapped or destroyed from outside.
 */
namespace Game;

/// <summary>One toast. It lives in real time: a paused game shows and loses its messages like any other.</summary>
public sealed class ToastNotificationMessage : Row, IHoverHandler, IClickHandler
{
    const float MostTextWidth = 780, FadeIn = 2.5f, FadeOut = 4, TimerHeight = 8, Corner = 38;

    static readonly TextStyle Letters = Style.Body with { Size = 38, Color = SKColors.White };
    static readonly SKColor Grey = new(66, 66, 66);

    readonly UiObject _timer;
    float _elapsed;
    bool _isOver, _isHiding;

    internal ToastNotificationMessage(string text, ToastType type, string? icon, bool darkTheme) : base("Message", 20)
    {
        Padding = new(44, 24, 44, 40);
        Look = darkTheme ? Style.Block(type.Tone, Corner) : static (c, box) =>
        {
            using var white = Paints.Fill(SKColors.White.Fade(.78f));
            c.DrawRoundRect(box, Corner, Corner, white);
        };
        if (icon is not null) Add(new Image(icon, 60) { Name = "Icon", Tint = darkTheme ? SKColors.White : Grey.Fade(.7f) });
        Add(new Label(text, darkTheme ? Letters : Letters with { Color = Grey }) { Name = "Text", MaxWidth = MostTextWidth });
        var rest = darkTheme ? Palette.GoldLight : Grey.Fade(.39f);
        _timer = new("Timer", (c, box) => DrawTimer(c, box, rest)) { IgnoresLayout = true, Height = TimerHeight, Y = 18, Overhang = 4 };
        Add(_timer);
        Alpha = 0;
    }

    public float Duration { get; init; }
    public TimerDirection TimerDirection { get; init; }
    public bool ShowsTimer { get; init; }
    public bool StopsOnOver { get; init; }
    public bool HidesOnClick { get; init; }

    void IHoverHandler.OnHover(Pointer pointer) => _isOver = StopsOnOver;
    void IHoverHandler.OnLeave(Pointer pointer) => _isOver = false;

    void IClickHandler.OnClick(Pointer pointer)
    {
        if (HidesOnClick) Destroy();
    }

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        if (!ActiveInHierarchy) return;
        // Set here and not in the constructor, because the init properties get their values only
        // after that has run.
        _timer.Active = ShowsTimer && Duration > 0;
        // The bar shrinks towards its anchor: held at the right, its left end runs from left to
        // right. The offset of one corner radius keeps it off the rounded edge.
        _timer.Anchor = TimerDirection == TimerDirection.LeftToRight ? Anchor.BottomRight : Anchor.BottomLeft;
        _timer.X = TimerDirection == TimerDirection.LeftToRight ? -Corner : Corner;
        ShowTimeLeft();
        Scale = new(.85f);
        Tween.Scale(this, 1, .25f).Ease(Ease.OutBack).Unscaled();
        Animate();
    }

    protected override bool OnAnimate(float delta)
    {
        // Hovering stops the clock but not a fade that has already begun, since _isHiding is never
        // taken back.
        if (Duration > 0 && !_isOver)
        {
            _isHiding |= _elapsed > Duration;
            _elapsed += delta;
            ShowTimeLeft();
        }
        // The speeds are alpha per second: from 0 to 1 takes .4 seconds, from 1 to 0 a quarter of
        // one.
        Alpha += _isHiding ? -FadeOut * delta : FadeIn * delta;
        if (!_isHiding || Alpha > .01f) return true;
        Destroy();
        return false;
    }

    /// <summary>
    /// A message 500 wide has a full bar of 500 - 76 = 424; after 1 of 3 seconds two thirds are
    /// left, about 283. The lower limit on Duration prevents a division by zero.
    /// </summary>
    void ShowTimeLeft() => _timer.Width = (Size.X - 2 * Corner) * Math.Clamp(1 - _elapsed / Math.Max(Duration, .001f), 0, 1);

    static void DrawTimer(SKCanvas canvas, SKRect box, SKColor colour)
    {
        using var fill = Paints.Fill(colour);
        canvas.DrawRoundRect(box, TimerHeight / 2, TimerHeight / 2, fill);
    }
}
