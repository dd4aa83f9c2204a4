namespace Game.Combat;

/// <summary>Turns a floating gear towards whom it is about to attack.</summary>
public sealed class OrbitingRotation : Component
{
    IDisposable? _casts;
    Gear? _gear;

    /// <summary>Degrees per second.</summary>
    public float AngularSpeed { get; init; } = 360;
    public float TargetAngle { get; set; }
    /// <summary>It keeps its direction, as while a beam comes out of it.</summary>
    public bool Locked { get; set; }

    public bool IsMelee => Skill?.Data.IsMelee() ?? false;
    SimpleSkill? Skill => _gear.Exists() && _gear.ActiveSkill is { } skill && skill.Exists() ? skill : null;

    public void SetAimTarget(Gear gear)
    {
        _gear = gear;
        _casts?.Dispose();
        _casts = Skill?.OnCast.Subscribe(QuickRotateTowardTarget);
    }

    /// <summary>A cast begins: it looks at its target in time.</summary>
    public void QuickRotateTowardTarget(SkillCastData cast)
    {
        if (Skill is not { } skill || skill.Data.IsMelee() || skill.CurrentTarget is not Component target || !target.Exists()) return;
        var angle = AngleTo(target);
        if (skill.Data.CastingTime <= 0) Object.Rotation = angle;
        else Tween.RotateShort(Object, angle, .8f * skill.Data.CastingTime);
    }

    protected override void OnFixedUpdate()
    {
        if (Locked || Skill is not { } skill || skill.InCastingTime || skill.InAnimation()) return;
        if (skill.InObserverTargets is not [Component target, ..] || !target.Exists()) return;
        TargetAngle = AngleTo(target);
        var most = AngularSpeed * Time.FixedStep;
        Object.Rotation += Math.Clamp(MathF.IEEERemainder(TargetAngle - Object.Rotation, 360), -most, most);
    }

    protected override void OnDestroy() => _casts?.Dispose();

    /// <summary>In the space of what it circles with, which may be turned.</summary>
    float AngleTo(Component target)
    {
        var way = target.GetTargetPointPosition() - Object.WorldPosition;
        return (way.Length() < .00001f ? 0 : MathF.Atan2(way.Y, way.X) * 180 / MathF.PI) - (Object.Parent?.WorldRotation ?? 0);
    }
}
