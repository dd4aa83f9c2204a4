/*
 * Works out a hit, applies it and passes on what follows from it. The constructor copies the
 * stats, rolls for a critical hit and computes a first figure without a target. Execute checks
 * target and caster, then DealDamage picks the formula by the target's team, lets the health take
 * the damage, and feeds the result to the event, the gear's log and the lifesteal. Derived effects
 * replace CalculateDamage, extend the stat reading or wrap Execute. The formulas leave their
 * findings in the flag fields, so DealDamage must calculate before it fills in the DamageData.
 */
namespace Game.Combat.SkillSystem;

/// <summary>
/// Takes life. The caster's and the gear's stats are read once, when the effect is made, and it rolls once whether it is
/// critical: all that this effect hits shares both. Who is hit decides which of the two formulas counts.
/// </summary>
public class EDamage : SafeDisposeable, IEffect
{
    readonly EDamageParams _params;
    readonly bool _isCrit;
    EDamageCasterData _casterData;
    /// <summary>
    /// Power and Attack are factors, so without a gear they have to be 1 and not 0.
    /// </summary>
    EDamageGearData _gearData = EDamageGearData.Default;
    /// <summary>
    /// The first three describe the latest calculation; the last one stays set for the life of the
    /// effect.
    /// </summary>
    bool _isEffective, _isImmune, _isDodged, _invokedDealDamageEvent;

    public EDamage(EDamageParams param)
    {
        _params = param;
        CalculatedDamage = CalculateDamage(param.Formula, null, null, Intensity);
    }

    public EDamage(IEffectCaster? caster, IEffectGear? gear, Stat.GetValueCustomDelegate? filter, EDamageParams param)
    {
        // Must be set first, since reading the stats needs the damage type and the attack type.
        // The virtual calls below run before the body of a derived constructor, so overrides can't
        // count on fields set there.
        _params = param;
        if (caster is not null) InitializeCasterData(caster, filter);
        if (gear is not null) InitializeGearData(gear, filter);
        // The rates of caster and gear add up: 0.1 and 0.15 make 0.25. NoCrit skips the roll.
        _isCrit = !param.NoCrit && Helper.Roll01(_casterData.CritRate + _gearData.CritRate);
        CalculatedDamage = CalculateDamage(param.Formula, null, null, Intensity);
    }

    public float Intensity { get; set; } = 1;
    /// <summary>What it is good for on nobody in particular; after a hit, what that was.</summary>
    public float CalculatedDamage { get; private set; }

    protected IEffectCaster? Caster => _casterData.Caster;
    protected float BaseDamage => _params.BaseDamage;
    protected Elemental DamageType => _params.DamageType;

    internal static void Register()
    {
        foreach (var key in (ReadOnlySpan<string>)["DMG", "DAMAGE"])
            EffectFactory.Register(key, static p => new EDamage(p.Caster, p.Gear, p.StatModifierFilter, EDamageParams.From(p)), kind: EffectKind.Damage);
    }

    public virtual void Execute(IEffectTarget? target)
    {
        if (!VerifyTarget(target, out var unit)) return;
        // Only a last will still strikes.
        if (Caster is Unit { health: { } own } && !own.IsAlive() && !(_params.Source is SimpleSkill skill && skill.Components.Exists(static c => c is OnDeathComponent))) return;
        DealDamage(unit);
    }

    /// <summary>An estimate for the gears' numbers: a hit as their cards tell it, with its share of critical ones. For effects that are made without any.</summary>
    /// <param name="mod1">How much of its time the skill strikes.</param>
    /// <param name="mod2">What others add to it.</param>
    public float CalculateDamageAverage(float mod1, List<float> mod2)
    {
        // Clamped, since a rate above 1 can't make more than every hit critical. With rate 0.25,
        // bonuses of 1 in all, mods of 0.2, a damage of 100 and mod1 of 0.5 it gives 1.2 * 1.25 *
        // 100 * 0.5 = 75.
        var rate = Math.Clamp(_casterData.CritRate + _gearData.CritRate, 0, 1);
        return (1 + mod2.Sum()) * (1 + rate * (_casterData.CritDamageMultiplierBonus + _gearData.CritDamageMultiplierBonus)) * CalculatedDamage * mod1;
    }

