/*
 * Computes stacked positions and the total height from the items' heights, leaving the items
 * untouched.
 */
namespace Game.BattlePass;

/// <summary>Places things below each other without moving them yet.</summary>
public static class VerticalLayoutCalculator
{
    public readonly record struct LayoutResult(Vector2[] positions, float totalHeight);

    public static LayoutResult Calculate(IReadOnlyList<UiObject> items, float spacing, float paddingTop, float paddingBottom)
    {
        var positions = new Vector2[items.Count];
        var at = paddingTop;
        for (var i = 0; i < items.Count; i++)
        {
            positions[i] = new(0, -at);
            // Heights 100 and 50, spacing 10, paddings 20 and 30 give y -20 and -130, total 210.
            at += items[i].Height + (i + 1 < items.Count ? spacing : 0);
        }
        return new(positions, at + paddingBottom);
    }
}
