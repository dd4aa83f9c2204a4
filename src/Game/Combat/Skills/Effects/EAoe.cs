/*
 * Spreads a hit to the team mates around the unit it struck by running another effect on them. The
 * factory links the effect made last before this one, and the constructor fixes the size factor
 * from the stats. Execute then picks the units through Hits and lends the linked effect a scaled
 * intensity while it strikes them.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Repeats the effect before it on everybody of the target's team within a shape.</summary>
public class EAoe : IEffect
{
    readonly float _aoeSizeMultiplier = 1;
    EAoeParams _params;

    public EAoe(IEffectCaster? caster, IEffectGear? gear, Stat.GetValueCustomDelegate? filter, EAoeParams param)
    {
        _params = param;
        // Bonuses add up on top of 1: 0.2 from the caster and 0.3 from the gear give 1.5.
        _aoeSizeMultiplier += (caster?.StatHolder.GetValue(StatName.AoeSize, filter) ?? 0) + (gear?.StatHolder.GetValue(StatName.AoeSize, filter) ?? 0);
    }

    public float Intensity { get; set; } = 1;

    internal static void Register() => EffectFactory.Register("AOE", static p => new EAoe(p.Caster, p.Gear, p.StatModifierFilter, new()
    {
        EffectScale = p.EffectData.Params.GetFloat(0), Shape = TypeConverter.ToEnum(p.EffectData.Params.GetString(1), EAoeShape.Rect),
        AoeProperties = new(p.EffectData.Params.GetFloat(2), p.EffectData.Params.GetFloat(3)), Origin = p.Origin, Degrees = p.Angle, LinkedEffect = p.Effects is { Count: > 0 } made ? made[^1] : null,
    }));

    public void Execute(IEffectTarget? target)
    {
        if (_params.LinkedEffect is not { } linked || target is not Unit hit || !hit.Exists()) return;
        // An inactive target leaves the origin where it was.
        if (hit.Object.ActiveInHierarchy) _params.Origin = hit.Place;
        // A list of its own, taken before anybody is struck, so that deaths during the loop can't
        // disturb it.
        var units = ListUnits.GetByTeam(hit.team).Units.FindAll(unit => unit != hit && Hits(unit.Place));
        var before = linked.Intensity;
        linked.Intensity = before * _params.EffectScale;
        foreach (var unit in units) linked.Execute(unit);
        linked.Intensity = before;
    }

    bool Hits(Vector2 at)
    {
        var size = _params.AoeProperties;
        // The size factor widens a cone's radius but not its opening.
        return _params.Shape switch
        {
            EAoeShape.Rect => DrovikMath.PointInRectangle(_params.Origin, size * _aoeSizeMultiplier, _params.Degrees, at),
            EAoeShape.Circle => Vector2.Distance(_params.Origin, at) <= size.X * _aoeSizeMultiplier,
            EAoeShape.Cone => DrovikMath.PointInCone(_params.Origin, size.X * _aoeSizeMultiplier, size.Y, _params.Degrees, at),
            _ => false,
        };
    }
}
