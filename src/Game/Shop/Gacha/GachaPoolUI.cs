/*
 * Lists what a chest can give, grouped by rarity and tier, with the share of each group and entry.
 * Show pushes the screen and hands the chest to UpdateInfo, which fills the column that Build
 * placed in the scroll area. The shares come from GachaData.Chances, which is worked out at first
 * use and then kept.
 */
namespace Game.Shop;

/// <summary>The chances of a chest, from the rarest kind down: those that are drawn, with all promises kept.</summary>
public sealed class GachaPoolUI : Component
{
    const float Tile = 150;
    const int Columns = 4;

    readonly Column _groups = new("Groups", 24) { Padding = new(0, 10, 0, 30) };

    public static GameScreen Build()
    {
        // The same instance is the popup's component and owns the column on the card, so what
        // UpdateInfo adds shows up there.
        var pool = new GachaPoolUI();
        var card = new PopupCard("SHOP/Chances", close: static () => UINagivator.Instance?.PopModal());
        card.Add(new ScrollArea("Window") { Size = new(768, 1100), Children = [pool._groups] });
        return new Popup(nameof(UINameType.Modal_Infopage_GachaRate), card) { ClosesOutside = true, Components = [pool] };
    }

    public static void Show(GachaData chest) => UINagivator.Instance?.Push<GachaPoolUI>(UINameType.Modal_Infopage_GachaRate, 0, pool => pool.UpdateInfo(chest));

    /// <summary>
    /// Only adds to the column and doesn't empty it, so it expects an instance that hasn't been
    /// filled.
    /// </summary>
    public void UpdateInfo(GachaData chest)
    {
        _groups.Add(new Label(IsChosen(chest) ? "SHOP/Chances_First" : "SHOP/Chances_Text", Style.Quiet with { Size = 34 }) { Width = 740 });
        // KeyOf and Entry read the first reward, so entries without one have to be left out here.
        foreach (var group in chest.CommonPool.Where(static item => item.RewardPack.Rewards.Count > 0).GroupBy(KeyOf).OrderByDescending(static group => group.Key))
        {
            // Undoes KeyOf: 301 gives rarity 3, and the rest of 1 puts an S behind its name.
            var rarity = group.Key / 100;
            // Chances is keyed by the entries themselves, so it must be asked with objects from
            // this chest's own pool.
            var share = group.Sum(item => chest.Chances[item]);
            _groups.Add(new UiObject("Head", (c, box) => c.Block(box, Tone.Rarity(rarity), 28, 8, shadow: false))
            {
                Size = new(760, 72),
                Children =
                [
                    new Label(Texts.Get($"EQMGENERIC/Rarity_{(Rarity)rarity}") + (group.Key % 100 > 0 ? " S" : ""), Style.Caption with { Size = 40, Align = SKTextAlign.Left }) { Anchor = Anchor.Left, X = 28, Width = 400, Y = 4 },
                    new Label(Percent(share), Style.Caption with { Size = 38, Align = SKTextAlign.Right }) { Anchor = Anchor.Right, X = -28, Width = 240, Y = 4 },
                ],
            });
            // A cell is 46 higher than its tile, which leaves room for the label of 42 below it.
            var grid = new Grid(Columns, new(Tile, Tile + 46), new Vector2(24, 14)) { Width = 760 };
            foreach (var item in group) grid.Add(Entry(item, chest.Chances[item]));
            _groups.Add(grid);
        }
    }

    /// <summary>
    /// Rarity counts in hundreds and the tier of equipment below that: rarity 3 with tier 1 is 301,
    /// after 400 and before 300. This holds as long as tiers stay under 100. A find without a
    /// visual gets 0.
    /// </summary>
    static int KeyOf(ItemData item) => Database.GetResource<ResourceEntityHasVisual>(item.RewardPack.Rewards[0].Id) is { } find ? (int)find.Rarity * 100 + (find is EquipmentData data ? data.Tier : 0) : 0;

    static UiObject Entry(ItemData item, double chance)
    {
        var reward = item.RewardPack.Rewards[0];
        var find = Database.GetResource<ResourceEntityHasVisual>(reward.Id);
        var tile = new ItemTile(find?.IconName, (int)(find?.Rarity ?? 0), reward.Value > 1 ? LargeNumberFormatterFloat.Format(reward.Value) : "") { Anchor = Anchor.Top, Size = new(Tile) };
        // An unknown find still gets a tile with its chance, but no icon and nothing to open.
        if (find is not null) tile.OnClick = () => ItemInfoPopupHolder.Show(find, reward.Value, tile);
        return new("Entry")
        {
            Children =
            [
                tile,
                new Label(Percent(chance), Style.Small with { Size = 30 }) { Anchor = Anchor.StretchBottom, Height = 42, Wraps = false },
            ],
        };
    }

    /// <summary>
    /// The format multiplies by 100 itself: .0125 becomes 1.25%. Each figure is rounded alone, so
    /// the entries may differ a little from the sum in their head.
    /// </summary>
    static string Percent(double share) => share.ToString("0.00%", Globals.Numbers);

    /// <summary>The next draw is no matter of luck.</summary>
    static bool IsChosen(GachaData chest) => chest.ChestId == GlobalConfigs.GachaFixId && chest.GetDrawCount() < GlobalConfigs.GachaFix.Length;
}
