#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class BenchSlot : Component
{
    public int Charges => throw new NotImplementedException();

    public void SetCharges(int value) => throw new NotImplementedException();
}
