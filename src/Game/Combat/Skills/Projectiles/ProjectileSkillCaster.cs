/*
 * Casts further skills from a projectile in flight: UpdateData runs one ECastSkill for each listed
 * id, with the projectile as muzzle and its maximum lifetime as duration, and the end event of
 * that flight cancels them all.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Skills that work from a projectile while it flies.</summary>
public sealed class ProjectileSkillCaster : ProjectileBehaviour
{
    readonly List<ECastSkill> _castSkillEffects = [];

    public bool UseTargetOfParent { get; init; }

    public override void UpdateData(ProjectileOptions options, ProjectileEvents events)
    {
        base.UpdateData(options, events);
        if (options.Data.ProjectileSkills.Count == 0) return;
        events.OnEndEvent += CancelAll;
        foreach (var id in options.Data.ProjectileSkills)
        {
            // Only this id is left out; the others in the row are still cast.
            if (id == options.Data.Id)
            {
                Log.Error($"Skill {id} would cast itself without end from its projectiles");
                continue;
            }
            var effect = new ECastSkill(new()
            {
                Skill = Database.AllSkills.GetValueOrDefault(id),
                Duration = Object.Require<ProjectileController>().MaxLifeTime,
                UseTargetOfParent = UseTargetOfParent,
                Caster = options.ShooterOptions.Caster as Unit,
                Gear = options.ShooterOptions.Gear as Gear,
                Muzzle = Object,
            });
            effect.Execute(options.Target);
            _castSkillEffects.Add(effect);
        }
    }

    void CancelAll()
    {
        // Loops over a copy, so a Cancel that leads back to the list cannot break the loop.
        // Emptying it afterwards keeps a later end from cancelling these effects again.
        foreach (var effect in _castSkillEffects.ToArray()) effect.Cancel();
        _castSkillEffects.Clear();
    }
}
