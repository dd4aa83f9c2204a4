/*
 * Offers text tags alone, without the Id that IHasTags has.
 */
namespace Game.Combat.SkillSystem;

public interface IHasEffectTags
{
    List<string> Tags { get; }
}
