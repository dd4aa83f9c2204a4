/*
 * Shows the gears in the bag that are not floatable as a row of skill slots. RefreshList reads the
 * bag anew on each call, sorts the gears and fills the slots from the left; slots are made when
 * needed and afterwards only hidden or emptied. Instance gives access to the current row and is
 * cleared when it is destroyed or the engine changes.
 */
namespace Game.Combat;

/// <summary>The gears that help from inside the bag.</summary>
public class GearSupportSkillUIManager : Component
{
    const int DefaultSlotOnUi = 6;
    const float Tile = 124;

    readonly List<SupportSkillSlot> _supportSkillSlots = [];

    static GearSupportSkillUIManager() => Engine.Changed += static () => Instance = null;

    public static GearSupportSkillUIManager? Instance { get; private set; }

    public static UiObject Build()
    {
        var row = new Row("Helpers", spacing: 20) { Rect = new(90, 160, 900, Tile), Align = Anchor.Center };
        row.Add(new GearSupportSkillUIManager());
        return row;
    }

    public void RefreshList()
    {
        var gears = (Globals.GetBag(1)?.ContentDropArea.Gears ?? []).Where(static gear => gear.Exists() && !gear.IsFloatable()).OrderBy(Order).ToList();
        // Runs over old slots too, so leftovers are cleared. After eight gears, a refresh with
        // three fills slots 0 to 2, empties 3 to 5 and hides 6 and 7.
        for (var i = 0; i < Math.Max(DefaultSlotOnUi, Math.Max(gears.Count, _supportSkillSlots.Count)); i++)
        {
            if (i >= _supportSkillSlots.Count)
            {
                var slot = SupportSkillSlot.Build(Tile, Tile * .22f);
                Object.Add(slot);
                _supportSkillSlots.Add(slot.Require<SupportSkillSlot>());
            }
            _supportSkillSlots[i].Object.Active = i < Math.Max(gears.Count, DefaultSlotOnUi);
            if (i < gears.Count) _supportSkillSlots[i].UpdateInfo(gears[i].SkillIconName, gears[i].ActiveSkill, gears[i].Rarity);
            else _supportSkillSlots[i].Empty();
        }
        HudArt.Squeeze(Object, gears.Count, DefaultSlotOnUi);
    }

    protected override void OnCreate() => Instance = this;

    protected override void OnDestroy()
    {
        // A newer row may already have taken the place, and must not be cleared by the old one's
        // end.
        if (Instance == this) Instance = null;
    }

    /// <summary>
    /// The lowest comes first. With a SupportUiOrder of 30 and a rarity of 2, a manually cast skill
    /// gets 30 - 2000 = -1970 and any other 8030, so manual ones lead, then higher rarity.
    /// </summary>
    static int Order(Gear gear) => (gear.GearData.ActiveSkillData is { ManualCast: true } ? 0 : 10000) + gear.GearData.SupportUiOrder - 1000 * (int)gear.Rarity;
}
