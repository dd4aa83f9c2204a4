/*
 * At each change of the Bag, takes back the last effects and searches the cells around its gear
 * again. A skill that acts beyond its gear casts once for all neighbours together; otherwise it
 * casts once per neighbour for its own gear. Each link raises BuffReceived and is noted in
 * _effectCounts, from which Fetch, Cancel and disposal take the same amount back.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Links a gear with its neighbours: it helps them, or is helped by each of them. "id;tags".</summary>
public class ActivateBaseOnGearNearbyComponent : ActivateBaseOnGearComponent
{
    /// <summary>
    /// How often each target was counted since the last clearing; it must match what was added to
    /// BuffReceived.
    /// </summary>
    readonly Dictionary<IEffectTarget, int> _effectCounts = [];
    GridMap? _gridMap;

    public ActivateBaseOnGearNearbyComponent(SimpleSkill skill) : base(skill) =>
        TargetFinderGearNearby = new(skill.Gear ?? throw new InvalidOperationException($"Skill {skill.Data.Id} belongs to no gear that could have neighbours"),
            Options.GetInt(1, -1), Options.GetTags(2), skill.Data.NearbyPositions, () => _gridMap);

    public TargetFinderGearNearby TargetFinderGearNearby { get; }
    /// <summary>There is a neighbour that fits.</summary>
    public bool Activated { get; private set; }

    public override void Fetch(GridMap gridMap, GridPlaces gearPlacementPoints)
    {
        base.Fetch(gridMap, gearPlacementPoints);
        ClearEffectCounts();
        // Set before the search, as the finder gets the grid through a getter that reads this
        // field.
        _gridMap = gridMap;
        var nearby = TargetFinderGearNearby.FindTarget();
        Targets = nearby;
        Activated = false;
        Skill.FindTarget();
        if (IsTargetBeyondGear)
        {
            if (nearby.Count > 0) Skill.Cast();
            foreach (var target in nearby) AddEffect(target);
        }
        else
        {
            // Three neighbours give three casts, and the gear's own BuffReceived rises by 3.
            for (var i = 0; i < nearby.Count; i++)
            {
                Skill.Cast();
                // The constructor throws for a skill without a gear, hence the "!".
                AddEffect(Skill.Gear!);
            }
        }
        Activated = nearby.Count > 0;
    }

    public override void Cancel()
    {
        base.Cancel();
        Activated = false;
        ClearEffectCounts();
    }

    protected override void DoDispose()
    {
        base.DoDispose();
        ClearEffectCounts();
    }

    void AddEffect(IEffectTarget target)
    {
        if (target is Gear gear) gear.BuffReceived++;
        _effectCounts[target] = _effectCounts.GetValueOrDefault(target) + 1;
    }

    void ClearEffectCounts()
    {
        // Subtracts only the share added here, since other components raise the same counter.
        // Emptying the counts afterwards keeps a second call from subtracting again.
        foreach (var (target, count) in _effectCounts)
            if (target is Gear gear) gear.BuffReceived -= count;
        _effectCounts.Clear();
    }
}
