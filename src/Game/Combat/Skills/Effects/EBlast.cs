namespace Game.Combat.SkillSystem;

/// <summary>Damage that also strikes those around the point of the hit.</summary>
public class EBlast : EDamage
{
    readonly EBlastParams _blastParams;
    // Set by the base's constructor.
    float _sizeBonus;

    public EBlast(IEffectCaster? caster, IEffectGear? gear, Stat.GetValueCustomDelegate? filter, EDamageParams param, EBlastParams blastParams) : base(caster, gear, filter, param) => _blastParams = blastParams;

    internal static new void Register() => EffectFactory.Register("BLAST", static p =>
        new EBlast(p.Caster, p.Gear, p.StatModifierFilter, EDamageParams.From(p), new(p.EffectData.Params.GetFloat(3), p.EffectData.Params.GetFloat(4), p.Origin)), kind: EffectKind.Damage);

    public override void Execute(IEffectTarget? target)
    {
        if (!VerifyTarget(target, out var hit)) return;
        DefaultSoundConfig.PlaySound("Sound_Skill_Explosion", cooldown: .15f);
        var radius = _blastParams.BlastRadius * (1 + _sizeBonus);
        // On the ground below the hit: a tall one is hit far above its neighbours' feet.
        var centre = new Vector2(_blastParams.Origin.X - hit.Aside.X, hit.Place.Y);
        // All who stand there now: some will fall, and their end may bring others.
        var units = ListUnits.GetByTeam(hit.team).Units.FindAll(unit => Vector2.Distance(unit.Place, centre) <= radius);
        foreach (var unit in units)
        {
            Intensity = unit == hit ? 1 : _blastParams.DamagePercent;
            base.Execute(unit);
        }
    }

    protected override void InitializeCasterData(IEffectCaster caster, Stat.GetValueCustomDelegate? filter)
    {
        base.InitializeCasterData(caster, filter);
        _sizeBonus += caster.StatHolder.GetValue(StatName.AoeSize, filter);
    }

    protected override void InitializeGearData(IEffectGear gear, Stat.GetValueCustomDelegate? filter)
    {
        base.InitializeGearData(gear, filter);
        _sizeBonus += gear.StatHolder.GetValue(StatName.AoeSize, filter);
    }
}
