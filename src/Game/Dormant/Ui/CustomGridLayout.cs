namespace Game;

/// <summary>A grid with a fixed number of columns, centred, that a screen can have laid out at once.</summary>
public sealed class CustomGridLayout(int columns, Vector2 cell, Vector2 spacing = default) : Grid("Grid", columns, cell, spacing)
{
    public void RefreshLayout()
    {
        MarkForLayout();
        LayoutNow();
    }
}
