#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class SupportSkillUIManager : Component
{
    public static SupportSkillUIManager? Instance { get; private set; }

    public void Add(BuffData buff, SimpleSkill? automatic, List<SimpleSkill> skills) => throw new NotImplementedException();
    public void RefreshList() => throw new NotImplementedException();
}
