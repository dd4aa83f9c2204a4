namespace Game;

/// <summary>How Parcel comes and goes, in seconds.</summary>
public sealed class PigAnimationConfig
{
    /// <summary>World units, sideways, on the way out.</summary>
    public float offsetX = -3;
    public float slideInDuration = 1, fadeInDuration = 1, slideOutDuration = 1, fadeOutDuration = 1;
}
