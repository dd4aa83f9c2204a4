namespace Game;

public static partial class Helper
{
    /// <summary>Something of the interface lies under the pointer.</summary>
    public static bool IsOverUI() => Ui.At(Input.Position) is not null;

    /// <summary>How high a grid gets whose columns fill the window's width.</summary>
    public static float CalculateGridLayoutHeight(Grid source, int itemCount, float minHeight = 0)
    {
        var padding = source.Padding;
        var width = Screen.Width - padding.Width;
        var columns = Math.Max(1, (int)((width + source.Spacing.X) / (source.Cell.X + source.Spacing.X)));
        var rows = (itemCount + columns - 1) / columns;
        return Math.Max(minHeight, rows * (source.Cell.Y + source.Spacing.Y) - source.Spacing.Y + padding.Height);
    }
}
