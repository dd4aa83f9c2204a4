/*
 * Turns the plain part of a tween's time into the part of its way. One formula of a family is
 * written out, and Mirror and Both fold the others from it by calling At again. The expo and
 * elastic formulas miss an end by a hair, hence their guards; back and elastic eases leave the
 * range 0 to 1.
 */
namespace Toybox;

public static class Easing
{
    const float Overshoot = 1.70158f;

    /// <param name="t">0 to 1.</param>
    public static float At(this Ease ease, float t) => ease switch
    {
        Ease.Default or Ease.OutQuad => t * (2 - t),
        Ease.Linear => t,
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.OutSine => MathF.Sin(t * MathF.PI / 2),
        Ease.InOutSine => .5f - MathF.Cos(t * MathF.PI) / 2,
        Ease.InQuad => t * t,
        Ease.InOutQuad => Both(Ease.InQuad, t),
        Ease.InCubic => t * t * t,
        Ease.OutCubic => Mirror(Ease.InCubic, t),
        Ease.InOutCubic => Both(Ease.InCubic, t),
        Ease.InQuart => t * t * t * t,
        Ease.OutQuart => Mirror(Ease.InQuart, t),
        Ease.InOutQuart => Both(Ease.InQuart, t),
        Ease.InExpo => t <= 0 ? 0 : t >= 1 ? 1 : MathF.Pow(2, 10 * t - 10),
        Ease.OutExpo => Mirror(Ease.InExpo, t),
        Ease.InOutExpo => Both(Ease.InExpo, t),
        Ease.InBack => t * t * ((Overshoot + 1) * t - Overshoot),
        Ease.OutBack => Mirror(Ease.InBack, t),
        Ease.InOutBack => Both(Ease.InBack, t),
        Ease.InElastic => Mirror(Ease.OutElastic, t),
        Ease.OutElastic => t <= 0 ? 0 : t >= 1 ? 1 : MathF.Pow(2, -10 * t) * MathF.Sin((t * 10 - .75f) * MathF.Tau / 3) + 1,
        Ease.InBounce => Mirror(Ease.OutBounce, t),
        Ease.OutBounce => Bounce(t),
        Ease.InOutBounce => Both(Ease.InBounce, t),
        _ => t,
    };

    /// <summary>
    /// Played backwards and upside down: OutCubic at .5 is 1 - .5 * .5 * .5 = .875.
    /// </summary>
    static float Mirror(Ease ease, float t) => 1 - ease.At(1 - t);
    /// <summary>
    /// Half-size ease, then its mirror: InOutQuad gives .125 at .25 and .875 at .75.
    /// </summary>
    static float Both(Ease ease, float t) => t < .5f ? ease.At(2 * t) / 2 : 1 - ease.At(2 - 2 * t) / 2;

    static float Bounce(float t)
    {
        // Neighbouring parabolas meet at 1: at t = 1 / 2.75 the first gives 7.5625 / 7.5625. Each
        // later one is lifted more and so dips less.
        const float steep = 7.5625f, part = 2.75f;
        if (t < 1 / part) return steep * t * t;
        if (t < 2 / part) { t -= 1.5f / part; return steep * t * t + .75f; }
        if (t < 2.5f / part) { t -= 2.25f / part; return steep * t * t + .9375f; }
        t -= 2.625f / part;
        return steep * t * t + .984375f;
    }
}
