/*
 * Sends three stars round a flat ellipse about the object that carries this component. OnCreate
 * hangs them onto it, and OnUpdate places them anew from unscaled time, so they need no state of
 * their own.
 */
namespace Game.Combat;

/// <summary>What somebody sees who was hit on the head. Those in front are larger.</summary>
sealed class CirclingStars : Component
{
    const int Count = 3;
    const float Round = 2.2f;

    readonly (SceneObject Star, SpriteRenderer Picture)[] _stars = [.. Enumerable.Range(0, Count).Select(static _ =>
    {
        var picture = new SpriteRenderer("star");
        return (new SceneObject("Star") { picture }, picture);
    })];

    protected override void OnCreate()
    {
        foreach (var (star, _) in _stars) Object.Add(star);
    }

    protected override void OnUpdate()
    {
        for (var i = 0; i < Count; i++)
        {
            var (star, picture) = _stars[i];
            // Each star is a third of a turn from the next. At a sine of 1 it is at the back, .6
            // high and at order -1; at -1 it is in front and .88 high.
            var (sin, cos) = MathF.SinCos((float)(Time.UnscaledNow / Round % 1 + (float)i / Count) * MathF.Tau);
            star.Position = new(1.55f * cos, .26f * sin);
            (picture.Height, picture.Order) = (.74f - .14f * sin, sin > 0 ? -1 : FigureParts.Front);
        }
    }
}
