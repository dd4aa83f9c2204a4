/*
 * Works out a gear's numbers and runs the label that can show them. Calculate clears everything,
 * builds each effect of the active skill twice, once with all modifiers and once without buffs,
 * and then multiplies the damage per second by what extra shots bring. Its steps depend on their
 * order: effects need the cooldowns, and power needs both the damage and the support stats. The
 * label doesn't read these results; whoever calls UpdateCpText passes the sum in.
 */
namespace Game.Combat;

/// <summary>What a gear is worth in numbers, with and without what buffs add. They hold until the next <see cref="Calculate"/>.</summary>
public class GearStats : Component
{
    /// <summary>
    /// The filter for all readings "without buff"; a null filter stands for the full value.
    /// </summary>
    static readonly Stat.GetValueCustomDelegate NotBuffed = NotBuff;
    /// <summary>Of the cells below it, for the label without its outline.</summary>
    const float LabelRoom = .84f;

    /// <summary>
    /// Filled by LoadSupportStats and read by CalculatePower, within one Calculate.
    /// </summary>
    StatPair _bounce, _pierce, _consecutive, _spread;

    /// <summary>Damage per second, with all that traits and neighbours change in its shots.</summary>
    public float Power { get; private set; }
    public float PowerWithoutBuff { get; private set; }
    public float Dps { get; private set; }
    public float DpsWithoutBuff { get; private set; }
    /// <summary>Healing and shield of one cast.</summary>
    public float Hps { get; private set; }
    public float HpsWithoutBuff { get; private set; }
    public float Sps { get; private set; }
    public float SpsWithoutBuff { get; private set; }
    /// <summary>
    /// In seconds between casts, never below the skill's MinCooldown; 0 when there is no active
    /// skill to measure.
    /// </summary>
    public float Cooldown { get; private set; }
    public float CooldownWithoutBuff { get; private set; }

    public Gear Gear => field ??= Object.Require<Gear>();

    // ---- the label with the power ----

    public required SceneObject CpUi { get; init; }
    public required WorldText CpText { get; init; }
    /// <summary>
    /// The scale that the template gave the label, read once in OnCreate. ShowCpUi returns to it
    /// and ScaleTextUp counts from it.
    /// </summary>
    public float InitialCpScale { get; private set; } = 1;

    /// <summary>
    /// Sets the scale back even when hiding, so that an earlier ScaleTextUp doesn't linger.
    /// </summary>
    public void ShowCpUi(bool show)
    {
        CpUi.Active = show;
        CpUi.Scale = new(InitialCpScale);
        if (show) PositionCpUi();
    }

    /// <summary>In the middle of the row of cells that its mark names.</summary>
    public void PositionCpUi()
    {
        var (middle, _) = LabelRow;
        CpUi.WorldPosition = Object.WorldPosition + (Gear.Offset + new Vector2(middle, Gear.GearData.MarkPosition.Y)) * Gear.BagCell;
    }

    /// <summary>One sum; green while more is in it than the gear's own.</summary>
    public void UpdateCpText(float value, float increasedValue)
    {
        CpText.Text = BagGeneralStats.FormatStatValue(value, false);
        CpText.Style = CpText.Style with { Color = increasedValue > 0 ? Palette.GreenLight : SKColors.White };
    }

    /// <summary>Never over a neighbour.</summary>
    public void ScaleTextUp(float value)
    {
        // The largest local scale at which the text still fits its row: the row's width in canvas
        // units, over the text's width, over the parent's scale. Math.Max keeps an empty text from
        // dividing by zero.
        var room = LabelRow.Cells * Gear.BagCell * LabelRoom * Camera.CanvasUnits / Math.Max(1, CpText.Size.Width) / (CpUi.Parent?.WorldScale.X ?? 1);
        // Counts from the initial scale, so repeated calls don't add up. Where the room is smaller
        // than that scale, the label shrinks instead.
        Tween.Scale(CpUi, Math.Min(InitialCpScale + value, room), .1f);
    }

    public void SetAlphaCpText(float value, float duration) => Tween.To(CpText, static text => text.Opacity, static (text, alpha) => text.Opacity = alpha, value, duration);
    /// <summary>
    /// Stops at min: from opacity 1, a value of .4 with min .7 ends at .7. A min above 1 makes
    /// Math.Clamp throw.
    /// </summary>
    public void ReduceAlphaCpText(float value, float min, float duration) => SetAlphaCpText(Math.Clamp(CpText.Opacity - value, min, 1), duration);

    /// <summary>
    /// Relative, so the same amount negated takes it back.
    /// </summary>
    public void IncreaseSortingOrderText(int value) => CpText.Order += value;

    (float Middle, int Cells) LabelRow
    {
        get
        {
            // Cells at x 0, 1 and 2 in the mark's row give middle 1 and 3 cells. If no cell lies
            // in that row, the mark's own column counts as a row of one.
            var row = Gear.PlacementPoints.Where(cell => cell.Y == Gear.GearData.MarkPosition.Y).Select(static cell => cell.X).DefaultIfEmpty(Gear.GearData.MarkPosition.X).ToList();
            return ((row.Min() + row.Max()) / 2f, row.Max() - row.Min() + 1);
        }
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
        // Cleared first, because both early returns below must leave zeros and not the numbers of
        // an earlier state, and because CalculateEffects takes 0 to mean "not found yet".
        Power = PowerWithoutBuff = Dps = DpsWithoutBuff = Hps = HpsWithoutBuff = Sps = SpsWithoutBuff = Cooldown = CooldownWithoutBuff = 0;
        _bounce = _pierce = _consecutive = _spread = default;
        if (!Gear.ActiveSkill.Exists()) return;
        // While a merge is previewed, what comes out of it counts.
        var next = Gear.MergeableGear is null ? null : Gear.MergeTo;
        if ((next is null ? Gear.ActiveSkill.Data : next.ActiveSkillData) is not { } skill) return;
        // The preview borrows this gear's own stat: its base becomes the next gear's power while
        // cooldowns and effects are read. The finally block puts GearData.GearPower back even if
        // an effect throws; otherwise the gear would keep the strength of a merge that hasn't
        // happened.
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
        CalculatePower(skill);
    }

