namespace Game.Title;

/// <summary>The wind over the title's hills. Gusts cross the picture, so that one sock after another feels them.</summary>
static class Breeze
{
    /// <param name="x">World units.</param>
    /// <returns>About -1 to 1; mostly little, now and then a gust.</returns>
    public static float At(float x)
    {
        var t = Time.Now;
        return (float)(Math.Sin(t * 1.7 - x * .55) * (.55 + .45 * Math.Sin(t * .37 - x * .1)) + .2 * Math.Sin(t * 3.3 - x * 1.3));
    }
}
