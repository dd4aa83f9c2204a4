namespace Game.Combat.SkillSystem;

public interface IHasGearConditionComponent
{
    /// <summary>The gear is one of those that it acts for at present.</summary>
    bool IsTarget(Gear gear);
}
