/*
 * Fixes Line's direction to downwards; measuring and placing happen there.
 */
namespace Toybox;

/// <summary>Children below each other.</summary>
public class Column : Line
{
    public Column(float spacing = 0) : this("Column", spacing) { }
    public Column(string name, float spacing = 0) : base(name, spacing, down: true) { }
}
