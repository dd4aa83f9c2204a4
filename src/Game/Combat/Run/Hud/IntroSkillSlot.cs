#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class IntroSkillSlot : Component
{
    public IntroSkillSlotState SkillSlotState { get; set; }

    public void UpdateInfo(string iconName, Rarity rarity) => throw new NotImplementedException();
}
