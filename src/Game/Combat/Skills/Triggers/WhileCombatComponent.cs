/*
 * Keeps a skill on during the fight phase: the constructor settles the present state at once, then
 * each wave's start and end switch it.
 */
namespace Game.Combat.SkillSystem;

/// <summary>On during waves.</summary>
public class WhileCombatComponent : SkillEventComponent
{
    public WhileCombatComponent(SimpleSkill skill) : base(skill)
    {
        if (Globals.GamePhase == GamePhase.Fight) skill.DoActivateOrCast();
        else skill.UndoActivateOrCast();
        Listen(PlayerActionEventType.StartWave, skill.DoActivateOrCast);
        Listen(PlayerActionEventType.EndWave, skill.UndoActivateOrCast);
    }
}
