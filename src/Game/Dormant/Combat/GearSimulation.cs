namespace Game.Combat.SkillSystem;

/// <summary>Stands in for a gear where an effect only needs its power.</summary>
public class GearSimulation : IEffectGear
{
    public GearSimulation(GearData gearData) => StatHolder.Get(StatName.None).BaseValue = gearData.GearPower;

    public IStatHolder StatHolder { get; } = new NonBehaviourStatHolder();
}
