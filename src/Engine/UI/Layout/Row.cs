namespace Toybox;

/// <summary>Children beside each other, centred on the row unless told otherwise.</summary>
public class Row : Line
{
    public Row(float spacing = 0) : this("Row", spacing) { }
    public Row(string name, float spacing = 0) : base(name, spacing, down: false) => Align = Anchor.Center;
}
