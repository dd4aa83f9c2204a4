/*
 * Sends four coins one after another from a fixed point to the target, each on an arc of its own,
 * and destroys each when its tween ends.
 */
namespace Game.Combat;

/// <summary>The price of a cell, on its way from the purse.</summary>
static class PaidCoins
{
    const int Count = 4;
    const float Size = .5f, Height = 1.2f, Interval = .035f;

    static readonly Vector2 Purse = RunLayout.At(890, 67);

    public static void Fly(Scene scene, Vector2 to, float duration)
    {
        for (var i = 0; i < Count; i++)
        {
            var coin = new SceneObject("PaidCoin") { Position = Purse, Components = [new SpriteRenderer("coin") { Height = Size, SortingLayer = "Effects" }] };
            scene.Add(coin);
            // For four coins this gives -.75, -.25, .25 and .75. The sine below is zero at both
            // ends, so they spread midway and meet again.
            var side = (i - (Count - 1) / 2f) * .5f;
            Tween.To(coin, static _ => 0, (it, part) => it.Position = Helper.Parabola(Purse, to, Height, part) + new Vector2(side * MathF.Sin(part * MathF.PI), 0), 1, duration)
                .Ease(Ease.InOutQuad).Delay(i * Interval).OnEnd(coin.Destroy);
        }
    }
}
