/*
 * Receives the Health of whoever was killed; OnKillComponent answers by setting its skill off.
 */
namespace Game.Combat.SkillSystem;

public interface IOnKillListener
{
    void OnKill(Health target);
}
