namespace Game.Combat;

/// <summary>Keeps a double of every gear in the bag that fights in the air, and arranges them in arcs round the hero.</summary>
public sealed class GearOrganizer : Component
{
    const float DestroyDelay = .1f;

    readonly List<OrbiterData> _orbiterDatas = [];
    GamePhase _phase;

    /// <summary>The hero.</summary>
    public Unit? Owner { get; set; }
    public float Radius { get; init; } = 1.3f;
    /// <summary>From one arc to the next.</summary>
    public float ArcDistance { get; init; } = .7f;
    /// <summary>How each one stands at first, in the world.</summary>
    public float GearAngle { get; init; } = GearPicture.RestAngle;
    // One value for each arc; after the last one they begin again.
    public IReadOnlyList<float> Arcs { get; init; } = [180];
    public IReadOnlyList<float> MaxSpacings { get; init; } = [30];
    public IReadOnlyList<int> MaxGearPerArcs { get; init; } = [7, 6];
    /// <summary>Where one stands that is alone.</summary>
    public IReadOnlyList<float> DefaultAngles { get; init; } = [60];
    /// <summary>By how much those above move up, and those below down.</summary>
    public IReadOnlyList<float> YDistances { get; init; } = [1];
    /// <summary>From their places on the arcs they move apart as far as they need it.</summary>
    public bool ByTheirSize { get; init; }
    public FloatGearReturnAnimation FloatGearReturnAnimation { get; init; } = new();

    public IReadOnlyList<OrbiterData> OrbiterDatas => _orbiterDatas;
    /// <summary>All stand in their places for this fight.</summary>
    public bool Ready { get; private set; }

    /// <summary>Beside the place where the hero fights. Give it its owner.</summary>
    public static SceneObject Build()
    {
        // The arcs open to the front and above, where there is room.
        const float turn = 34;
        var centre = RunLayout.At(250, 1000);
        var bag = RunLayout.At(Screen.Width / 2, 1700) - centre;
        return new("GearOrganizer")
        {
            Position = centre, Rotation = turn,
            Components =
            [
                new GearOrganizer
                {
                    Radius = 3.16f, ArcDistance = 1.25f, Arcs = [156], MaxSpacings = [26], MaxGearPerArcs = [7, 8], DefaultAngles = [0], YDistances = [0], ByTheirSize = true,
                    FloatGearReturnAnimation = new() { _offset = Vector2.Transform(bag, Matrix3x2.CreateRotation(-turn * MathF.PI / 180)) },
                },
            ],
        };
    }

    public void OnGamePhaseChanged(GamePhase phase)
    {
        if (phase == GamePhase.Prepare)
        {
            Ready = false;
            return;
        }
        CreateOrbiters();
        RemoveUnusedOrbiters();
        OrganizeOrbiters();
        Ready = true;
    }

    public void CreateOrbiters()
    {
        if (!Owner.Exists() || Globals.GetPlayer(Math.Max(1, Owner.Id))?.Bag?.ContentDropArea is not { } content) return;
        foreach (var gear in content.Gears)
        {
            if (!gear.Exists() || !gear.IsFloatable()) continue;
            var data = _orbiterDatas.Find(entry => entry.Gear == gear);
            if (data is null) _orbiterDatas.Add(data = new(gear, CreateOrbiter(gear)));
            data.Remain = true;
            data.Orbiter.Refresh();
            var throwing = data.Orbiter.Object.Require<OrbitingThrowing>();
            throwing.SetThrowing(gear.IsThrowType() ? gear : null);
            throwing.Reset();
        }
    }

    public void RemoveUnusedOrbiters()
    {
        for (var i = _orbiterDatas.Count - 1; i >= 0; i--)
        {
            var data = _orbiterDatas[i];
            if (data.Remain)
            {
                data.Remain = false;
                continue;
            }
            data.Orbiter.LetGo();
            data.Orbiter.Object.Destroy(DestroyDelay);
            _orbiterDatas.RemoveAt(i);
        }
    }

    public OrbitingGear CreateOrbiter(Gear gear)
    {
        var copy = Templates.Instantiate(OrbitingGear.Template, Object);
        var orbiter = copy.Require<OrbitingGear>();
        orbiter.SetInfo(gear, Owner!);
        var rotation = copy.Require<OrbitingRotation>();
        rotation.Enabled = gear.GearData.IdleAimTarget;
        if (rotation.Enabled) rotation.SetAimTarget(gear);
        copy.Require<OrbitingVfx>().SetVfx(gear);
        return orbiter;
    }

    public void OrganizeOrbiters()
    {
        var placed = 0;
        var radius = Radius;
        var row = Row();
        for (var arc = 0; placed < row.Length; arc++, radius += ArcDistance)
        {
            var count = Math.Min(Math.Max(1, MaxGearPerArcs[arc % MaxGearPerArcs.Count]), row.Length - placed);
            var widest = MaxSpacings[arc % MaxSpacings.Count];
            var spacing = count > 1 ? MathF.Min(Arcs[arc % Arcs.Count] / (count - 1), widest) : widest;
            for (var i = 0; i < count; i++)
            {
                var angle = count == 1 ? DefaultAngles[arc % DefaultAngles.Count] : spacing * (i - (count - 1) / 2f);
                Place(row[placed + i].Orbiter.Object, radius, angle, YDistances[arc % YDistances.Count]);
            }
            placed += count;
        }
        if (ByTheirSize) OrbitRoom.Spread(row.Select(static data => data.Orbiter));
    }

    /// <summary>
    /// It begins in front of the hero. From there come flames and sunbeams, which would lie over her face from behind; one of
    /// the others between two of them gives these large ones room.
    /// </summary>
    OrbiterData[] Row()
    {
        var streams = _orbiterDatas.FindAll(static data => data.Gear.ActiveSkill?.Data.ProjectileBehaviour is "Flamethrower" or "Laser");
        return [.. _orbiterDatas.Except(streams).Select(static (data, at) => (data, Place: 2 * at + 1)).Concat(streams.Select(static (data, at) => (data, Place: 2 * at))).OrderBy(static entry => entry.Place).Select(static entry => entry.data)];
    }

    protected override void OnStart()
    {
        FloatGearVisibleEvent.Triggered += Show;
        _phase = GamePhase.Prepare;
    }

    protected override void OnUpdate()
    {
        if (_phase != Globals.GamePhase) Follow(_phase = Globals.GamePhase);
    }

    protected override void OnDestroy() => FloatGearVisibleEvent.Triggered -= Show;

    void Follow(GamePhase phase) => Run(async () =>
    {
        // Whoever else hears of it comes first.
        await Frame.Next();
        OnGamePhaseChanged(phase);
    });

    void Place(SceneObject copy, float radius, float degrees, float aside)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        var height = radius * sin;
        // The sine of a straight angle is not quite 0.
        if (MathF.Abs(height) > 1e-4f) height += MathF.Sign(height) * aside;
        copy.Position = new(radius * cos, height);
        copy.WorldRotation = GearAngle;
        copy.Require<OrbitingRotation>().TargetAngle = GearAngle;
        copy.Active = true;
    }

    void Show(FloatGearVisibleEvent change)
    {
        foreach (var data in _orbiterDatas)
        {
            var copy = data.Orbiter.Object;
            if (change.Visible) copy.Active = true;
            else if (copy.ActiveInHierarchy) FloatGearReturnAnimation.Animate(copy).OnDone(() => copy.Active = false);
        }
    }

    public sealed record OrbiterData(Gear Gear, OrbitingGear Orbiter)
    {
        /// <summary>Its gear is still in the bag.</summary>
        internal bool Remain { get; set; }
    }
}
