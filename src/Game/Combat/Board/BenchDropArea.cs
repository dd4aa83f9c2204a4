#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class BenchDropArea : DropArea
{
    public Gear? Current => throw new NotImplementedException();
    public int Charges => throw new NotImplementedException();
    public bool LockMerge { get; set; }
}
