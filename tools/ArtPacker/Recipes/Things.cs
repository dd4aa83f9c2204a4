/*
 * Lists recipes for the coins, the single socks and the film things; both spreads build a recipe's
 * name from a prefix and a list entry, so renaming an entry renames its product: "hearts" becomes
 * "film-hearts", drawn from "two-hearts".
 */
using static Mislaid.ArtPacker.Layer;

namespace Mislaid.ArtPacker;

/// <summary>Composed things that belong to no other family.</summary>
static class Things
{
    public static readonly Recipe[] Recipes =
    [
        new("coins", "interface", [At("coin", 10, 23, .62f), At("coin", 23, 22, .66f), At("coin", 16.5f, 12, .72f)], Sizes.Icon),
        .. new[] { "sock", "sock-mile", "sock-gold", "sock-teal", "sock-wool" }.Select(sock => new Recipe("washing-" + sock, "title", [At(sock)], Sizes.Scenery)),
        .. new[] { ("sock", "sock"), ("hearts", "two-hearts"), ("broken-heart", "broken-heart"), ("bag", "backpack") }.Select(it => new Recipe("film-" + it.Item1, "film", [At(it.Item2)], Sizes.FilmThing) { Density = Masters.Large }),
    ];
}
