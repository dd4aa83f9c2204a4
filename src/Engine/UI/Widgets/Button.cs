using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// Something to press. It sinks at once and springs back. With a tone it is a block that takes its content along; without
/// one it has only the look and the content it is given, and shrinks a little.
/// </summary>
public class Button : UiObject, IPressHandler, IClickHandler
{
    enum Motion { Rest, Sinking, Down, Springing }

    const float DimmedLabel = .3f, Shrinking = .06f, Edge = 24;
    // Rather small letters in a long translation than letters outside of the button.
    const float SmallestLetters = 20;

    readonly bool _fitsLetters;
    Tone _tone;
    float _radius = 32, _sink, _spring;
    Motion _motion;
    bool _held;
    double _readyAt;

    public Button(Tone tone = default) : base("Button") => _tone = tone;

    /// <param name="text">A key or the text itself.</param>
    /// <param name="style">Left out, the letters suit the button's height.</param>
    public Button(string text, Tone tone, TextStyle? style = null) : this(tone)
    {
        Name = text;
        Label = new(text, style ?? Style.Button) { Anchor = Anchor.Stretch, Margin = new(Edge, 0, Edge, 0), SmallestSize = SmallestLetters };
        _fitsLetters = style is null;
        Add(Label);
    }

    /// <summary>Any button was clicked: the place for sounds and statistics.</summary>
    public static event Action<Button>? Clicked { add => Engine.Current.Interface.Clicked += value; remove => Engine.Current.Interface.Clicked -= value; }

    /// <summary>What a click does. Add to it, or replace it and put it back.</summary>
    public Action? OnClick { get; set; }

    /// <summary>The name of the sound that belongs to a click, or null for none.</summary>
    public string? Sound { get; set; } = Style.ClickSound;

    /// <summary>Seconds after a click in which further ones do nothing.</summary>
    public float Cooldown { get; set; }

    /// <summary>How often it was clicked, for whoever waits for it.</summary>
    public int ClickCount { get; private set; }

    public Label? Label { get; }
    /// <summary>What the block is made of; the default is no block.</summary>
    public Tone Tone { get => _tone; set { if (_tone != value) { _tone = value; Redraw(); } } }
    public float Radius { get => _radius; set { _radius = value; Redraw(); } }

    /// <summary>Does what a tap does, whether or not it may be tapped now.</summary>
    public void Click()
    {
        ClickCount++;
        OnClick?.Invoke();
    }

    bool HasBlock => _tone != default;

    protected override Vector2 Measure(float width) => Label is null ? new(150) : new(Label.PreferredSize.X + 96, 150);

    /// <summary>Words stay on it; those that hang at its edge are no part of the block.</summary>
    private protected override float RoomFor(UiObject child) =>
        HasBlock && child is Label && child.Anchor == Anchor.Center ? Size.X - 2 * (Edge + Math.Abs(child.X)) : float.PositiveInfinity;

    protected override void OnDraw(SKCanvas canvas)
    {
        if (HasBlock) canvas.Button(SKRect.Create(Size.X, Size.Y), Interactable ? _tone : Tone.Slate, Math.Min(_radius, Size.Y / 2), _sink);
    }

    protected internal override ContentLook ContentLook =>
        new(HasBlock ? Painter.ButtonLip(Size.Y) * _sink : 0, Interactable ? 0 : DimmedLabel);

    protected internal override float Swelling => HasBlock ? 0 : -Shrinking * _sink;

    protected override void OnResized()
    {
        // The top of the letters and the lip below need the same room.
        if (Label is null) return;
        var lip = Painter.ButtonLip(Size.Y);
        Label.Margin = new(Edge, 0, Edge, lip);
        if (_fitsLetters) Label.TextStyle = Style.Button with { Size = Math.Clamp(MathF.Round(Size.Y * .48f), Style.SmallestText, 92), Lower = Size.Y >= 120 && _tone == Tone.Green ? Palette.TitleOnGreen : null };
    }

    protected override void OnInteractableChanged() => Redraw();

    protected override bool OnAnimate(float delta)
    {
        if (_motion == Motion.Sinking)
        {
            _sink = Math.Min(1, _sink + delta / Style.SinkTime);
            // Even the shortest tap is seen to go all the way down.
            if (_sink >= 1) _motion = _held ? Motion.Down : Motion.Springing;
            _spring = 0;
        }
        else if (_motion == Motion.Springing)
        {
            _spring = Math.Min(1, _spring + delta / Style.SpringTime);
            _sink = 1 - Ease.OutBack.At(_spring);
            if (_spring >= 1) (_motion, _sink) = (Motion.Rest, 0);
        }
        if (HasBlock) Redraw();
        return _motion is Motion.Sinking or Motion.Springing;
    }

    void IPressHandler.OnPress(Pointer pointer)
    {
        (_held, _motion) = (true, Motion.Sinking);
        Animate();
    }

    void IPressHandler.OnRelease(Pointer pointer)
    {
        _held = false;
        if (_motion != Motion.Down) return;
        _motion = Motion.Springing;
        Animate();
    }

    void IClickHandler.OnClick(Pointer pointer)
    {
        var now = Time.UnscaledNow;
        if (now < _readyAt) return;
        _readyAt = now + Cooldown;
        Engine.Current.Interface.RaiseClicked(this);
        Click();
    }
}
