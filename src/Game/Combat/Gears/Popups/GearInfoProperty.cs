namespace Game.Combat;

/// <summary>A number with its picture, and what buffs change about it: in green for the better, in red for the worse.</summary>
public sealed class GearInfoProperty : UiObject
{
    readonly Label _mainValueText, _changeValueText;

    public GearInfoProperty(string icon, UiRect place, float size) : base("Value", static (c, box) => c.Well(box, Palette.CreamWell, 22))
    {
        Rect = place;
        _mainValueText = new("0", Style.Number with { Size = size, Color = Palette.Plum }) { Wraps = false };
        _changeValueText = new("", Style.Number with { Size = Math.Max(28, size * .74f), Color = Palette.GreenDeep }) { Wraps = false };
        Add(new Row(7) { Anchor = Anchor.Stretch, Margin = new(12, 0), Align = Anchor.Left, Children = [new Image(icon, size * 1.15f), _mainValueText, _changeValueText] });
    }

    /// <summary>Shown as a percentage.</summary>
    public bool PercentValue { get; init; }
    /// <summary>The smaller, the better.</summary>
    public bool LessIsBetter { get; init; }
    /// <summary>One decimal also above 1.</summary>
    public bool HasDecimal { get; init; }
    public string Unit { get; init; } = "";

    public void SetProperty((float With, float Without) value)
    {
        var percent = PercentValue ? Globals.Numbers.PercentSymbol : "";
        _mainValueText.Text = Format(value.With, false) + percent + Unit;
        var change = Format(value.With - value.Without, true);
        var isBetter = LessIsBetter ? value.With < value.Without : value.With > value.Without;
        _changeValueText.Color = isBetter ? Palette.GreenDeep : Palette.CoralDeep;
        // What rounds to nothing isn't worth a word.
        _changeValueText.Text = change.Any(static letter => letter is >= '1' and <= '9') ? change + percent : "";
    }

    public void SetNull()
    {
        _mainValueText.Text = "0";
        _changeValueText.Text = "";
    }

    string Format(float value, bool hasPrefix) => HasDecimal ? Globals.FormatStatValue1(value, PercentValue, hasPrefix) : Globals.FormatStatValue(value, PercentValue, hasPrefix);
}