    protected override void DoDispose() { }

    protected virtual void InitializeCasterData(IEffectCaster caster, Stat.GetValueCustomDelegate? filter)
    {
        var stats = caster.StatHolder;
        _casterData = new()
        {
            Caster = caster,
            Attack = stats.GetValue(StatName.Attack, filter),
            CritRate = stats.GetValue(StatName.CritRate, filter),
            CritDamageMultiplierBonus = stats.GetValue(StatName.CritDamage, filter),
            ElementalPenetration = stats.GetValue(Of(StatName.ElementPhysicalMod), filter),
            ElementalDamageMulplierBonus = stats.GetValue(Of(StatName.PhysicalDamageScaleBonus), filter),
            LifeSteal = stats.GetValue(StatName.Lifesteal, filter),
            LifeStealOfAttackType = stats.GetValue(_params.AttackType == EDamageAttackType.Ranged ? StatName.RangeLifeStealBonus : StatName.MeleeLifeStealBonus, filter),
        };
    }

    protected virtual void InitializeGearData(IEffectGear gear, Stat.GetValueCustomDelegate? filter)
    {
        var stats = gear.StatHolder;
        // Replaces the default as a whole: a gear whose Power or Attack reads 0 brings the damage
        // to monsters down to 0.
        _gearData = new()
        {
            Power = stats.GetValue(StatName.None, filter),
            Attack = stats.GetValue(StatName.Attack, filter),
            CritRate = stats.GetValue(StatName.CritRate, filter),
            CritDamageMultiplierBonus = stats.GetValue(StatName.CritDamage, filter),
            ElementalPenetration = stats.GetValue(Of(StatName.ElementPhysicalMod), filter),
            ElementalDamageMulplierBonus = stats.GetValue(Of(StatName.PhysicalDamageScaleBonus), filter),
            LifeSteal = stats.GetValue(StatName.Lifesteal, filter),
        };
    }

    protected virtual float CalculateDamage(EDamageFormula formula, EnemyController? enemy, Unit? player, float intensity) =>
        formula == EDamageFormula.DamagingPlayer ? CalculateDamagingPlayer(player, intensity) : CalculateDamagingMonster(enemy, intensity);

    float CalculateDamagingPlayer(Unit? player, float intensity)
    {
        // Dodging is rolled anew for each target, unlike the critical hit.
        _isDodged = false;
        var factor = 1f;
        if (player is not null)
        {
            var stats = player.StatHolder;
            _isDodged = _params.Dodgeable && Helper.Roll01(stats.GetValue(StatName.DodgeRate));
            factor = (_isDodged ? 0 : 1) * (1 + _casterData.ElementalDamageMulplierBonus)
                * (1 - stats.GetValue(_params.AttackType == EDamageAttackType.Ranged ? StatName.AtktypeRangedMod : StatName.AtkTypeMeleeMod))
                * (1 - stats.GetValue(Of(StatName.ElementPhysicalMod))) * (1 - stats.GetValue(StatName.Defense));
        }
        // Neither the gear nor a critical hit counts against players. Base 2, attack 10, a ranged
        // modifier of 0.2 and a defense of 0.5, the rest 0, make 20 * 0.8 * 0.5 = 8.
        var damage = factor * (_params.BaseDamage * _casterData.Attack) * intensity;
        // A dodge brings the damage to 0 and therefore sets this flag as well.
        _isImmune = damage == 0;
        return damage;
    }

