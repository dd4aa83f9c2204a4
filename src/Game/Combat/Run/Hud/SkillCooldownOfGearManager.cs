#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class SkillCooldownOfGearManager : Component
{
    public void Show(IEnumerable<Gear> gears) => throw new NotImplementedException();
}
