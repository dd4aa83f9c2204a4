/*
 * Draws the shop's tabs and ties them to the scrolling column of sections, in both directions. A
 * tapped tab only scrolls; LightTab, called each frame by the sheet, works out from the scroll
 * offset which tab is lit. The tabs are rebuilt only when that changes or when UpdateBadges finds
 * other badges, so none exist before the first LightTab.
 */
namespace Game.Shop;

/// <summary>The shop's awning: a tab for each section leads there, and that of the section in view is lit.</summary>
public sealed class ShopNavigation : Group
{
    public const float Top = 168;

    static readonly Tone Stripe = Tone.Of("FFC4B4", "FF9583", "D4604F");
    /// <summary>
    /// Section must equal the name of a column in the sheet, and the order must follow the
    /// column's, since LightTab takes the last match. A null IsCalling means no badge.
    /// </summary>
    static readonly (string Icon, string Name, string Section, Func<bool>? IsCalling)[] Places =
    [
        ("gem-stone", "SHOP/Gems", "TopUp", static () => ShopCTANotification.HasFreePack(ShopCategory.TopUp)),
        ("spiral-calendar", "SHOP/Today", "TimedPack", static () => ShopCTANotification.HasFreePack(ShopCategory.TimedPack)),
        ("backpack", "SHOP/Packs", "ValuePack", null),
        ("package", "SHOP/Chests", "EquipmentChest", ShopCTANotification.HasChestToOpen),
        ("coin", "SHOP/Gold", "TopUpGold", static () => ShopCTANotification.HasFreePack(ShopCategory.TopUpGold, ShopCategory.TopUpAds)),
        ("identification-card", "SHOP/Passes", "Privilege", ShopCTANotification.HasDailyBonus),
    ];

    readonly ScrollArea _scrollView;
    readonly Column _sections;
    bool[] _calls = new bool[Places.Length];
    /// <summary>
    /// -1 matches no tab, so the next LightTab rebuilds them all.
    /// </summary>
    int _lit = -1;

    public ShopNavigation(ScrollArea scrollView, Column sections) : base("Navigation") => (_scrollView, _sections) = (scrollView, sections);

    /// <summary>Looks where something is free.</summary>
    public void UpdateBadges()
    {
        bool[] calls = [.. Places.Select(static place => place.IsCalling?.Invoke() ?? false)];
        if (!calls.SequenceEqual(_calls)) (_calls, _lit) = (calls, -1);
    }

    public void LightTab()
    {
        // The last section whose top lies no more than 400 below the scroll offset wins. With Y
        // -900 and height 600 the top is at 600, so it lights from offset 200 on. If none matches,
        // the first tab is lit.
        var lit = 0;
        for (var i = 0; i < Places.Length; i++)
            if (_sections.Find(Places[i].Section) is UiObject section && -section.Y - section.Height / 2 <= _scrollView.Offset + 400) lit = i;
        if (lit == _lit) return;
        _lit = lit;
        // Goes through a copy, since destroying a child can change the list.
        foreach (var old in Children.ToArray()) old.Destroy();
        for (var i = Places.Length - 1; i >= 0; i--) Add(Tab(i));
        Add(new UiObject("Rail", static (c, box) => c.Block(box, Tone.Plum, 12, 6)) { Anchor = Anchor.StretchTop, Margin = new(-20, 0), Y = -Top, Height = 26 });
    }

    Toggle Tab(int place)
    {
        var ((icon, name, section, _), isOn) = (Places[place], place == _lit);
        var tone = isOn ? Tone.Gold : place % 2 == 0 ? Stripe : Tone.Cream;
        var tab = new Toggle(isOn)
        {
            Name = section == "EquipmentChest" ? "Equipment Shop Button" : section, Rect = new(place * 180 + 3, Top + 6, 174, isOn ? 192 : 164), Sound = "UI_Tab",
            Look = (c, box) =>
            {
                c.Block(box, tone, 62, 10);
                using var shade = Paints.Vertical(20, 54, Palette.PlumDeep.Fade(.3f), Palette.PlumDeep.Fade(0));
                c.DrawRect(new(0, 20, box.Right, 54), shade);
            },
            Children =
            [
                new Image(icon, isOn ? 96 : 76) { Anchor = Anchor.Top, Y = isOn ? -38 : -36, IsLifted = true },
                new Label(name, Style.Caption with { Size = isOn ? 38 : 32 }) { Anchor = Anchor.Bottom, Y = isOn ? 18 : 14, Wraps = false },
            ],
        };
        tab.Changed += _ => ShowCategory(section);
        if (_calls[place]) tab.Add(new Badge { Position = new(-38, -50) });
        return tab;
    }

    /// <summary>With its heading right below the tabs.</summary>
    public void ShowCategory(string name)
    {
        if (_sections.Find(name) is not UiObject section) return;
        // Sections may have just been refilled, and their positions must be current before one is
        // scrolled to.
        _sections.LayoutNow();
        // Children[0] is the keeper, so the first section scrolls to the very top and keeps him in
        // view. Others stop 94 short: a top at 600 gives 506.
        _scrollView.ScrollTo(section == _sections.Children[1] ? 0 : -section.Y - section.Height / 2 - 94);
    }
}
