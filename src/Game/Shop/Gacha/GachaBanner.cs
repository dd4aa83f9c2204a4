namespace Game.Shop;

/// <summary>The picture of a chest that holds one part of the uniform only: its best finds look out of the box.</summary>
static class GachaBanner
{
    const string Family = "Banner_";
    const float Size = 120;

    public static void Register() => Templates.RegisterFamily(Family, static key => Build(Database.GachaDatas.First(chest => chest.Banner == key)));

    static UiObject Build(GachaData chest)
    {
        var finds = chest.CommonPool.Select(static item => Database.GetResource<EquipmentData>(item.RewardPack.Rewards[0].Id)).OfType<EquipmentData>().Order(new EquipmentDataRarityCompare()).DistinctBy(static data => data.GroupId).Take(3).ToList();
        var banner = new UiObject(chest.Banner);
        // The best in the middle, before the others.
        foreach (var (i, data) in finds.Index().Reverse()) banner.Add(new Image(data.IconName, Size) { IsLifted = true, Position = new(i switch { 0 => 0, 1 => -64, _ => 64 }, i == 0 ? 66 : 40), Rotation = i switch { 0 => 0, 1 => 14, _ => -14 } });
        banner.Add(new UiObject("Box", JumbleBox.Small(chest.ChestId)) { Anchor = Anchor.Stretch, Margin = new(20, 76, 20, -24) });
        return banner;
    }
}
