/*
 * Builds a gear from its template, fills it from this data, puts it into the active scene and then
 * gives it colliders and skills. CreateGear does the building; CreateInstance adds mastery for the
 * family when asked.
 */
namespace Game;

// How a gear comes into being in a run.
public partial class GearData
{
    /// <summary>It stands in the active scene, at the middle of the world.</summary>
    /// <param name="increaseMastery">It was won, bought or merged, so its family grows.</param>
    public SceneObject CreateInstance(Unit owner, bool increaseMastery)
    {
        var gear = CreateGear(owner);
        if (increaseMastery) Globals.PlayerInfo.IncreaseGearMasteryPoint(DeclaredGroupId, MasteryPoint);
        return gear;
    }

    public SceneObject CreateGear(Unit owner)
    {
        var built = Templates.Instantiate(Template);
        built.Name = $"Gear_{Id}";
        built.Scale = new(BoardLayout.Cell);
        var gear = built.Require<Gear>();
        gear.Owner = owner;
        // The setter also sets the base power and the global upgrade modifiers.
        gear.GearData = this;
        gear.Offset = GridData.CalculateOffset();
        // A copy, so that effects on one gear's tags leave the shared data alone.
        gear.Tags = [.. Tags];
        gear.Look.Show(this);
        built.Require<GearShadow>().SetShadow(gear.Renderer.Sprite!, GridData);
        gear.ShowBorder(false);
        Scenes.Active.Root.Add(built);

        gear.InitializeColliders();
        gear.ResizeCollider(1);
        CreateSkills(owner, gear);
        gear.Draggable.ExternalOffset = DraggingOffset;
        // Compares with the data the gear was made from; two of the last level never match.
        built.Require<GearMergeHint>().SetMergeableFunc(other => other != gear && other.Id == Id && other.MergeTo is not null && MergeTo is not null);
        return built;
    }

    void CreateSkills(Unit owner, Gear gear)
    {
        if (ActiveSkillData is not null)
        {
            var skill = ActiveSkillData.CreateSkill(new(owner, gear, null, HasUpdate: true));
            // The setter copies the skill's range into the gear's stats.
            gear.ActiveSkill = skill;
            skill.UndoActivateOrCast();
            skill.Shooter.Options.Gear = gear;
            gear.Skills.Add(skill);
        }
        foreach (var data in PassiveSkillData)
        {
            var skill = data.CreateSkill(new(owner, gear, null, HasUpdate: true));
            gear.Skills.Add(skill);
            // Passives hang below the gear; the active skill isn't attached here, and the gear
            // destroys its object itself.
            skill.Object.SetParent(gear.Object, keepWorld: false);
        }
    }
}
