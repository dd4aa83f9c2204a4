/*
 * Hands out a list of numbers itself, for others to change.
 */
namespace Game.Combat.SkillSystem;

public interface IHasBuffDpsMod
{
    List<float> Mods { get; }
}
