namespace Game;

/// <summary>Prizes in centred rows. Of three, the rarest stands in the middle and is larger; of many, the window shows a part.</summary>
sealed class RewardPrizes : ScrollArea
{
    const float Width3 = 212, LargeWidth = 256, Spacing = 26;
    // Room for shadows and marks that reach out of the tiles: the window cuts off what is outside.
    const float Rim = 30;

    readonly Column _rows = new("Rows", Spacing) { Padding = Rim };

    public RewardPrizes() : base("Prizes")
    {
        Anchor = Anchor.StretchTop;
        Add(_rows);
    }

    /// <returns>A slot for each rarity, in the same order.</returns>
    public IReadOnlyList<UiObject> Fill(IReadOnlyList<Rarity> rarities)
    {
        foreach (var row in _rows.Children.ToArray()) row.Destroy();
        var (columns, size) = rarities.Count switch { <= 3 => (3, Width3), 5 or 6 => (3, 190f), _ => (4, 166f) };
        var best = rarities.Count is 1 or 3 ? rarities.Index().MaxBy(entry => entry.Item).Index : -1;
        var slots = rarities.Select((_, i) => ResourceView.Build(i == best ? LargeWidth : size)).ToList();
        if (best >= 0)
        {
            slots[best].Look = static (c, box) =>
            {
                using var shine = Paints.Blurred(Palette.Gold, 24);
                c.DrawRoundRect(box.Grow(10), .25f * box.Width, .25f * box.Width, shine);
            };
            slots[best].Overhang = 90;
        }
        var shown = slots.ToList();
        if (rarities.Count == 3) (shown[1], shown[best]) = (shown[best], shown[1]);
        foreach (var line in shown.Chunk(columns)) _rows.Add(new Row(spacing: Spacing) { Children = line });
        return slots;
    }

    /// <summary>As high as its prizes; beyond the limit it scrolls.</summary>
    public void Fit(float mostHeight)
    {
        Height = Math.Min(_rows.PreferredSize.Y, mostHeight);
        Clips = Room > 0;
    }
}
