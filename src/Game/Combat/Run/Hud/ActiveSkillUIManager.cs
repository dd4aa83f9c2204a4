#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class ActiveSkillUIManager : Component
{
    public void ShowActiveSkillUI(IEnumerable<Gear> gears) => throw new NotImplementedException();
    public void HideActiveSkillUI() => throw new NotImplementedException();
}
