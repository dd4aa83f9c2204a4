#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat.SkillSystem;

public class SkillSwapManager(Bag? bag)
{
    readonly Bag? _bag = bag;

    public SkillData GetFinal(SkillData from) => throw new NotImplementedException();
    public void AddSwap(SkillData from, SkillData to) => throw new NotImplementedException();
}
