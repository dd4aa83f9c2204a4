namespace Game.Combat.SkillSystem;

/// <summary>Switches a skill off when the wave is over.</summary>
public class EndWaveRemoveEffect : SkillEventComponent
{
    public EndWaveRemoveEffect(SimpleSkill skill) : base(skill) => Listen(PlayerActionEventType.EndWave, skill.UndoActivateOrCast);
}
