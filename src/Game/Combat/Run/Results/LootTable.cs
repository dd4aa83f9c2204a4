namespace Game.Combat;

/// <summary>What a run has brought so far, as patches on the Bag's upper edge.</summary>
public sealed class LootTable : UiObject
{
    const int Most = 6;
    const float Tile = 134, Between = 150;

    public LootTable(RewardPack loot) : base(nameof(LootTable))
    {
        // The rarest come first, so the others are those that don't fit.
        var shown = loot.Rewards.Where(static reward => reward.IsVisualAvailable(out _)).Take(Most).ToArray();
        Size = new(Math.Max(0, (shown.Length - 1) * Between + Tile), Tile);
        for (var i = 0; i < shown.Length; i++)
        {
            var tile = CurrencyView.Build(Tile);
            tile.Require<CurrencyView>().UpdateInfo(shown[i].Id, shown[i].Value);
            if (shown[i].Value == 1) tile.Caption.Active = false;
            tile.Rect = new(i * Between, 0, Tile, Tile);
            Add(tile);
        }
    }
}
