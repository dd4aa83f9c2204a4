#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

// How a gear becomes its next level where it lies.
public partial class DropArea
{
    public void UpgradeGear(Gear gear, Unit player) => throw new NotImplementedException();
}
