/*
 * Draws a gear of one rarity in two steps: a weighted pick chooses a merge line among the
 * candidates, then the first candidate of that line is returned. The pool is read and not changed,
 * so a pick uses nothing up.
 */
namespace Game.Combat;

/// <summary>Favours the gears that suit those the player has.</summary>
public static class GearPoolExtensions
{
    const float EvenWeight = 1000;

    /// <param name="ownedGroups">The merge line of every gear that the player has; equal ones repeat.</param>
    public static GearData? GetRandomGearDataWithWeight(this RarityPool<GearData> pool, Rarity rarity, RarityPool<GearData>.EntityValidate? entityValidate, IReadOnlyCollection<int> ownedGroups, LevelData? level)
    {
        var candidates = pool.GetAll(rarity, entityValidate);
        if (candidates.Count == 0) return null;
        var weights = candidates.ConvertAll(static gear => new GroupWeight(gear.GroupId));
        foreach (var gear in candidates)
        {
            var owned = ownedGroups.Count(group => group == gear.GroupId);
            if (owned == 0) continue;
            // Copies past the cap add nothing: with 5 owned and a cap of 3, 3 count.
            var counted = Math.Min(owned, gear.MaxWeightCount + (level?.MaxCountMod ?? 0));
            // A partner without a candidate here is skipped. At weight 200 and 3 counted, with no
            // level bonus, its line goes from 1000 to 1600.
            foreach (var partner in gear.WeightData)
                if (weights.Find(entry => entry.Value == partner.Id) is { } raised) raised.Weight += (1 + (level?.GearWeightMod ?? 0)) * partner.Weight * counted;
        }
        var group = Helper.RandomWithWeight(weights);
        return candidates.Find(gear => gear.GroupId == group);
    }

    sealed class GroupWeight(int group) : IHasWeight<int>
    {
        public int Value => group;
        public float Weight { get; set; } = EvenWeight;
    }
}