    /// <summary>All damage of the active skill by the second, with only some modifiers.</summary>
    public float CalculateDps(Stat.GetValueCustomDelegate? modifierFilter)
    {
        if (!Gear.ActiveSkill.Exists()) return 0;
        var skill = Gear.ActiveSkill.Data;
        // Cooldown 2 at attack speed 1.25 gives 1.6 seconds, so an average of 40 damage counts as
        // 25. Unlike GetCooldown, this applies no MinCooldown.
        var cooldown = skill.Cooldown / Gear.ActiveSkill.GetAttackSpeed(modifierFilter);
        var mods = Gear.GetBuffMods();
        var sum = 0f;
        // Adds up all damage effects, while CalculateEffects stops at the first that isn't 0, and
        // weighs them by the active skill's DpsMod alone.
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
        // The DpsMod of all the gear's skills multiplied: 1.5 and 2 make 3. It scales damage only,
        // not healing or shield.
        var factor = 1f;
        foreach (var own in Gear.Skills) factor *= own.Data.DpsMod;
        var mods = Gear.GetBuffMods();
        foreach (var data in skill.EffectDatas)
        {
            CreateEffects(data, out var withBuff, out var withoutBuff, NotBuffed);
            switch (withBuff, withoutBuff)
            {
                // The guard lets only the first effect with a result count; one that comes to 0
                // leaves the place to the next. Healing and shield below follow the same rule, but
                // stay per cast and aren't divided by the cooldown.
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

    void CalculatePower(SkillData skill)
    {
        // Each side uses its own extras, so buffs that add shots raise Power and leave
        // PowerWithoutBuff alone.
        Power = Dps * ShotsGain(skill, _bounce.Value, _pierce.Value, _consecutive.Value, _spread.Value);
        PowerWithoutBuff = DpsWithoutBuff * ShotsGain(skill, _bounce.ValueWithoutBuff, _pierce.ValueWithoutBuff, _consecutive.ValueWithoutBuff, _spread.ValueWithoutBuff);
    }

    /// <summary>
    /// How much more often a cast hits with these added to its own. Blades know nothing of shots, and each way to fly has
    /// its own way to go on.
    /// </summary>
    internal static float ShotsGain(SkillData skill, int bounce = 0, int pierce = 0, int bursts = 0, int spread = 0)
    {
        if (skill.ProjectileBehaviour == "" || skill.IsMelee()) return 1;
        // Bursts and spread multiply: 1 burst plus 1 is twice, 2 spread plus 1 is 1.5 times,
        // together 3 times.
        var shots = More(skill.ConsecutiveProjectileNumber, bursts) * More(skill.SpreadProjectileNumber, spread);
        // For "Bullet" and "Follow" only the larger of pierce and bounce counts. With own pierce 1
        // and bounce 0, 3 more bounces give (1 + 3) / (1 + 1) = 2, but 1 more bounce gives 1, no
        // gain.
        return shots * skill.ProjectileBehaviour switch
        {
            "Bullet" or "Follow" => (1f + Math.Max(skill.Pierce + pierce, skill.Bounce + bounce)) / (1 + Math.Max(skill.Pierce, skill.Bounce)),
            "Beam" or "Bomb" => More(1 + skill.Bounce, bounce),
            "Orbit" => More(1 + skill.Pierce, pierce),
            _ => 1,
        };

        // With none of its own the factor stays 1, which also avoids a division by zero.
        static float More(int own, int added) => own > 0 ? (float)(own + added) / own : 1;
    }

    void CreateEffects(EffectData data, out IEffect? withBuff, out IEffect? withoutBuff, Stat.GetValueCustomDelegate modifierFilter)
    {
        withBuff = CreateEffect(data, null);
        withoutBuff = CreateEffect(data, modifierFilter);
    }

    /// <summary>
    /// NonCrit is set for both readings, so the two differ only by the filter. A null result
    /// matches no case in CalculateEffects and adds nothing.
    /// </summary>
    IEffect? CreateEffect(EffectData data, Stat.GetValueCustomDelegate? filter) =>
        EffectFactory.CreateEffect(new() { Caster = Gear.Owner, Gear = Gear, EffectData = data, NonCrit = true, StatModifierFilter = filter });

    /// <summary>
    /// Cooldown 1 at attack speed 4 would be .25; a MinCooldown of .5 holds it at .5. The speed is
    /// this gear's even in a preview, and the caller must have checked that ActiveSkill exists.
    /// </summary>
    float GetCooldown(SkillData skill, Stat.GetValueCustomDelegate? filter) => Math.Max(skill.MinCooldown, skill.Cooldown / Gear.ActiveSkill!.GetAttackSpeed(filter));

    /// <summary>
    /// A missing holder, such as that of a gear without owner, counts as 0. Cutting before adding
    /// matters: 1.6 and 1.6 make 2, not 3.
    /// </summary>
    static int Floor(IStatHolder? holder, StatName statName, Stat.GetValueCustomDelegate? filter) =>
        holder is null ? 0 : (int)MathF.Floor(holder.GetValue(statName, filter));

    public readonly record struct StatPair(int Value, int ValueWithoutBuff);
}
