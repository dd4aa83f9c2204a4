namespace Game.Combat.SkillSystem;

/// <summary>Whoever can use another skill in place of one.</summary>
public interface ISkillSwapOwner
{
    void Swap(SkillData from, SkillData to);
    void Revert(SkillData newData);
}
