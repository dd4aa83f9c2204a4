namespace Game.Combat.SkillSystem;

// How a skill comes to life.
public partial class SkillData
{
    /// <summary>A live skill that is on and ready. It stands beside its caster until somebody gives it another place.</summary>
    /// <param name="beforePassiveOptionFunc">Runs before the trigger does, which may cast it at once.</param>
    public SimpleSkill CreateSkill(SkillCreationParams param, Action<SimpleSkill>? beforePassiveOptionFunc = null)
    {
        var player = Math.Max(1, param.Caster.Id);
        var profile = Globals.GetPlayer(player) ?? throw new InvalidOperationException($"Skill {Id} needs player {player}");
        var skill = new SimpleSkill { Data = profile.SkillSwap.GetFinal(this), Owner = param.Caster, Gear = param.Gear, HasUpdate = param.HasUpdate };
        // Of the caster's scene, which need not be the active one yet.
        (param.Caster.Object.Scene ?? Scenes.Active).Root.Add(new SceneObject { skill });
        try
        {
            skill.Initialize();
            if (param.Muzzle is not null) skill.Shooter.Options.Muzzle = param.Muzzle;
            beforePassiveOptionFunc?.Invoke(skill);
            InitializePassiveOptions(skill);
        }
        catch
        {
            // A wrong row leaves no half of a skill behind.
            skill.Object.Destroy();
            throw;
        }
        profile.SkillSwap.AddSkill(skill, this);
        return skill;
    }

    /// <summary>Gives a skill what sets it off.</summary>
    public void InitializePassiveOptions(SimpleSkill skill)
    {
        if (SkillTriggers.Create(skill) is not { } component) return;
        skill.Components.Add(component);
        if (!KeepEffectNextWave) skill.Components.Add(new EndWaveRemoveEffect(skill));
    }

    /// <summary>That of its longest effect, in seconds.</summary>
    public float GetEffectsDuration()
    {
        var longest = 0f;
        foreach (var effect in EffectDatas) longest = MathF.Max(longest, EffectFactory.GetDuration(effect));
        return longest;
    }
}
