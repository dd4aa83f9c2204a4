#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game;

// How a trait begins to act.
public partial class BuffData
{
    public bool IsUnlocked => throw new NotImplementedException();

    public void Activate(Unit player) => throw new NotImplementedException();
}
