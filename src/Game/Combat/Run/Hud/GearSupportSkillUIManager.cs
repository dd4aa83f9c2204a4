#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class GearSupportSkillUIManager : Component
{
    public static GearSupportSkillUIManager? Instance { get; private set; }

    public void RefreshList() => throw new NotImplementedException();
}
