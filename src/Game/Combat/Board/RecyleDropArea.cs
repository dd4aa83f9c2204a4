#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class RecyleDropArea : DropArea
{
    public event Action? OnRecycleFullCompleteEvent;

    public int Level { get; set; }
    public int FreererollRemainCharges { get; set; }
    public float Value { get; set; }
    public float TimeEffectLast { get; set; }

    public void ResetFreeRerollCharge(int charges) => throw new NotImplementedException();
    public void UpdateChargeText() => throw new NotImplementedException();
    public void AutoRecycleGear(SceneObject gear) => throw new NotImplementedException();
    public void SetGearPositionHere(Gear gear) => throw new NotImplementedException();
    public void Preview(Gear gear) => throw new NotImplementedException();
    public void PlaysuckingVFX() => throw new NotImplementedException();
}
