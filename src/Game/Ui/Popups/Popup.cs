namespace Game;

/// <summary>A screen that lies over others: its content pops in above a dark veil.</summary>
public class Popup : GameScreen
{
    /// <summary>For ribbon, cross and whoever looks over the upper edge.</summary>
    const float AroundContent = 160;

    public Popup(string name, UiObject content) : base(name)
    {
        Content = content;
        CloseButton = (content as PopupCard)?.Close;
        Add(Veil);
        Add(content);
    }

    public Panel Veil { get; } = new("Veil", Style.Dim) { Anchor = Anchor.Stretch };
    public UiObject Content { get; }

    /// <summary>Whether a tap beside the content presses the close button: for what only tells something.</summary>
    public bool ClosesOutside
    {
        init
        {
            if (value) Veil.GetOrAdd<PointerEvents>().Clicked += _ => CloseButton?.Click();
        }
    }

    /// <summary>The button that opens it again: there its content flies to when it is closed.</summary>
    public Func<UiObject?>? ReturnsTo { get; init; }

    /// <summary>Null for a popup that brings its own.</summary>
    public string? OpenSound { get; init; } = "UI_Popup_Open";

    public override bool ShowsBelow => true;

    /// <summary>What is too tall for the window is smaller.</summary>
    float Fit => Content.Anchor == Anchor.Center ? Math.Min(1, Size.Y / (Content.Size.Y + AroundContent)) : 1;

    protected override void OnResized() => Content.Scale = new(Fit);

    public override Tween Enter()
    {
        if (OpenSound is not null) DefaultSoundConfig.PlaySound(OpenSound);
        Veil.Alpha = Content.Alpha = 0;
        Content.Scale = new(.8f * Fit);
        return new Sequence()
            .Join(Tween.Fade(Veil, 1, .15f))
            .Join(Tween.Fade(Content, 1, .1f))
            .Join(Tween.Scale(Content, Fit, .26f).Ease(Ease.OutBack));
    }

    public override Tween Leave() => ReturnsTo?.Invoke() is { ActiveInHierarchy: true } button
        ? FlyTo(button)
        : new Sequence()
            .Join(Tween.Fade(this, 0, .14f))
            .Join(Tween.Scale(Content, .92f * Fit, .14f).Ease(Ease.InQuad));

    Sequence FlyTo(UiObject button) => new Sequence()
        .Join(Tween.Fade(Veil, 0, .2f))
        .Join(Tween.Move(Content, Content.Position + ToLocal(button.Middle) - ToLocal(Content.Middle), .36f).Ease(Ease.InCubic))
        .Join(Tween.Scale(Content, .1f, .36f).Ease(Ease.InQuad))
        .Append(Tween.Fade(Content, 0, .05f))
        .Join(Tween.PunchScale(button, .2f, .2f));
}
