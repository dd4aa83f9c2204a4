#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class FightPhase : Component
{
    public static FightPhase? Instance { get; private set; }

    public void SetCombatTimeScale(float value) => throw new NotImplementedException();
    public void SetCombatTimeScaleNotUpdate(float value) => throw new NotImplementedException();
}
