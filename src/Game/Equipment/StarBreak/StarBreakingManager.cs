/*
 * Computes a whole opening in advance, without granting or showing anything. Preroll starts from
 * the pack's base cards and lets RollBreakResult choose an outcome for each roll, with RollSize
 * picking how large a growth is. The result records the count after each roll, so the screen can
 * replay it.
 */
namespace Game;

/// <summary>Draws what a parcel becomes while it is opened.</summary>
public static class StarBreakingManager
{
    public static StarBreakResult? Preroll(int packId, int rollCount, IReadOnlyDictionary<int, StarBreakPackData> packs) =>
        packs.TryGetValue(packId, out var pack) ? Preroll(pack, rollCount, packs, 1) : null;

    /// <param name="multiple">By how much all cards are multiplied.</param>
    public static StarBreakResult Preroll(StarBreakPackData pack, int rollCount, IReadOnlyDictionary<int, StarBreakPackData> packs, float multiple)
    {
        // Whoever opens very many at once still gets the most that can be owned.
        static int Cap(double cards) => (int)Math.Min(cards, int.MaxValue);
        // Rounds to the nearest whole card, with halves going to the even one, and stops at the
        // largest int.
        int Scale(int cards) => Cap(Math.Round((double)cards * multiple));
        var result = new StarBreakResult();
        var value = Scale(pack.BaseCard);
        result.Ids.Add(pack.Id);
        result.Values.Add(value);
        for (var roll = 0; roll < rollCount; roll++)
        {
            var outcome = RollBreakResult(pack);
            if (outcome == BreakResultType.TierUpgrade && packs.TryGetValue(pack.NextTierID, out var next))
            {
                // What has grown before counts by the new tier's sizes.
                pack = next;
                result.Ids.Add(pack.Id);
                // Rebuilt from scratch, not added to: base 10 with a size worth 5 is 15, but if
                // the new tier has base 20 and that size is worth 10, it becomes 30. Each higher
                // tier therefore needs an entry for every size index drawn so far.
                value = Cap(Scale(pack.BaseCard) + result.SizeResult.Sum(size => (double)Scale(pack.Sizes[size].Value)));
            }
            else if (outcome == BreakResultType.TierUpgrade)
            {
                outcome = BreakResultType.TierUpgradeDouble;
                value = Cap(2d * value);
            }
            else if (outcome == BreakResultType.SizeUpgrade && RollSize(pack) is >= 0 and var size)
            {
                // Keeps the index, not the cards, so that a later rise can value it anew.
                result.SizeResult.Add(size);
                value = Cap((double)value + Scale(pack.Sizes[size].Value));
            }
            result.Values.Add(value);
            result.BreakResults.Add(outcome);
        }
        return result;
    }

    public static BreakResultType RollBreakResult(StarBreakPackData pack)
    {
        // With weights 10 for tier, 60 for size and 30 for fail, draws 0 to 9 rise, 10 to 69 grow
        // and the rest fail.
        var r = Rng.Range(0, pack.FailWeight + pack.SizeUpgradeWeight + pack.TierUpgradeWeight);
        return r < pack.TierUpgradeWeight ? BreakResultType.TierUpgrade : r < pack.TierUpgradeWeight + pack.SizeUpgradeWeight ? BreakResultType.SizeUpgrade : BreakResultType.Fail;
    }

    /// <summary>-1 when no size has a weight.</summary>
    public static int RollSize(StarBreakPackData pack)
    {
        var r = Rng.Range(0, pack.Sizes.Sum(static size => size.Weight));
        for (var i = 0; i < pack.Sizes.Count; i++)
        {
            if (r < pack.Sizes[i].Weight) return i;
            // For weights 5, 0, 3 a draw of 6 becomes 1 after the first, passes the second and
            // lands on index 2.
            r -= pack.Sizes[i].Weight;
        }
        return pack.Sizes.FindLastIndex(static size => size.Weight > 0);
    }
}
