namespace Game.Combat;

/// <summary>What a gear is worth in numbers, with and without what buffs add. They hold until the next <see cref="Calculate"/>.</summary>
public class GearStats : Component
{
    static readonly Stat.GetValueCustomDelegate NotBuffed = NotBuff;

    StatPair _bounce, _pierce, _consecutive, _spread;

    /// <summary>Damage per second, times all that multiplies its projectiles.</summary>
    public float Power { get; private set; }
    public float PowerWithoutBuff { get; private set; }
    public float Dps { get; private set; }
    public float DpsWithoutBuff { get; private set; }
    /// <summary>Healing and shield of one cast.</summary>
    public float Hps { get; private set; }
    public float HpsWithoutBuff { get; private set; }
    public float Sps { get; private set; }
    public float SpsWithoutBuff { get; private set; }
    public float Cooldown { get; private set; }
    public float CooldownWithoutBuff { get; private set; }

    public Gear Gear => field ??= Object.Require<Gear>();

    // ---- the label with the power ----

    public required SceneObject CpUi { get; init; }
    public required WorldText CpText { get; init; }
    public required WorldText CpIncreaseText { get; init; }
    public float InitialCpScale { get; private set; } = 1;

    public void ShowCpUi(bool show)
    {
        CpUi.Active = show;
        CpUi.Scale = new(InitialCpScale);
        if (show) PositionCpUi();
    }

    public void PositionCpUi() => CpUi.WorldPosition = Object.WorldPosition + (Gear.Offset + Gear.GearData.MarkPosition.ToVector2()) * Gear.BagCell;

    public void UpdateCpText(float value, float increasedValue)
    {
        CpText.Text = BagGeneralStats.FormatStatValue(value, false);
        CpIncreaseText.Text = increasedValue > 0 ? "+" + BagGeneralStats.FormatStatValue(increasedValue, false) : "";
    }

    public void ScaleTextUp(float value) => Tween.Scale(CpUi, InitialCpScale + value, .1f);
    public void SetAlphaCpText(float value, float duration) => Tween.To(CpText, static text => text.Opacity, static (text, alpha) => text.Opacity = alpha, value, duration);
    public void ReduceAlphaCpText(float value, float min, float duration) => SetAlphaCpText(Math.Clamp(CpText.Opacity - value, min, 1), duration);

    public void IncreaseSortingOrderText(int value)
    {
        CpText.Order += value;
        CpIncreaseText.Order += value;
    }

    protected override void OnCreate() => InitialCpScale = CpUi.Scale.X;

    protected override void OnStart()
    {
        ShowCpUi(false);
        Calculate();
    }

    // ---- the numbers ----

    public static bool NotBuff(StatModifier modifier) => !modifier.IsBuff();

    public void Calculate()
    {
        Power = PowerWithoutBuff = Dps = DpsWithoutBuff = Hps = HpsWithoutBuff = Sps = SpsWithoutBuff = Cooldown = CooldownWithoutBuff = 0;
        _bounce = _pierce = _consecutive = _spread = default;
        if (!Gear.ActiveSkill.Exists()) return;
        // While a merge is previewed, what comes out of it counts.
        var next = Gear.MergeableGear is null ? null : Gear.MergeTo;
        if ((next is null ? Gear.ActiveSkill.Data : next.ActiveSkillData) is not { } skill) return;
        var power = Gear.StatHolder.Get(StatName.None);
        try
        {
            if (next is not null) power.BaseValue = next.GearPower;
            Cooldown = GetCooldown(skill, null);
            CooldownWithoutBuff = GetCooldown(skill, NotBuffed);
            CalculateEffects(skill);
        }
        finally
        {
            power.BaseValue = Gear.GearData.GearPower;
        }
        LoadSupportStats();
        CalculatePower();
    }

