#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class GearAnalysisUI : Component
{
    public void RefreshList() => throw new NotImplementedException();
    public void Hide() => throw new NotImplementedException();
}
