using Game.Data;

namespace Mislaid.Tables.Combat;

/// <summary>The small tables that hold for every run: elements, and the prices of cells, rerolls and the bin.</summary>
internal static class Rules
{
    const float Beats = 0.25f;
    const float Yields = -0.15f;

    public static void AddTo(ContentFiles files)
    {
        // The rows are read by position: Physical, Fire, Plant, Electric, Ice.
        files.Table("ElementalMod", new ExcelElementalData[]
        {
            new() { Type = "Physical" },
            new() { Type = "Fire", Plant = Beats, Ice = Yields },
            new() { Type = "Plant", Electric = Beats, Fire = Yields },
            new() { Type = "Electric", Ice = Beats, Plant = Yields },
            new() { Type = "Ice", Fire = Beats, Electric = Yields },
        });

        // The n-th row is the price of the bag's n-th cell; a bag starts with 12.
        files.Table("SlotPrice", Enumerable.Range(1, 36).Select(slot => new ExcelSlotPriceData { Slot = slot, Price = 8 + 3 * Math.Max(0, slot - 13) }));
        files.Table("RerollPrice", new[] { new ExcelRerollPriceData { data = ["Price", .. Enumerable.Range(4, 17).Select(step => $"{2 * step}")] } });
        files.Table("CombatRecycleValue", new[] { 20, 28, 36, 44, 52, 60, 70, 80 }.Select((value, index) => new ExcelCombatRecycleValueData { Level = index + 1, Value = value }));
    }
}
