using SkiaSharp;

namespace Toybox;

/// <summary>
/// The shadow at somebody's feet. It lies below everything else of its sorting layer, also when it stands in a
/// creature's <see cref="DrawGroup"/>, so that no shadow falls on a neighbour.
/// </summary>
public sealed class GroundShadow : SpriteRenderer
{
    const int BelowAll = -100_000;

    /// <param name="width">World units of the creature, not of the shadow.</param>
    public GroundShadow(float width, float strength = .34f)
    {
        Sprite = SoftSprites.Shadow;
        Size = new(width, 0);
        Order = BelowAll;
        Color = SKColors.White.Fade(strength);
    }

    private protected override bool LeavesGroups => true;
}
