namespace Mislaid.ContentCheck;

/// <summary>
/// Knows the templates and data assets. The tables were written before much of the game: what they name already, but
/// arrives with a later feature, stands here with what it waits for. An entry that has arrived, or that nothing names
/// any more, is a finding.
/// </summary>
sealed class Coming
{
    static readonly (string WaitsFor, string[] Keys)[] All =
    [
        ("the ways in which projectiles fly", [.. In("ProjectileBehaviours", "Bullet", "MeleeSlash", "Boomerang", "PlayerHeal", "Flamethrower", "MeleeThrust", "Beam", "Bomb", "Throw", "Orbit", "Follow", "Laser", "Empty")]),
        ("the effects of hits and merges", ["Vfx_Hit_Physical", "Vfx_Hit_Fire", "Vfx_Hit_Plant", "Vfx_Hit_Electric", "Vfx_Hit_Ice", "Vfx_Heal", "Vfx_Shield", "Vfx_Merge"]),
        ("the gait of the Keepers", [.. In("ScriptableObjects/MonsterMovementCurves", "Scuttle", "Waddle", "Linear", "Hop")]),
        ("the places of the fights", [.. In("Combat/Environments", [.. Chapters("Chapter_", 1), "Sofa", "Tower", "Oven", "Freezer", "Salad", "Cables"])]),
        ("the chapters' cards", [.. In("Combat/Previews", Chapters("Chapter_", 1))]),
        ("the dungeons' bags and list", ["Sofa", "Tower", "Drawer", "DungeonItem_Challenge", "DungeonItem_Trial"]),
        ("the shop's banners", ["Banner_HatStand", "Banner_CoatRail", "Banner_ToolWall", "Banner_CharmDish", .. In("ShopChapterPack", Chapters("Chapter", 2))]),
        ("the season pass", ["Page_BattlePassBanner"]),
        ("the seven-day events", ["Page_SevenDayIntro"]),
        ("the dialogues", ["CenterLow", "_FirstWave", "_HonkIntro", "_Woods", "_Late", "_Crumb", "_Mittens", "_Tuppence", "_Broccoli", "_Revive", "_LastWay", "_PinchEnd"]),
    ];

    readonly HashSet<string> _named = [];

    public static string Summary => $"{All.Sum(entry => entry.Keys.Length)} of its names still wait for {string.Join(", ", All.Select(entry => entry.WaitsFor))}.";

    public bool Has(string key)
    {
        _named.Add(key);
        return IsThere(key) || All.Any(entry => entry.Keys.Contains(key));
    }

    public void Check(DataReport report)
    {
        foreach (var key in All.SelectMany(entry => entry.Keys))
        {
            if (IsThere(key)) report("tools/ContentCheck/Coming.cs", 0, key, "has arrived: take it out of the list");
            else if (!_named.Contains(key)) report("tools/ContentCheck/Coming.cs", 0, key, "is no longer named by any table: take it out of the list");
        }
    }

    // Some are asked for with the ending that the tables' tool gave them.
    static bool IsThere(string key) => Templates.Has(key) || Templates.Has(key + ".prefab") || Assets.Text(key) != null;

    static IEnumerable<string> In(string folder, params string[] names) => names.Select(name => $"{folder}/{name}");
    static string[] Chapters(string name, int step) => [.. Enumerable.Range(1, 12 / step).Select(number => $"{name}{number * step}")];
}
