namespace Game.Combat;

/// <summary>One line of the settings: what it is about, and what sets it.</summary>
sealed class SettingRow : UiObject
{
    const float IconSize = 64;

    /// <param name="note">What there is to know about it, in small letters.</param>
    public SettingRow(string icon, string text, UiObject control, string note = "") : base(text, Style.Well)
    {
        (Anchor, Height) = (Anchor.StretchTop, note == "" ? 104 : 132);
        (control.Anchor, control.X) = (Anchor.Right, -24);
        Add(new Image(icon, IconSize) { Anchor = Anchor.Left, X = 26 });
        Add(new Label(text, Style.Heading with { Size = 42, Align = SKTextAlign.Left }) { Anchor = Anchor.Stretch, Margin = new(116, 0, control.Width + 48, note == "" ? 6 : 48) });
        if (note != "") Add(new Label(note, Style.Small with { Align = SKTextAlign.Left }) { Anchor = Anchor.StretchBottom, Height = 48, Y = 14, Margin = new(116, 0, control.Width + 48, 0) });
        Add(control);
    }
}
