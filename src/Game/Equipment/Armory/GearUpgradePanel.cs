/*
 * Shows gears on three tabs: two shelves split by the "support" tag, and a collection with a row
 * per merge line. The constructor sorts the gears once; Show then builds a new wall for the
 * current tab whenever a tab is chosen or the screen is enabled. Badges are worked out apart from
 * the walls, so closing an item or claiming a gift can renew them without a rebuild.
 */
namespace Game;

/// <summary>The armory: all gears on the shelves of the Lost &amp; Found, and the five of each family.</summary>
public sealed class GearUpgradePanel : GameScreen
{
    const float CollectionRow = 262, CollectionTile = 172;

    readonly Cabinet _cabinet = new() { Anchor = Anchor.Stretch, Margin = new(36, 300, 36, 230) };
    readonly TabStrip _tabs = new(new("GEARVIEW/Weapons"), new("GEARVIEW/Helpers"), new("GEARVIEW/Collection")) { Anchor = Anchor.Top, Y = -184, Size = new(1008, 96) };
    readonly List<GearData> _activeGearDatas = [], _passiveGearDatas = [];
    readonly List<GearMergeData> _lines;

    public GearUpgradePanel() : base(nameof(UINameType.Sheet_Gear))
    {
        // Empty lines are dropped before anything reads Gears[0]; the badges and the split below
        // rely on that.
        _lines = [.. Database.AllGearMerges.Values.Where(static line => line.Gears.Count > 0 && line.Gears[0].IsActive).OrderBy(static line => line.Gears[0].UnlockedFromChapter)];
        foreach (var gear in _lines.Select(static line => line.Gears[0])) (gear.Tags.Contains("support", StringComparer.OrdinalIgnoreCase) ? _passiveGearDatas : _activeGearDatas).Add(gear);
        Add(_cabinet);
        Add(_tabs);
        _tabs.Chosen += _ => Show();
        Add(new Opener(this));
    }

    /// <summary>Gears of chapters that were won before they existed.</summary>
    public static void UnlockMissing()
    {
        var player = Globals.PlayerInfo;
        // Progress counts from 1 and the list from 0. Progress 0 is raised to 1 and gives the
        // first chapter; progress past the end gives the last.
        var chapter = Database.AllCampaigns[Math.Clamp(player.GetMainCampaignProgress(), 1, Database.AllCampaigns.Count) - 1];
        foreach (var gear in Database.AllGears.Values)
            if (gear.IsActive && gear.UnlockedFromChapter > 0 && gear.UnlockedFromChapter < chapter.LevelId && !player.IsEquippedGear(gear.Id)) player.AddGear(gear.Id);
    }

    void Show()
    {
        _cabinet.Show(_tabs.Current == 2 ? Collection() : Shelves(_tabs.Current == 0 ? _activeGearDatas : _passiveGearDatas));
        ShowBadges();
    }

    /// <summary>
    /// Covers all three tabs, whichever is open.
    /// </summary>
    void ShowBadges()
    {
        _tabs.SetBadge(0, _activeGearDatas.Exists(IsCalling));
        _tabs.SetBadge(1, _passiveGearDatas.Exists(IsCalling));
        _tabs.SetBadge(2, _lines.Exists(static line => line.Gears[0].IsCollectionClaimable()));

        static bool IsCalling(GearData gear) => Globals.PlayerInfo.IsEquippedGear(gear.Id) && ArmoryCTANotification.IsCalling(gear);
    }

    UiObject Shelves(List<GearData> gears)
    {
        const int columns = 3;
        // Rows are rounded up: 13 gears need (13 + 2) / 3 = 5. With fewer than 10 gears the wall
        // still has 4 rows.
        var wall = new UiObject("Wall", Cabinet.Shelves(GearUIItem.RowHeight, GearUIItem.RowHeight - 92, 84)) { Height = Math.Max(4, (gears.Count + columns - 1) / columns) * GearUIItem.RowHeight };
        for (var i = 0; i < gears.Count; i++)
        {
            // Gear 4 is in column 1 of row 1, so it spans 1/3 to 2/3 of the width, one row down.
            // Without the float casts the fractions would be cut to whole numbers.
            var item = new GearUIItem(gears[i]) { Anchor = new(i % columns / (float)columns, 1, (i % columns + 1) / (float)columns, 1), Pivot = Anchor.Top, Y = -(i / columns) * GearUIItem.RowHeight };
            item.OnClosedEvent += ShowBadges;
            wall.Add(item);
        }
        return wall;
    }

    UiObject Collection()
    {
        var wall = new UiObject("Wall", Cabinet.Shelves(CollectionRow, CollectionRow - 58, 50)) { Height = _lines.Count * CollectionRow };
        var (all, items) = (_lines.SelectMany(static line => line.Gears).ToList(), new List<GearUICollectionItem>());
        for (var i = 0; i < _lines.Count; i++)
            foreach (var gear in _lines[i].Gears)
            {
                // The merge level sets the column, not the place in the list: level 3 stands at 20
                // + 2 * 192 = 404.
                var item = new GearUICollectionItem(gear, all) { Rect = new(20 + (gear.MergeLevel - 1) * (CollectionTile + 20), i * CollectionRow + 36, CollectionTile, CollectionTile) };
                // Runs after the loops, when the list holds every tile, so one claim refreshes
                // them all.
                item.OnClaimedEvent += () =>
                {
                    items.ForEach(static item => item.Refresh());
                    ShowBadges();
                };
                items.Add(item);
                wall.Add(item);
            }
        return wall;
    }

    sealed class Opener(GearUpgradePanel panel) : Component
    {
        protected override void OnEnable()
        {
            // Missing gears are granted before the wall is drawn, so that it shows them at once.
            UnlockMissing();
            panel.Show();
        }
    }
}
