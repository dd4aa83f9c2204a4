namespace Game.Combat.SkillSystem;

/// <summary>What must hold, beside its cooldown, before a skill casts by itself. Until then it doesn't cool down either.</summary>
public interface ISkilLCondition
{
    bool IsReady();
}
