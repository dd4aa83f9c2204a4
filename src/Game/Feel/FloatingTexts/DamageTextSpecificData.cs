/*
 * Holds a size factor and a style for critical hits, for effective ones, and for both at once.
 */
namespace Game;

/// <summary>How special hits change a damage number.</summary>
public sealed class DamageTextSpecificData
{
    public float CriticalFontsizeScale { get; set; } = 1.2f;
    public FontStyles CriticalFontStyles { get; set; } = FontStyles.Bold;
    public float EffectiveFontSizeScale { get; set; } = 1.2f;
    public FontStyles EffectiveFontStyles { get; set; } = FontStyles.Italic;
    /// <summary>
    /// A value of its own, not the product of the two above, which would be 1.44.
    /// </summary>
    public float EffectiveAndCriticalFontSizeScale { get; set; } = 2;
    public FontStyles EffectiveAndCriticalFontStyles { get; set; } = FontStyles.Bold | FontStyles.Italic;
}