    /// <summary>All damage of the active skill by the second, with only some modifiers.</summary>
    public float CalculateDps(Stat.GetValueCustomDelegate? modifierFilter)
    {
        if (!Gear.ActiveSkill.Exists()) return 0;
        var skill = Gear.ActiveSkill.Data;
        var cooldown = skill.Cooldown / Gear.ActiveSkill.GetAttackSpeed(modifierFilter);
        var mods = Gear.GetBuffMods();
        var sum = 0f;
        foreach (var effect in skill.EffectDatas)
            if (CreateEffect(effect, modifierFilter) is EDamage damage) sum += damage.CalculateDamageAverage(skill.DpsMod, mods) / cooldown;
        return sum;
    }

    public StatPair GetStatValue(StatName statName) => new(GetStatValue(statName, null), GetStatValue(statName, NotBuffed));

    /// <summary>The hero's and the gear's, each rounded down.</summary>
    public int GetStatValue(StatName statName, Stat.GetValueCustomDelegate? modifierFilter) =>
        Floor(Gear.Owner?.StatHolder, statName, modifierFilter) + Floor(Gear.StatHolder, statName, modifierFilter);

    void CalculateEffects(SkillData skill)
    {
        var factor = 1f;
        foreach (var own in Gear.Skills) factor *= own.Data.DpsMod;
        var mods = Gear.GetBuffMods();
        foreach (var data in skill.EffectDatas)
        {
            CreateEffects(data, out var withBuff, out var withoutBuff, NotBuffed);
            switch (withBuff, withoutBuff)
            {
                case (EDamage damage, EDamage plain) when Dps == 0:
                    Dps += damage.CalculateDamageAverage(factor, mods) / Cooldown;
                    DpsWithoutBuff += plain.CalculateDamageAverage(factor, mods) / CooldownWithoutBuff;
                    break;
                case (EHeal heal, EHeal plain) when Hps == 0:
                    Hps += heal.CalculatedHealAmount;
                    HpsWithoutBuff += plain.CalculatedHealAmount;
                    break;
                case (EShield shield, EShield plain) when Sps == 0:
                    Sps += shield.CalculatedShieldAmount;
                    SpsWithoutBuff += plain.CalculatedShieldAmount;
                    break;
            }
        }
    }

    void LoadSupportStats()
    {
        _bounce = GetStatValue(StatName.MaxBounce);
        _pierce = GetStatValue(StatName.MaxPierce);
        _consecutive = GetStatValue(StatName.MaxConsecutiveProjectileNumber);
        _spread = GetStatValue(StatName.MaxSpreadProjectileNumber);
    }

    void CalculatePower()
    {
        Power = Dps * (_bounce.Value + 1) * (_pierce.Value + 1) * (_consecutive.Value + 1) * (_spread.Value + 1);
        PowerWithoutBuff = DpsWithoutBuff * (_bounce.ValueWithoutBuff + 1) * (_pierce.ValueWithoutBuff + 1) * (_consecutive.ValueWithoutBuff + 1) * (_spread.ValueWithoutBuff + 1);
    }

    void CreateEffects(EffectData data, out IEffect? withBuff, out IEffect? withoutBuff, Stat.GetValueCustomDelegate modifierFilter)
    {
        withBuff = CreateEffect(data, null);
        withoutBuff = CreateEffect(data, modifierFilter);
    }

    IEffect? CreateEffect(EffectData data, Stat.GetValueCustomDelegate? filter) =>
        EffectFactory.CreateEffect(new() { Caster = Gear.Owner, Gear = Gear, EffectData = data, NonCrit = true, StatModifierFilter = filter });

    float GetCooldown(SkillData skill, Stat.GetValueCustomDelegate? filter) => Math.Max(skill.MinCooldown, skill.Cooldown / Gear.ActiveSkill!.GetAttackSpeed(filter));

    static int Floor(IStatHolder? holder, StatName statName, Stat.GetValueCustomDelegate? filter) =>
        holder is null ? 0 : (int)MathF.Floor(holder.Get(statName).GetValueCustom(filter));

    public readonly record struct StatPair(int Value, int ValueWithoutBuff);
}
