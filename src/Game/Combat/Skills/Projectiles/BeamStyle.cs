/*
 * Hits a unit at once, then jumps to others of its team in random order, and leaves lines to show
 * the way. UpdateData starts a shot: it clears the old one, listens for the end and calls DoBeam,
 * which draws each line and raises the hit event for each target. OnFixedUpdate counts the
 * lifetime down and raises the end event, which leads to ClearLines. The flag _ended is shared by
 * all these steps, so a hit that ends the shot also stops its jumps.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Strikes its target and others beyond at once, and draws the line that it took.</summary>
public class BeamStyle : ProjectileBehaviour
{
    readonly List<LineData> _lineDatas = [];
    float _durationCount;
    /// <summary>
    /// True while no shot is running. Only UpdateData sets it to false, and ClearLines sets it
    /// back.
    /// </summary>
    bool _ended = true;

    /// <summary>Has the renderer of the line.</summary>
    public required Func<SceneObject> BeamLinePrefab { get; init; }
    public Func<SceneObject>? BeamStartPrefab { get; init; }
    public Func<SceneObject>? BeamEndPrefab { get; init; }
    public float TextureLengthScale { get; init; } = 3;
    public float TextureScrollSpeed { get; init; } = 8;

    public IReadOnlyList<LineData> Lines => _lineDatas;

    public static SceneObject Build() => new("Beam") { Components = [new ProjectileController(), new VFXEmiterBullet(), new BeamStyle { BeamLinePrefab = BeamLooks.Lightning, TextureLengthScale = 1.6f, TextureScrollSpeed = 3 }] };

    public override void UpdateData(ProjectileOptions options, ProjectileEvents events)
    {
        base.UpdateData(options, events);
        ClearLines();
        events.OnEndEvent += ClearLines;
        // Must come after ClearLines, which sets it to true, and before DoBeam, whose jumps stop
        // when it is true.
        _ended = false;
        if (DoBeam())
        {
            // What it struck may have ended it already.
            if (!_ended) _durationCount = Object.Require<ProjectileController>().MaxLifeTime;
            return;
        }
        // Without a line there is nothing to wait for, so the shot ends at once.
        events.OnEndEvent?.Invoke();
    }

    /// <returns>False when there is nothing to draw.</returns>
    public virtual bool DoBeam()
    {
        var events = _events!;
        if (_options.LiveTarget is not Unit first)
        {
            // A target that isn't a component is hit as it is; one that is a component must still
            // be live. Neither gets a line.
            if (_options.Target is { } other && (other is not Component || _options.LiveTarget is not null)) events.OnHitEvent?.Invoke(other);
            return false;
        }
        // The others are gathered before the first hit, since a hit may change the team's list.
        var others = new List<Unit>();
        foreach (var unit in ListUnits.GetByTeam(first.team).Units)
            if (unit.Exists() && unit != first) others.Add(unit);
        CreateBeam(null, first.GetTargetPoint(), Object.WorldPosition, default, false, false);
        events.OnHitEvent?.Invoke(first);
        // The cast cuts off fractions: a Bounce of 2 and a stat of 1.8 make 3 jumps, but only 2
        // when just two others are there.
        var jumps = Math.Min(others.Count, _options.Data.Bounce + (int)_options.ShooterOptions.GetStatValue(StatName.MaxBounce));
        if (jumps <= 0) return true;
        // Walking through a shuffled list makes the path random and strikes no unit twice.
        others.Shuffle();
        var last = first.GetTargetPoint();
        for (var i = 0; i < jumps && !_ended; i++)
        {
            // Lightning finds its way through those that the last jump has felled.
            if (!others[i].Exists()) continue;
            // Read before the hit, which may fell the unit; the next jump starts from this point.
            var next = others[i].GetTargetPoint();
            CreateBeam(last, next, last.WorldPosition, default, false, false);
            events.OnHitEvent?.Invoke(others[i]);
            last = next;
        }
        return true;
    }

    protected override void OnFixedUpdate()
    {
        if (_ended) return;
        _durationCount -= Time.FixedStep;
        if (_durationCount <= 0) _events?.OnEndEvent?.Invoke();
    }

    protected override void OnLateUpdate()
    {
        foreach (var line in _lineDatas) line.Update();
    }

    /// <summary>
    /// The lines don't hang on this object, so they have to be cleared when it is switched off.
    /// </summary>
    protected override void OnDisable() => ClearLines();

    protected void CreateBeam(SceneObject? start, SceneObject? end, Vector2 startPosition, Vector2 endPosition, bool needStartBeam, bool needEndBeam)
    {
        var scale = Object.WorldScale.X;
        var line = Make(BeamLinePrefab, 1);
        var renderer = line.Require<LineRenderer>();
        // The line object is made at scale 1 and takes the projectile's scale in its width, while
        // the glows at its ends are scaled as a whole.
        renderer.Width *= scale;
        var data = new LineData
        {
            BeamLine = renderer,
            BeamStart = needStartBeam && BeamStartPrefab is { } startGlow ? Make(startGlow, scale) : null,
            BeamEnd = needEndBeam && BeamEndPrefab is { } endGlow ? Make(endGlow, scale) : null,
            StartAnchor = start, EndAnchor = end, StartPosition = startPosition, EndPosition = endPosition,
            TextureLengthScale = TextureLengthScale, TextureScrollSpeed = TextureScrollSpeed,
        };
        // Updated once right away, so that the line doesn't have to wait for the next late update.
        data.Update();
        _lineDatas.Add(data);
    }

    static SceneObject Make(Func<SceneObject> prefab, float scale)
    {
        var made = prefab();
        made.Scale *= scale;
        // Goes under the root of the scene and not under the projectile, so ClearLines has to get
        // rid of it.
        Scenes.Active.Root.Add(made);
        return made;
    }

    void ClearLines()
    {
        _ended = true;
        foreach (var line in _lineDatas) line.Clear();
        _lineDatas.Clear();
    }
}
