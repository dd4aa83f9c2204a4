/*
 * Lays out the profile panel and three currency pills along the top of the screen. Each pill's
 * plus leads to where more can be had: a popup for energy, a section of the shop for gold and
 * gems.
 */
namespace Game;

/// <summary>Who plays, and what the player owns.</summary>
public sealed class TopBar : UiObject
{
    const float BarWidth = 244, BarHeight = 64;

    public TopBar() : base("TopBar")
    {
        (Anchor, Height) = (Anchor.StretchTop, 160);
        var profile = PlayerProfilePanel.Build();
        profile.Rect = new(30, 30, 116, 116);
        Add(profile);
        // The pills start 294 apart, which is their width of 244 and a gap of 50.
        Add(Bar(ResourceId.Energy, 214, () => UINagivator.Instance!.Push(UINameType.Page_EnergyPurchasePopup)));
        Add(Bar(ResourceId.Gold, 508, static () => ToShop("TopUpGold")));
        Add(Bar(ResourceId.Gems, 802, static () => ToShop("TopUp")));
    }

    static void ToShop(string section)
    {
        // While the shop is locked, its own button is asked to respond instead; if none is found,
        // the tap does nothing.
        if (Globals.PlayerInfo.IsFeatureShopUnlocked()) Globals.NavigateTo(FeatureNavigationType.Shop, section);
        else FeatureUI.Find("Shop")?.Tell();
    }

    static Pill Bar(int resource, float x, Action onPlus)
    {
        var bar = PlayerCurrencyView.Build(resource, onPlus);
        bar.Rect = new(x, 44, BarWidth, BarHeight);
        return bar;
    }
}
