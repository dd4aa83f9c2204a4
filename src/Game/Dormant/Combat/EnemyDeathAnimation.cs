/*
 * Freezes the figure's animator, hides its shadow and then throws, turns and fades it in one
 * sequence. The movement applies to the parent if there is one, else to the object itself, while
 * the fade works on Renderer.
 */
namespace Game.Combat;

/// <summary>Another way to go, for figures of scenes: a high arc with a turn, and gone.</summary>
public sealed class EnemyDeathAnimation : Component
{
    public required SpriteRenderer Renderer { get; init; }

    public void PlayAnimation()
    {
        var target = Object.Parent ?? Object;
        if (Object.GetInChildren<Animator>() is { } animator) animator.Speed = 0;
        if (target.Find("Pfb_Shadow") is { } shadow) shadow.Active = false;
        var (x, y) = (ViewRng.Range(-4, 5), ViewRng.Range(-1, 2));
        // The turn runs beside the jump, while the fade is appended and so waits for both. The
        // sign of x sets the direction of the turn: -240 for a throw to the right or straight up,
        // 240 to the left.
        new Sequence()
            .Append(Tween.Jump(target, target.Position + new Vector2(x, y), 4, 1, .7f))
            .Join(Tween.Value(0, 1, .5f, part => target.Rotation = part * (x >= 0 ? -240 : 240)).Ease(Ease.OutQuad).Delay(.1f))
            .Append(Tween.To(Renderer, static r => r.Opacity, static (r, v) => r.Opacity = v, 0, .7f))
            .Link(target);
    }
}
