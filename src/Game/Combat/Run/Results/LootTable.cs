namespace Game.Combat;

/// <summary>What a run has brought so far.</summary>
public sealed class LootTable : BagPatches
{
    public LootTable(RewardPack loot) : base(nameof(LootTable))
    {
        // The rarest come first, so the others are those that don't fit.
        var shown = loot.Rewards.Where(static reward => reward.IsVisualAvailable(out _)).Take(Places).ToArray();
        for (var i = 0; i < shown.Length; i++)
        {
            var tile = CurrencyView.Build(Tile);
            tile.Require<CurrencyView>().UpdateInfo(shown[i].Id, shown[i].Value);
            if (shown[i].Value == 1) tile.Caption.Active = false;
            tile.Rect = new(XOf(i) - Tile / 2, 0, Tile, Tile);
            Add(tile);
        }
    }
}
