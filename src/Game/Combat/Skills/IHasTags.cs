/*
 * Pairs a list of text tags with their owner's number.
 */
namespace Game.Combat.SkillSystem;

public interface IHasTags
{
    int Id { get; }
    List<string> Tags { get; }
}
