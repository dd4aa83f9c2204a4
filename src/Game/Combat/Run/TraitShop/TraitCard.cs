/*
 * Draws one trait as a button, built in the constructor from a glow, a painted face, the icon and
 * the texts, laid over each other in that order. The owner fills the labels and the icon's key,
 * calls ShowRarity for the badge and sets Frame for the colour of the face, so the two may differ
 * while the card is being drawn. Hovering and losing interactability both end in Come, which fades
 * the glow and scales the parent.
 */
namespace Game.Combat;

/// <summary>
/// A trait as a card. Its frame can take any rarity's colour, for while it is being drawn. What is under the pointer comes
/// nearer.
/// </summary>
public sealed class TraitCard : Button, IHoverHandler
{
    public const float CardWidth = 320, CardHeight = 690;
    const float Corner = 44, Lip = 16, Near = 1.09f;
    static readonly SKColor Ink = Palette.Hex("5B2391"), Blush = Palette.Hex("F7E2F4"), LevelWell = Palette.Hex("E6CDEB"), Warm = Palette.Hex("FFE9A0");

    readonly UiObject _glow = new("Glow", static (c, box) =>
    {
        using var light = Paints.Blurred(Warm, 16);
        c.DrawRoundRect(box.Grow(12), 60, 60, light);
    })
    { Anchor = Anchor.Stretch, Alpha = 0 };
    readonly UiObject _face, _rarity;
    Rarity _frame;

    public TraitCard()
    {
        Name = nameof(TraitCard);
        Size = new(CardWidth, CardHeight);
        Sound = null;
        var window = Window;
        _face = new("Face", DrawFace) { Anchor = Anchor.Stretch };
        Icon = new(null, window.Width * .7f) { IsLifted = true };
        Icon.Rect = Painter.Around(window.MidX, window.MidY, Icon.Width, Icon.Width);
        RarityText = new("", Style.Caption with { Size = 34, Outline = 7 }) { Anchor = Anchor.Stretch, Margin = new(0, 0, 0, 5), Wraps = false };
        _rarity = new("Rarity") { Rect = Painter.Around(CardWidth / 2, window.Bottom - 1, 148, 50), Children = [RarityText] };
        // The text fills what the picture and the level leave over. Window ends at 288.48, so the
        // column starts at 324.48, is 253.52 high and ends at 578, which is 8 above the level at
        // 586.
        var text = new Column("Text", 6) { Rect = new(22, window.Bottom + 36, CardWidth - 44, CardHeight - window.Bottom - 148), Children = [NameText, DescriptionText] };
        Level = new("Level", static (c, box) =>
        {
            c.Well(box, LevelWell, 28);
            c.Icon("star", box.Left + 34, box.MidY, 42);
        })
        { Rect = new(CardWidth / 2 - 100, CardHeight - 104, 200, 56), Children = [LevelText] };
        EffectedGears = new("EffectedGears", Style.Pill) { Rect = Painter.Around(CardWidth / 2, CardHeight - 8, 272, 48), Children = [EffectedText] };
        Words = new("Words") { Children = [_rarity, text, Level, EffectedGears] };
        Add(_glow);
        Add(_face);
        Add(Icon);
        Add(Words);
    }

    public Image Icon { get; }
    /// <summary>All that can be read.</summary>
    public Group Words { get; }
    public Label RarityText { get; }
    public Label NameText { get; } = new("", Style.Heading with { Size = 37, Color = Ink, Leading = .95f }) { Width = CardWidth - 44 };
    public Label DescriptionText { get; } = new("", Style.Body with { Size = 36, Leading = 1.05f }) { Anchor = Anchor.StretchCenter, Width = CardWidth - 48, Vertical = VerticalAlign.Top };
    public Label LevelText { get; } = new("", Style.Body with { Size = 32 }) { Anchor = Anchor.Stretch, Margin = new(58, 0, 14, 4), Wraps = false };
    /// <summary>How many gears it helps.</summary>
    public UiObject EffectedGears { get; }
    public Label EffectedText { get; } = new("", Style.Number with { Size = 28, Color = Palette.GoldLight }) { Anchor = Anchor.Stretch, Margin = new(10, 0, 10, 6), Wraps = false };
    public UiObject Level { get; }

    public Rarity Frame
    {
        get => _frame;
        set
        {
            if (_frame == value) return;
            _frame = value;
            // DrawFace reads _frame when it runs, so the look is assigned again once the field has
            // changed. An equal value returns above and asks for no new drawing.
            _face.Look = DrawFace;
        }
    }

    /// <summary>
    /// The picture's opening as left, top, right and bottom: 24, 24, 296 and 24 + 292 * .94 - 10 =
    /// 288.48. The constructor places icon, badge and texts by it and DrawFace clips to it, so they
    /// move together.
    /// </summary>
    static SKRect Window => new(24, 24, CardWidth - 24, 24 + (CardWidth - 28) * .94f - 10);

    /// <summary>
    /// The look keeps the given rarity, not _frame, so the badge holds the true result while the
    /// frame still climbs. The text must be set before its size is read for the width.
    /// </summary>
    public void ShowRarity(Rarity rarity)
    {
        RarityText.Text = Texts.Upper(Globals.GetRarityName(rarity));
        _rarity.Width = RarityText.PreferredSize.X + 52;
        _rarity.Look = (c, box) => c.Block(box, Tone.Rarity((int)rarity), 25, 5, 4, shadow: false);
    }

    // A card that can't be taken yet is no disabled button.
    protected override ContentLook ContentLook => default;

    public void OnHover(Pointer pointer) => Come(Interactable);
    public void OnLeave(Pointer pointer) => Come(false);

    protected override void OnInteractableChanged()
    {
        base.OnInteractableChanged();
        // A card that is locked under the pointer sinks back even if the pointer stays on it.
        if (!Interactable) Come(false);
    }

    /// <summary>
    /// Running tweens are killed first, so a quick change of hover starts from the present state
    /// and doesn't fight the older tween. The card needs a parent here, as it is the parent that is
    /// scaled.
    /// </summary>
    void Come(bool near)
    {
        if (!ActiveInHierarchy) return;
        if (near) MoveToFront();
        Tween.Kill(_glow);
        Tween.Fade(_glow, near ? 1 : 0, .12f).Unscaled();
        Tween.Kill((this, nameof(Come)));
        // Its place in the row is the parent's, so that dealing and coming nearer don't disturb each other.
        Tween.Scale(Parent!, near ? Near : 1, .16f).Ease(near ? Ease.OutBack : Ease.OutCubic).Unscaled().Id((this, nameof(Come)));
    }

    void DrawFace(SKCanvas c, SKRect box)
    {
        var tone = Tone.Rarity((int)_frame);
        c.Block(box, tone, Corner, Lip, 6);
        var inner = new SKRect(14, 14, box.Right - 14, box.Bottom - 30);
        using (var cream = Paints.Vertical(inner.Top, inner.Bottom, SKColors.White, Palette.Cream, Blush)) c.DrawRoundRect(inner, 32, 32, cream);
        var window = Window;
        c.Save();
        c.ClipRound(window, 26);
        using (var deep = Paints.Radial(new(window.MidX, window.MidY), window.Width * .75f, tone.Light, tone.Body, tone.Deep)) c.DrawRect(window, deep);
        c.Rays(window.MidX, window.MidY, window.Width, SKColors.White.Fade(.22f), 12);
        c.Restore();
        // Stroked after Restore, because the clip would cut away the outer half of the line.
        using (var edge = Paints.Stroke(Palette.Plum, 5)) c.DrawRoundRect(window, 26, 26, edge);
    }
}
