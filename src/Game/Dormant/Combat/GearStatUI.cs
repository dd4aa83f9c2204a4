/*
 * Boils a gear's worth down to one number and shows it with an icon and a colour. Initialize must
 * come first, as it fetches the gear and measures BasePower. CompareCurrentAndNewPower then weighs
 * the gear without a neighbour's buffs against CurrentPower; afterwards SaveNewPower makes a fresh
 * measurement the yardstick, or SetDefaultPower returns to BasePower.
 */
namespace Game.Combat;

/// <summary>A plain label with one number for what a gear is worth, green or red while a neighbour's help is weighed.</summary>
public class GearStatUI : Component
{
    /// <summary>
    /// Turns the pixels of a picture into half its size in units, at 100 pixels a unit: 300 pixels
    /// give 1.5.
    /// </summary>
    const float PixelsInHalf = 200;

    Gear _gear = null!;

    public required SceneObject Ui { get; init; }
    public required WorldText PowerTxt { get; init; }
    public required SpriteRenderer PowerIcon { get; init; }
    public Sprite? CommonIcon { get; init; }
    public Sprite? HasBuffIcon { get; init; }
    public Sprite? HasDebuffIcon { get; init; }

    public float BasePower { get; private set; }
    public float CurrentPower { get; private set; }
    public float NewPower { get; private set; }

    public void Initialize()
    {
        _gear = Object.Require<Gear>();
        BasePower = CurrentPower = NewPower = CalculatePower(null);
        UpdatePowerText(BasePower);
        SetupUIPosition();
    }

    /// <param name="exludeBuffSource">What this gear gives doesn't count.</param>
    public float CalculatePower(Gear? exludeBuffSource)
    {
        if (!_gear.ActiveSkill.Exists()) return 0;
        var skill = _gear.ActiveSkill;
        var cooldown = skill.CooldownCalculated;
        float heal = 0, shield = 0;
        // The first damage effect settles the result at once and drops any heal or shield summed
        // before it. Only a skill without damage is measured by what it heals, shields and adds to
        // health.
        foreach (var data in skill.Data.EffectDatas)
        {
            if (EffectFactory.IsDamage(data.Type))
            {
                var rate = Read(StatName.CritRate);
                // The bracket is the average factor of critical hits: a rate of .2 with a critical
                // damage of 2 gives .8 + .4 = 1.2.
                return skill.AttackSpeed * Read(StatName.None) * (1 - rate + rate * Read(StatName.CritDamage)) * 10;
            }
            // The effect is built only to read its calculated amount; it isn't executed here.
            switch (EffectFactory.CreateEffect(new() { Caster = _gear.Owner, Gear = _gear, EffectData = data }))
            {
                case EHeal effect: heal += effect.CalculatedHealAmount / cooldown; break;
                case EShield effect: shield += effect.CalculatedShieldAmount / cooldown; break;
            }
        }
        var health = _gear.Owner?.StatHolder.Get(StatName.MaxHealth);
        // What the gear's own skills add to the owner's maximum health: 120 with their modifiers
        // against 100 without them counts as 20. A loss counts as 0.
        var gain = health is null ? 0 : Math.Max(0, health.Value - health.GetValueCustom(modifier => !IsBuffFromGear(modifier, _gear)));
        return (shield + heal + gain) * 10;

        float Read(StatName stat) => _gear.StatHolder.Get(stat).GetValueCustom(exludeBuffSource is null ? null : modifier => !IsBuffFromGear(modifier, exludeBuffSource));
    }

    public void UpdatePowerText(float power) => PowerTxt.Text = ToDisplayPower(power).ToString(CultureInfo.InvariantCulture);

    /// <summary>At the side of the picture that the footprint asks for.</summary>
    public void SetupUIPosition()
    {
        var grid = _gear.GearData.GridData;
        var (width, height) = _gear.Icon is { } icon ? (icon.Size.Width, icon.Size.Height) : (0, 0);
        // Left and Right stand half a unit inside the picture's edge, Top and Bot right on it. A
        // picture 300 pixels wide gives -1 for Left and 1 for Right.
        Ui.Position = new(
            grid.UiHorizontalAlignment switch { HorizontalAlignment.Left => .5f - width / PixelsInHalf, HorizontalAlignment.Right => width / PixelsInHalf - .5f, _ => 0 },
            grid.UiVerticalAlignment switch { VerticalAlignment.Top => height / PixelsInHalf, VerticalAlignment.Bot => -height / PixelsInHalf, _ => 0 });
    }

    /// <summary>
    /// Modifiers whose source isn't a SimpleSkill belong to no gear and therefore stay in when a
    /// gear is excluded.
    /// </summary>
    public static bool IsBuffFromGear(StatModifier modifier, Gear gear) => modifier.Source is SimpleSkill skill && gear.Skills.Contains(skill);

    /// <returns>1 when the gear is worth more now, -1 when less, else 0.</returns>
    public int CompareCurrentAndNewPower(Gear? exludeBuffGear)
    {
        NewPower = CalculatePower(exludeBuffGear);
        UpdatePowerText(NewPower);
        // Compares the whole numbers that the player reads: 12.1 to 12.8 is no change, 12.9 to
        // 13.1 is a gain. CurrentPower stays as it is, so repeated calls measure against the same
        // value.
        var change = ToDisplayPower(NewPower).CompareTo(ToDisplayPower(CurrentPower));
        Show(change switch { > 0 => HasBuffIcon, < 0 => HasDebuffIcon, _ => CommonIcon }, change switch { > 0 => new(0, 255, 0), < 0 => new(255, 0, 0), _ => SKColors.White });
        return change;
    }

    public static int ToDisplayPower(float power) => (int)MathF.Floor(power);

    /// <summary>
    /// Goes back to the number measured in Initialize, not to the last one saved, and calculates
    /// nothing anew.
    /// </summary>
    public void SetDefaultPower()
    {
        CurrentPower = BasePower;
        UpdatePowerText(CurrentPower);
        SetDefaultUi();
    }

    public void SetDefaultUi() => Show(CommonIcon, SKColors.White);

    /// <summary>
    /// Measures with all buffs included and makes that the value for later comparisons; BasePower
    /// keeps its old number.
    /// </summary>
    public void SaveNewPower()
    {
        CurrentPower = NewPower = CalculatePower(null);
        UpdatePowerText(CurrentPower);
        SetDefaultUi();
    }

    void Show(Sprite? icon, SKColor colour)
    {
        PowerIcon.Sprite = icon;
        PowerTxt.Style = PowerTxt.Style with { Color = colour };
    }
}
