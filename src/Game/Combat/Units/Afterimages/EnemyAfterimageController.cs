/*
 * Sets up an AfterimageEffect on its own object and leaves it off until StartSkill hands it the
 * skill's values. StopSkill only ends the making of copies; those already there fade out in the
 * pool.
 */
namespace Game.Combat;

/// <summary>Switches a monster's afterimages on for as long as a skill drives it.</summary>
public sealed class EnemyAfterimageController : Component
{
    AfterimageEffect _effect = null!;

    public float skillBrightness { get; init; } = .7f;
    public float skillLifetime { get; init; } = .25f;
    public float skillSpawnDist { get; init; } = .1f;
    public SKBlendMode? afterimageMaterial { get; init; }
    public bool IsSkillActive { get; private set; }

    public void StartSkill()
    {
        // May be called every frame, as ChargeTrail does; only the first call after a stop has an
        // effect.
        if (IsSkillActive) return;
        IsSkillActive = true;
        (_effect.startBrightness, _effect.spawnDistance, _effect.lifetime, _effect.Enabled) = (skillBrightness, skillSpawnDist, skillLifetime, true);
    }

    public void StopSkill()
    {
        if (!IsSkillActive) return;
        IsSkillActive = false;
        _effect.Enabled = false;
    }

    protected override void OnCreate()
    {
        _effect = Object.GetOrAdd<AfterimageEffect>();
        _effect.overrideMaterial = afterimageMaterial;
        _effect.Enabled = false;
    }
}
