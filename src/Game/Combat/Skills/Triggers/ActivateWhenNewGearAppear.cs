/*
 * Sets the skill off once when created, then applies its effects to each newly announced gear that
 * fits the tags and id. The gears reached are remembered, so that IsTarget can answer for them.
 * Disposal ends the listening first and then cancels the skill.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Acts on every gear that comes into being from now on: "id;tags".</summary>
public class ActivateWhenNewGearAppear : SkillEventComponent, IHasGearConditionComponent
{
    readonly int _targetId;
    readonly string[] _tags;
    readonly List<Gear> _reached = [];

    public ActivateWhenNewGearAppear(SimpleSkill skill) : base(skill)
    {
        var options = skill.Data.PassiveOptions;
        (_targetId, _tags) = (options.GetInt(1, -1), options.GetTags(2));
        // Comes before listening, so a gear announced during this call isn't reached through the
        // event.
        skill.DoActivateOrCast();
        Listen(Gear.OnNewGearAppear, Reach);
    }

    public bool IsTarget(Gear gear) => _reached.Contains(gear);

    protected override void DoDispose()
    {
        base.DoDispose();
        Skill.Cancel();
    }

    // No cast: neither cooldown nor limits.
    void Reach(Gear gear)
    {
        if (!ValidationUtility.HasTag(gear, _tags) || !ValidationUtility.IsTargetId(gear, _targetId)) return;
        // Gears that no longer exist are dropped at each arrival, or the list would keep them as
        // long as the trigger lives.
        _reached.RemoveAll(static reached => !reached.Exists());
        _reached.Add(gear);
        Skill.EffectController.Execute(gear);
    }
}
