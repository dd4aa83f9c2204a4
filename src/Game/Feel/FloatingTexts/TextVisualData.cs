namespace Game;

/// <summary>The look of one kind of number.</summary>
public sealed class TextVisualData
{
    public SKColor Color { get; set; } = SKColors.White;
    public int FontSize { get; set; } = 36;
    public FontStyles FontStyles { get; set; }
    /// <summary>Stretches the time until it fades.</summary>
    public float DurationScale { get; set; } = 1;
}
