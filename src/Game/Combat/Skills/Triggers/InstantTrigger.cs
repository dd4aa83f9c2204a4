namespace Game.Combat.SkillSystem;

/// <summary>Sets a skill off in the moment of its creation.</summary>
static class InstantTrigger
{
    public static ISkillComponent? Fire(SimpleSkill skill)
    {
        // A saved run that goes on has had these resources already.
        if (!Globals.IgnoreResourceGainInstant || !skill.Data.EffectDatas.Any(static effect => EffectFactory.IsResourceGain(effect.Type))) skill.DoActivateOrCast();
        return null;
    }
}