    float CalculateDamagingMonster(EnemyController? monster, float intensity)
    {
        // Bonuses of 0.5 and 0.25 make 1.75; without any bonus a critical hit is worth no more
        // than a plain one.
        var critical = _isCrit ? 1 + _casterData.CritDamageMultiplierBonus + _gearData.CritDamageMultiplierBonus : 1;
        // Without a monster, counter and resistance are 0, which gives the neutral figure the
        // constructor stores.
        var counter = monster is null ? 0 : Database.ElementCounterMod.GetMod(_params.DamageType, monster.MonsterData.Elemental);
        // Below 0 it is a weakness.
        var resistance = monster is null ? 0 : MathF.Min(1, monster.Unit.StatHolder.GetValue(Of(StatName.PhysicalDamageResistance)));
        // Resistance is capped at 1, so it can't turn damage into its opposite. A resistance of
        // 0.25 and a counter of 0.5, the rest 0, make 0.75 * 1.5 = 1.125; a resistance of -0.5
        // alone makes 1.5.
        var factor = (1 - resistance) * (1 + counter + _casterData.ElementalPenetration + _gearData.ElementalPenetration)
            * (1 + _casterData.ElementalDamageMulplierBonus + _gearData.ElementalDamageMulplierBonus);
        (_isEffective, _isImmune) = (counter > 0, factor == 0);
        // Immunity was judged by the factor alone: an attack of 0 deals nothing but doesn't count
        // as immune.
        return factor * critical * (_casterData.Attack * _gearData.Attack) * (_params.BaseDamage * _gearData.Power) * intensity;
    }

    protected void DealDamage(Unit target)
    {
        // The target's team decides here, not the formula in the parameters.
        CalculatedDamage = target.team == Team.TeamA
            ? CalculateDamage(EDamageFormula.DamagingPlayer, null, target, Intensity)
            : CalculateDamage(EDamageFormula.DamagingMonster, target.Object.Get<EnemyController>(), target, Intensity);
        var skill = (_params.Source as SimpleSkill).OrNull();
        var data = new DamageData
        {
            Source = _params.Source, Damage = CalculatedDamage, Crit = _isCrit, Effective = _isEffective, Immune = _isImmune, IsDodged = _isDodged, Position = _params.Position,
            FloatingTextScale = skill?.Data.FloatingTextScale ?? 1, Elemental = _params.DamageType, IsSelfDamage = target == Caster as Unit, FloatingTextChannel = _params.FloatingTextChannel,
        };
        // From here on counts what the health reports as taken, not what was calculated.
        var amount = data.Damage = target.health.TakeDamage(data);
        // Told once per effect: of five units hit, just the first raises the event.
        if (!_invokedDealDamageEvent && Caster is Unit caster)
        {
            _invokedDealDamageEvent = true;
            caster.InvokeDealDamageEvent(data, target.health);
        }
        if (skill?.Gear.OrNull() is { } gear) gear.Object.Get<GearLog>()?.Log(amount, GearLogType.Damage);
        HealByLifesteal(amount);
    }

    protected static bool VerifyTarget(IEffectTarget? target, [NotNullWhen(true)] out Unit? unit)
    {
        unit = target as Unit;
        return VerifyTarget(unit);
    }

    protected static bool VerifyTarget([NotNullWhen(true)] Unit? unit) => unit.Exists() && unit.Object.ActiveInHierarchy && unit.health?.IsAlive() == true;

    void HealByLifesteal(float damage)
    {
        // All shares add up: 0.1 and 0.05 of 40 damage heal 6. The caster has to pass the same
        // check as a target, so a dead one isn't healed.
        var rate = _params.LifeSteal + _casterData.LifeSteal + _gearData.LifeSteal + _casterData.LifeStealOfAttackType;
        if (rate <= 0 || !VerifyTarget(Caster as IEffectTarget, out var caster)) return;
        caster.health.Heal(new() { Source = _params.Source, Value = rate * damage, FloatingTextScale = 1 });
        // Some strike many times in a second.
        if (damage > 0 && caster.health.LifestealFeedback is { IsPlaying: false } drained) drained.Play();
    }

    /// <summary>The stat of this element among the five that begin there.</summary>
    StatName Of(StatName first) => first + (int)_params.DamageType;
}
