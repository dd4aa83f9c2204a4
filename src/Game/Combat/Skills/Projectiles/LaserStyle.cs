/*
 * Draws a beam from its own position along its facing to the edge of the field and passes on the
 * hits of its hit box. DoBeam creates the end point and the beam; Reach then moves that end point
 * in each late update, so the beam keeps up as it moves or turns.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Burns along one line to the edge of the field for as long as it lasts.</summary>
public sealed class LaserStyle : BeamStyle
{
    const float Tolerance = 1e-6f;
    // Where the Bag hangs in a fight.
    static readonly float Foot = RunLayout.At(0, 1580).Y;

    SceneObject? _endPoint;

    public new static SceneObject Build()
    {
        var hitBox = new ProjectileHitBox { UseOnStay = true, InvincibleDuration = .19f };
        var style = new LaserStyle { BeamLinePrefab = BeamLooks.Sunbeam, BeamStartPrefab = BeamLooks.SunGlow, BeamEndPrefab = BeamLooks.SunGlow };
        hitBox.OnHitEvent += style.OnHit;
        return new("Laser") { Components = [new ProjectileController { ChildMuzzle = true }, new VFXEmiterBullet(), hitBox, style] };
    }

    public override void UpdateData(ProjectileOptions options, ProjectileEvents events)
    {
        // An orbiting muzzle would swing the beam about, so it is held still until the end event
        // releases it.
        if (options.ShooterOptions.Muzzle?.Get<OrbitingRotation>() is { } rotation)
        {
            rotation.Locked = true;
            events.OnEndEvent += () => rotation.Locked = false;
        }
        base.UpdateData(options, events);
    }

    public override bool DoBeam()
    {
        // The end point is kept and used again by later beams. Its place at 10 ahead only holds
        // until Reach finds an edge.
        if (_endPoint is null) Object.Add(_endPoint = new("EndPoint"));
        _endPoint.Position = new(10, 0);
        Reach();
        CreateBeam(Object, _endPoint, default, default, true, true);
        return true;
    }

    public void OnHit(SceneObject target) => RaiseHit(target);

    protected override void OnLateUpdate()
    {
        Reach();
        base.OnLateUpdate();
    }

    void Reach()
    {
        if (!_endPoint.Exists()) return;
        var (field, from) = (Globals.GameplayScreen, Object.WorldPosition);
        // The lower edge is never below Foot: a field from -5 with Foot at -3 starts at -3. If the
        // ray meets no edge, the end point stays where it was.
        if (Vector2Extensions.RayRectFirstHit(from, Facing, new(field.X, Math.Max(field.Y, Foot)), new(field.X + field.Width, field.Y + field.Height), out var edge, Tolerance)) _endPoint.WorldPosition = edge;
    }
}
