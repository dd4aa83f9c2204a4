namespace _KIT.Utils;

/// <summary>Chance in steps of a thousandth, for what must not disturb the rules.</summary>
public static class RandomUtils
{
    /// <summary>0 to 0.999.</summary>
    public static float Value => Range(0f, 1f);

    public static int Range(int a, int b) => ViewRng.Range(a, b);

    /// <summary>b is never reached.</summary>
    public static float Range(float a, float b) => Range((int)(a * 1000), (int)(b * 1000)) / 1000f;
}
