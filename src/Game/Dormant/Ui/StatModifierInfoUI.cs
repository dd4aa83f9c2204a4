/*
 * Build makes the row's icon and labels and attaches the component that holds them, and UpdateInfo
 * then fills them from a stat. Each of the three may be left out, and UpdateInfo skips what is
 * missing.
 */
namespace Game;

/// <summary>One row of a list of stats: picture, name and number.</summary>
public sealed class StatModifierInfoUI : Component
{
    public Image? icon { get; init; }
    public Label? nameTxt { get; init; }
    public Label? valueTxt { get; init; }

    /// <summary>A row for cream grounds, as wide as its parent.</summary>
    public static UiObject Build()
    {
        var row = new StatModifierInfoUI
        {
            icon = new(size: 52) { Anchor = Anchor.Left, X = 14 },
            nameTxt = new("", Style.Body with { Align = SKTextAlign.Left }) { Anchor = Anchor.Stretch, Margin = new(84, 0, 190, 0) },
            valueTxt = new("", Style.Heading with { Size = 42, Align = SKTextAlign.Right }) { Anchor = Anchor.StretchRight, Width = 170, X = -22 },
        };
        // The same three elements are the row's children and the component's properties, so
        // UpdateInfo changes what is drawn.
        return new UiObject("Stat", Style.Well) { Anchor = Anchor.StretchTop, Height = 72, Components = [row], Children = [row.icon, row.nameTxt, row.valueTxt] };
    }

    public void UpdateInfo(StatModifierData data)
    {
        // Filling a row also wakes it if it was inactive.
        Object.Active = true;
        if (icon is not null) icon.Key = data.Stat.Icon;
        if (nameTxt is not null) nameTxt.Text = data.Stat.NameLocalized;
        // The invariant culture keeps the number's format the same in every language.
        if (valueTxt is not null) valueTxt.Text = data.Value.ToString(CultureInfo.InvariantCulture);
    }
}
