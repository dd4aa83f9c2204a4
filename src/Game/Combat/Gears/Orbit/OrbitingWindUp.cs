namespace Game.Combat;

/// <summary>Draws a floating gear back before it shoots or throws, and lets it spring forward then: an attack can be seen coming.</summary>
public sealed class OrbitingWindUp : Component
{
    // Of the time from one attack to the next, but never longer than that.
    const float Part = .3f, Longest = .26f;
    const float Back = .3f, Lean = 14, SpringTime = .14f, Forth = .22f;

    float _drawn, _spring = SpringTime;

    /// <summary>It moves for nothing else.</summary>
    public required SceneObject Moved { get; init; }

    SimpleSkill? Skill => Object.Get<OrbitingGear>()?.Gear is { } gear && gear.Exists() && gear.ActiveSkill is { } skill && skill.Exists() && !skill.Data.ManualCast && !skill.Data.IsMelee() ? skill : null;

    protected override void OnUpdate()
    {
        var drawn = Skill is { } skill ? DrawnBy(skill) : 0;
        if (drawn == 0 && _drawn > .5f) _spring = 0;
        _drawn = drawn;
        if (drawn == 0 && _spring >= SpringTime) return;
        _spring = Math.Min(SpringTime, _spring + Time.Delta);
        // Past its place and back to it.
        var forth = drawn > 0 ? 0 : MathF.Sin(MathF.PI * _spring / SpringTime);
        (Moved.X, Moved.Rotation) = (Forth * forth - Back * drawn, Lean * drawn);
    }

    protected override void OnDisable()
    {
        (_drawn, _spring) = (0, SpringTime);
        (Moved.X, Moved.Rotation) = (0, 0);
    }

    /// <returns>From 0 to 1, at the moment of the attack.</returns>
    static float DrawnBy(SimpleSkill skill)
    {
        if (skill.AttackSpeed <= 0 || skill.CooldownReady || skill.InAnimation() || skill.CurrentTarget is not Component target || !target.Exists()) return 0;
        if (Vector2.Distance(skill.Owner.Object.WorldPosition, target.Object.WorldPosition) > skill.Range) return 0;
        var length = Math.Min(Longest, Part * skill.CooldownCalculated);
        return Ease.OutCubic.At(Math.Clamp(1 - skill.RemainTime / skill.AttackSpeed / length, 0, 1));
    }
}
