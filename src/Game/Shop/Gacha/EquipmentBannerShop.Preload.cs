namespace Game.Shop;

// The banners of the equipment chests, ready before anybody sees the shop.
public partial class EquipmentBannerShop
{
    static readonly Dictionary<string, AssetHandle<SceneObject>> Banners = [];

    static EquipmentBannerShop() => Engine.Changed += Banners.Clear;

    /// <summary>Ends when all banners that there are have been loaded.</summary>
    public static async Task PreloadBanners()
    {
        foreach (var name in Database.GachaDatas.Select(static chest => chest.Banner).Distinct())
            if (Templates.Has(name)) Banners[name] = Assets.Load<SceneObject>(name);
        foreach (var (name, banner) in Banners)
            if (await banner is null) Log.Error($"The shop's banner {name} failed to load: {banner.Error}");
    }
}
