namespace Game;

/// <summary>A data asset with a list of colours.</summary>
public sealed class ColorProfile
{
    public SKColor[] _colors = [SKColors.White];

    /// <summary>Beyond the ends, the nearest one.</summary>
    public SKColor GetColor(int index) => _colors[Math.Clamp(index, 0, _colors.Length - 1)];
}
