namespace Game.Combat;

// What it can do, and what the bag around it changes about that.
public partial class Gear
{
    static readonly GridMap NoCells = new Dictionary<Vector2Int, IBagGridItem?>();
    static readonly GridPlaces NoPlaces = new Dictionary<IBagGridItem, List<Vector2Int>>();

    readonly List<SwappedSkill> _activeSkillSwapDatas = [];
    /// <summary>Those of the next level, while a merge is previewed.</summary>
    List<SimpleSkill>? _mergeableNextSkills;

    public SimpleSkill? ActiveSkill
    {
        get;
        internal set
        {
            field = value;
            if (value is not null) StatHolder.Get(StatName.Range).BaseValue = value.Data.Range;
        }
    }

    /// <summary>The active one first, when there is one.</summary>
    public List<SimpleSkill> Skills { get; } = [];
    public List<SimpleSkill> GetSkills() => Skills;
    /// <summary>How many neighbours strengthen it now.</summary>
    public int BuffReceived { get; set; }
    public List<float> Mods { get; } = [];

    // ---- fights ----

    public void ActivateSkill()
    {
        if (!ActiveSkill.Exists()) return;
        ActiveSkill.ClearTargets();
        ActiveSkill.DoActivateOrCast();
    }

    public void DeactiveSkill() => ActiveSkill.OrNull()?.UndoActivateOrCast();

    public void SetMuzzle(SceneObject? muzzle)
    {
        if (ActiveSkill.Exists()) ActiveSkill.Shooter.Options.Muzzle = muzzle;
        foreach (var skill in Skills) skill.Shooter.Options.Muzzle = muzzle;
    }

    /// <summary>From its neighbours, and from the traits that speak of gears like this one.</summary>
    public List<float> GetBuffMods()
    {
        var mods = new List<float>(Mods);
        if (Owner is null || Globals.GetPassiveManager(Owner.Id) is not { } passives) return mods;
        foreach (var buff in passives.ReceivedBuffs)
            if (buff.BuffGearTags.Any(Tags.Contains)) mods.Add(buff.DpsMod);
        return mods;
    }

    // ---- another skill in place of its own ----

    public void Swap(SkillData from, SkillData to)
    {
        var swap = _activeSkillSwapDatas.Find(swap => swap.NewSkillData == to);
        if (swap is null) _activeSkillSwapDatas.Add(new(to));
        else swap.Number++;
        RefreshActiveSkill(to);
    }

    public void Revert(SkillData newData)
    {
        if (_activeSkillSwapDatas.Find(swap => swap.NewSkillData == newData) is not { } swap) return;
        swap.Number--;
        RefreshActiveSkill(null);
    }

    void RefreshActiveSkill(SkillData? data)
    {
        if (!ActiveSkill.Exists()) return;
        _activeSkillSwapDatas.RemoveAll(static swap => swap.Number <= 0);
        data ??= _activeSkillSwapDatas is [.., var last] ? last.NewSkillData : _gearData.ActiveSkillData;
        if (data is null || data == ActiveSkill.Data) return;
        var muzzle = ActiveSkill.Shooter.Options.Muzzle;
        ActiveSkill.Cancel();
        ActiveSkill.Data = data;
        ActiveSkill.Initialize();
        data.InitializePassiveOptions(ActiveSkill);
        StatHolder.Get(StatName.Range).BaseValue = data.Range;
        // A new shooter doesn't know where this gear hangs.
        ActiveSkill.Shooter.Options.Muzzle = muzzle;
    }

    // ---- the bag around it ----

    public void CancelEffects() => CancelBagConditions(Skills);

    public void FetchPassiveOnGridChanged(GridMap gridMap, GridPlaces gearPlacementPoints)
    {
        if (MergeableGear is null)
        {
            RemoveMergeableNextSkills();
            Fetch(Skills, gridMap, gearPlacementPoints);
            return;
        }
        CancelEffects();
        Fetch(_mergeableNextSkills ??= CreateNextSkills(), gridMap, gearPlacementPoints);
    }

    /// <summary>When it helps the gear that is being placed, it says so.</summary>
    public void FeedbackIfAnyNearPassiveActivted(IBagGridItem? placingItem)
    {
        if (placingItem is null || placingItem == this || !HelpsNow(placingItem)) return;
        (placingItem.InBag ? NearbyOnDropFeedback : NearbyFeedback)?.Play(Object.WorldPosition);
    }

    bool HelpsNow(IBagGridItem item)
    {
        foreach (var skill in Skills)
            foreach (var component in skill.Components)
                if (component is ActivateBaseOnGearNearbyComponent { Activated: true } nearby && nearby.Targets.Contains(item as IEffectTarget)) return true;
        return false;
    }

    static void Fetch(List<SimpleSkill> skills, GridMap gridMap, GridPlaces places)
    {
        // By place: what a skill does may change the list.
        for (var i = 0; i < skills.Count; i++) skills[i].ComponentsDo<IFetchWhenBagGridChanged>(component => component.Fetch(gridMap, places));
    }

    static void CancelBagConditions(List<SimpleSkill>? skills)
    {
        for (var i = 0; i < skills?.Count; i++) skills[i].ComponentsDo<ICancelWhenLeaveBagComponent>(static component => component.Cancel());
    }

    List<SimpleSkill> CreateNextSkills()
    {
        var skills = new List<SimpleSkill>();
        if (Owner is null || MergeTo is not { } next) return skills;
        // They only show what would be: nothing is given for them.
        var gives = !Globals.IgnoreResourceGainInstant;
        Globals.IgnoreResourceGainInstant = true;
        try
        {
            foreach (var data in next.PassiveSkillData)
            {
                var skill = data.CreateSkill(new(Owner, this, null, HasUpdate: true));
                skill.Object.SetParent(Object, keepWorld: false);
                skills.Add(skill);
            }
        }
        finally
        {
            if (gives) Globals.IgnoreResourceGainInstant = false;
        }
        return skills;
    }

    void RemoveMergeableNextSkills()
    {
        if (_mergeableNextSkills is not { } skills) return;
        _mergeableNextSkills = null;
        CancelBagConditions(skills);
        foreach (var skill in skills)
            if (skill.Exists()) skill.Object.Destroy();
    }

    /// <param name="NewSkillData">What it does instead.</param>
    sealed record SwappedSkill(SkillData NewSkillData)
    {
        /// <summary>How many want it.</summary>
        public int Number { get; set; } = 1;
    }
}
