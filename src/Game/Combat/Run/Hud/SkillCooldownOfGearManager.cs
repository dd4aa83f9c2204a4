/*
 * Keeps a row of slots for those gear skills that cast by themselves and have a
 * WhileCombatComponent. Show fills the row from the given gears and Hide empties it; in between,
 * each slot follows its skill's cooldown on its own.
 */
namespace Game.Combat;

/// <summary>The gears' skills that work all through a fight, with the time that each still waits.</summary>
public class SkillCooldownOfGearManager : Component
{
    const float Tile = 76;

    readonly List<SupportSkillSlot> _items = [];

    public static UiObject Build()
    {
        var row = new Row("Waiting", spacing: 12) { Rect = new(140, 1404, 800, Tile), Align = Anchor.Center };
        row.Add(new SkillCooldownOfGearManager());
        return row;
    }

    public void Show(IEnumerable<Gear> gears)
    {
        var shown = 0;
        foreach (var gear in gears)
            foreach (var skill in gear.Skills)
            {
                if (skill.Data.ManualCast || !skill.Components.Exists(static component => component is WhileCombatComponent)) continue;
                // Slots are made only when the row is too short, and are used again by later
                // calls. Those beyond the last one shown are switched off at the end.
                if (shown == _items.Count)
                {
                    var slot = SupportSkillSlot.Build(Tile, Tile * .25f);
                    Object.Add(slot);
                    _items.Add(slot.Require<SupportSkillSlot>());
                }
                _items[shown].Object.Active = true;
                _items[shown++].UpdateInfo(gear.GearData.IconName, skill, gear.Rarity);
            }
        _items.DeactivateAll(shown);
    }

    public void Hide() => _items.DeactivateAll();
}
