/*
 * Follows Globals.Wave from its start on: at each change Cancel destroys the skills made here, and
 * those of the current level are created on the hero's Unit. _skills holds just these, so the
 * hero's other skills stay untouched.
 */
namespace Game.Combat;

/// <summary>The weather of a wave as skills of the hero's. Each wave brings its own anew, and takes the last one back.</summary>
public sealed class EnviromentSkillManager : Component, IEffectGear
{
    readonly List<SimpleSkill> _skills = [];

    public IStatHolder StatHolder => Object.Require<IStatHolder>();

    public void UpdateSkillsByCurrentLevel()
    {
        Cancel();
        if (Globals.LevelCount > 0) UpdateSkills(Globals.Level.EnvironmentSkillIds);
    }

    /// <summary>
    /// Only adds. Without a Cancel before it, the former skills go on working. Unknown ids are
    /// skipped.
    /// </summary>
    public void UpdateSkills(int[] skillIds)
    {
        foreach (var id in skillIds)
        {
            if (!Database.AllSkills.TryGetValue(id, out var data)) continue;
            var skill = data.CreateSkill(new(Object.Require<Unit>(), null, null, HasUpdate: true));
            skill.EffectController.EffectShareData.Gear = this;
            _skills.Add(skill);
        }
    }

    public void Cancel()
    {
        // A skill may be gone already, for instance along with the hero.
        foreach (var skill in _skills)
            if (skill.Exists()) skill.Object.Destroy();
        _skills.Clear();
    }

    protected override void OnStart() => Observable.EveryValueChanged(this, static _ => Globals.Wave, DestroyToken).Subscribe(_ => UpdateSkillsByCurrentLevel());
    protected override void OnDestroy() => Cancel();
}
