namespace Mislaid.Tables.Combat;

/// <summary>The small tables that hold for every run: elements, prices of the bag, odds of the chests.</summary>
internal static class Rules
{
    private const double Beats = 0.25;
    private const double Yields = -0.15;

    public static void AddTo(ContentFiles files)
    {
        // The rows are read by position: Physical, Fire, Plant, Electric, Ice.
        files.Table("ElementalMod", new[]
        {
            new { Type = "Physical", Physical = 0.0, Fire = 0.0, Plant = 0.0, Electric = 0.0, Ice = 0.0 },
            new { Type = "Fire", Physical = 0.0, Fire = 0.0, Plant = Beats, Electric = 0.0, Ice = Yields },
            new { Type = "Plant", Physical = 0.0, Fire = Yields, Plant = 0.0, Electric = Beats, Ice = 0.0 },
            new { Type = "Electric", Physical = 0.0, Fire = 0.0, Plant = Yields, Electric = 0.0, Ice = Beats },
            new { Type = "Ice", Physical = 0.0, Fire = Beats, Plant = 0.0, Electric = Yields, Ice = 0.0 },
        });

        // The n-th row is the price of the bag's n-th cell; a bag starts with 12.
        files.Table("SlotPrice", Enumerable.Range(1, 36).Select(slot => new { Slot = slot, Price = 8 + 3 * Math.Max(0, slot - 13) }));
        files.Table("RerollPrice", new[] { new { data = new[] { "Price" }.Concat(Enumerable.Range(4, 17).Select(step => $"{2 * step}")) } });
        files.Table("CombatRecycleValue", new[] { 20, 28, 36, 44, 52, 60, 70, 80 }.Select((value, index) => new { Level = index + 1, Value = value }));
    }
}
