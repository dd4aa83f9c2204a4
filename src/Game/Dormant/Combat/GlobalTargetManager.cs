/*
 * Registers one manager for each team in a static table and answers queries for that team's units.
 * The sort by distance uses _anchorX, a copy refreshed on creation, by ChangeAnchor and at every
 * FetchInterval, so it can lag behind a moving anchor. GetTargets combines this order with a range
 * measured from an anchor of the caller's choice.
 */
namespace Game.Combat.SkillSystem;

/// <summary>The living and visible units of one team, in the orders in which they are asked for. Distances count along x only.</summary>
public class GlobalTargetManager : Component
{
    static readonly Dictionary<Team, GlobalTargetManager> All = [];

    double _nextFetch;
    float _anchorX;

    /// <summary>
    /// The table is static and would otherwise carry managers of one engine over into the next.
    /// </summary>
    static GlobalTargetManager() => Engine.Changed += All.Clear;

    public static IReadOnlyDictionary<Team, GlobalTargetManager> Instances => All;

    public required Team TargetTeam { get; init; }
    public required ListUnits ListUnits { get; init; }
    /// <summary>From where distances count unless <see cref="ChangeAnchor"/> says otherwise.</summary>
    public required SceneObject BaseAnchor { get; init; }
    public float FetchInterval { get; init; } = .1f;
    public SceneObject? Anchor { get; private set; }

    // All three look at the units anew whenever they are read.
    public IEnumerable<Unit> TargetAlives => ListUnits.Units.Where(static unit => unit.health.IsAlive() && unit.Visible);
    public IEnumerable<Unit> TargetsOrderByDistance => TargetAlives.OrderBy(unit => MathF.Abs(unit.Object.WorldPosition.X - _anchorX));
    public IEnumerable<Unit> TargetsOrderByHp => TargetAlives.OrderBy(static unit => unit.health.CurrentHP);

    public void ChangeAnchor(SceneObject newAnchor)
    {
        if (Anchor == newAnchor) return;
        Anchor = newAnchor;
        FetchAnchor();
    }

    /// <summary>With <see cref="FilterMethod.Random"/> the same unit may come several times; by default the range doesn't count.</summary>
    public IEnumerable<Unit> GetTargets(FilterMethod method, int number, float range, SceneObject rangeAnchor)
    {
        // Two anchors are in play: the range counts from this x, the order by distance from
        // _anchorX.
        var x = rangeAnchor.WorldPosition.X;
        // The cap counts living units before the range is applied. Random draws up to it with
        // repeats: for a number of 5 with three units alive and one in range, that one comes three
        // times.
        var capacity = Math.Min(number, TargetAlives.Count());
        // TakeLast keeps the ascending order, so the farthest or healthiest unit comes last, not
        // first. Apart from Random, which picks at once, the results are lazy and look at the
        // units when they are enumerated.
        return method switch
        {
            FilterMethod.Nearest => TargetsOrderByDistance.Where(IsInRange).Take(capacity),
            FilterMethod.Farthest => TargetsOrderByDistance.Where(IsInRange).TakeLast(capacity),
            FilterMethod.LowestHp => TargetsOrderByHp.Where(IsInRange).Take(capacity),
            FilterMethod.HighestHp => TargetsOrderByHp.Where(IsInRange).TakeLast(capacity),
            FilterMethod.Random => Pick([.. TargetAlives.Where(IsInRange)], capacity),
            _ => TargetAlives.Take(capacity),
        };

        bool IsInRange(Unit unit) => MathF.Abs(unit.Object.WorldPosition.X - x) <= range;
    }

    protected override void OnCreate()
    {
        // The first manager of a team keeps the place; a second one works but isn't found through
        // Instances.
        All.TryAdd(TargetTeam, this);
        FetchAnchor();
    }

    protected override void OnFixedUpdate()
    {
        if (Time.Now < _nextFetch) return;
        _nextFetch = Time.Now + FetchInterval;
        FetchAnchor();
    }

    protected override void OnDestroy()
    {
        // Removes only its own entry, so a manager that was never registered can't throw out the
        // one that is.
        if (All.GetValueOrDefault(TargetTeam) == this) All.Remove(TargetTeam);
    }

    void FetchAnchor()
    {
        // An anchor that was never set or has been destroyed gives way to BaseAnchor, which must
        // therefore outlive it.
        if (!Anchor.Exists()) Anchor = BaseAnchor;
        _anchorX = Anchor.WorldPosition.X;
    }

    static List<Unit> Pick(List<Unit> from, int count)
    {
        var picked = new List<Unit>();
        // The check for an empty list comes before the draw, as there would be no index to draw.
        for (var i = 0; i < count && from.Count > 0; i++) picked.Add(from[Rng.Range(0, from.Count)]);
        return picked;
    }
}
