namespace Game.Combat;

/// <summary>What the run gives its monsters on top of their own. It goes with them.</summary>
public sealed class MonsterBuffController : Component
{
    public List<SimpleSkill> ActivatedBuff { get; } = [];

    protected override void OnDestroy()
    {
        foreach (var skill in ActivatedBuff)
            if (skill.Exists()) skill.Object.Destroy();
    }
}
