/*
 * Lays children out along one axis, with the direction chosen at construction, so that rows and
 * columns share the same arithmetic. Along, Across and Turned translate between that axis and x
 * and y, and the rest is written in their terms. Measure adds up what the children need; Arrange
 * shares out the size actually there, first finding the free room and then placing child after
 * child. Both skip children that IsPlaced refuses.
 */
using System.Numerics;

namespace Toybox;

/// <summary>
/// Children one after the other. One whose anchor stretches across the line fills it; those whose anchor stretches along
/// the line share the room that is left.
/// </summary>
public abstract class Line : LayoutGroup
{
    const float LeastSqueeze = .4f;

    readonly bool _down;
    float _spacing;

    private protected Line(string name, float spacing, bool down) : base(name) => (_spacing, _down) = (spacing, down);

    public float Spacing { get => _spacing; set { if (_spacing != value) { _spacing = value; OnChildTouched(); } } }

    protected override Vector2 Measure(float width)
    {
        float length = 0, across = 0;
        var count = 0;
        for (var i = 0; i < Children.Count; i++)
        {
            if (!IsPlaced(Children[i])) continue;
            // Stretching children count with their own size here, whereas Arrange gives them only
            // a share of what is left.
            var size = ChildSize((UiObject)Children[i], width - Padding.Width);
            length += Along(size);
            across = Math.Max(across, Across(size));
            count++;
        }
        length += Math.Max(0, count - 1) * _spacing;
        return Turned(length, across) + new Vector2(Padding.Width, Padding.Height);
    }

    protected override void Arrange()
    {
        var inner = Size - new Vector2(Padding.Width, Padding.Height);
        float length = 0;
        int count = 0, stretched = 0;
        for (var i = 0; i < Children.Count; i++)
        {
            if (!IsPlaced(Children[i])) continue;
            var child = (UiObject)Children[i];
            count++;
            if (FillsAlong(child)) stretched++;
            else length += Along(ChildSize(child, inner.X));
        }
        // Negative when the children need more than there is.
        var free = Along(inner) - length - Math.Max(0, count - 1) * _spacing;
        var squeeze = 1f;
        // An overrun of up to one unit is let pass, and columns are never squeezed.
        if (!_down && free < -1)
        {
            // Too long a row makes its words smaller.
            var words = Children.Where(child => IsPlaced(child) && IsSqueezable((UiObject)child)).Sum(child => ChildSize((UiObject)child, inner.X).X);
            // With 100 of words and free = -30 this gives .7, and free returns to 0. With free =
            // -80 the limit of .4 holds and free stays at -20, so the row still runs over.
            if (words > 0) squeeze = Math.Max(LeastSqueeze, 1 + free / words);
            free += words * (1 - squeeze);
        }
        // Without the limit at zero, an overfull line would give stretching children a negative
        // size.
        var share = stretched > 0 ? Math.Max(0, free / stretched) : 0;
        // Alignments are fractions from the lower left; the line runs down from the upper left.
        var (alignAlong, alignAcross) = _down ? (1 - Align.Y, Align.X) : (Align.X, 1 - Align.Y);
        // Stretching children use up the room, so the line starts at its edge. Otherwise even a
        // negative rest is aligned: -20, centred, starts at -10.
        var at = stretched > 0 ? 0 : free * alignAlong;
        for (var i = 0; i < Children.Count; i++)
        {
            if (!IsPlaced(Children[i])) continue;
            var child = (UiObject)Children[i];
            var own = ChildSize(child, inner.X);
            // Must match the sum above, which took the same labels' widths; otherwise the freed
            // room would be wrong.
            if (IsSqueezable(child)) own.X *= squeeze;
            bool along = FillsAlong(child), across = FillsAcross(child);
            var size = Turned(along ? share : Along(own), across ? Across(inner) : Across(own));
            // What follows its content keeps the size it was measured with: a text may have been broken to fit.
            var given = new Vector2(FillsWidth(child) || child.FitsWidth ? size.X : float.NaN, FillsHeight(child) || child.FitsHeight ? size.Y : float.NaN);
            var corner = new Vector2(Padding.Left, Padding.Top) + Turned(at, (Across(inner) - Across(size)) * alignAcross);
            Place(child, corner, size, given);
            at += Along(size) + _spacing;
        }
    }

    static bool IsSqueezable(UiObject child) => child is Label { FitsWidth: true };

    /// <summary>
    /// A column passes its width on, so that a child can measure its height for it. A row asks
    /// without a limit and deals with the overrun in Arrange.
    /// </summary>
    Vector2 ChildSize(UiObject child, float width) => child.OwnSize(_down ? width : float.PositiveInfinity);

    static bool FillsWidth(UiObject child) => child.Anchor.FillsWidth;
    static bool FillsHeight(UiObject child) => child.Anchor.FillsHeight;
    bool FillsAlong(UiObject child) => _down ? FillsHeight(child) : FillsWidth(child);
    bool FillsAcross(UiObject child) => _down ? FillsWidth(child) : FillsHeight(child);
    float Along(Vector2 v) => _down ? v.Y : v.X;
    float Across(Vector2 v) => _down ? v.X : v.Y;
    /// <summary>
    /// The way back from Along and Across: in a column, (along 50, across 20) becomes x = 20, y =
    /// 50.
    /// </summary>
    Vector2 Turned(float along, float across) => _down ? new(across, along) : new(along, across);
}
