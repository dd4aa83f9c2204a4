namespace Game.Combat.SkillSystem;

/// <summary>What a square of the bag does for the gear on it.</summary>
public interface ISlotBuff
{
    /// <returns>False when it is not for this gear.</returns>
    bool Apply(Gear gear);
    void Remove(Gear gear);
}
