namespace Game.Combat.SkillSystem;

/// <summary>Which skills are replaced by which in this run. Live ones follow.</summary>
public class SkillSwapManager(Bag? bag)
{
    readonly List<SkillBehaviourData> _behaviours = [];
    Dictionary<SkillData, SkillData> _fromTo = [];

    /// <param name="root">What it was made from, before any swap.</param>
    public void AddSkill(SimpleSkill skill, SkillData root) => _behaviours.Add(new(skill, root));
    public void RemoveSkill(SimpleSkill skill) => _behaviours.RemoveAll(behaviour => behaviour.Skill == skill);

    public SkillData GetFinal(SkillData from) => _fromTo.GetValueOrDefault(from, from);

    /// <summary>The first swap of a skill stays; what led to it before leads on.</summary>
    public void AddSwap(SkillData from, SkillData to)
    {
        _fromTo.TryAdd(from, to);
        var fromTo = _fromTo.ToDictionary(static swap => swap.Key, swap => swap.Value == from ? to : swap.Value);
        fromTo.TryAdd(to, to);
        _fromTo = fromTo;
        Refresh();
    }

    public void Clear()
    {
        _fromTo.Clear();
        _behaviours.Clear();
    }

    void Refresh()
    {
        // A skill that changes may make others.
        foreach (var (skill, root) in _behaviours.ToArray()) RefreshSkill(skill, GetFinal(root));
        bag?.ContentDropArea.FetchPassiveSkills();
    }

    static void RefreshSkill(SimpleSkill skill, SkillData newData)
    {
        if (!skill.Exists() || !skill.Owner.Exists() || skill.Data == newData) return;
        var muzzle = skill.Shooter.Options.Muzzle;
        skill.Cancel();
        skill.Data = newData;
        skill.Initialize();
        newData.InitializePassiveOptions(skill);
        if (skill.Gear.Exists())
        {
            if (skill.Gear.ActiveSkill == skill) skill.Gear.StatHolder.Get(StatName.Range).BaseValue = newData.Range;
            else skill.Gear.Object.Get<GearSynercyStars>()?.Build();
        }
        if (muzzle is not null) skill.Shooter.Options.Muzzle = muzzle;
    }

    sealed record SkillBehaviourData(SimpleSkill Skill, SkillData Root);
}
