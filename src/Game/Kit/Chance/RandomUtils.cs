namespace _KIT.Utils;

/// <summary>A random source of its own, for what must not disturb the game's.</summary>
public static class RandomUtils
{
    static readonly Lazy<Random> Source = new(() => new Random());

    /// <summary>0 to 0.999.</summary>
    public static float Value => Range(0f, 1f);

    public static int Range(int a, int b) => Source.Value.Next(a, b);

    /// <summary>In steps of a thousandth; b is never reached.</summary>
    public static float Range(float a, float b) => Range((int)(a * 1000), (int)(b * 1000)) / 1000f;
}
