namespace Game;

/// <summary>One number for how strong the player is: all stats by their weights, raised by the upgrades of the gears.</summary>
public class CombatPowerGetter : Component
{
    // That many gear lines count as a whole.
    const float GearLines = 15;

    float _statValue, _gearValue;

    /// <summary>By how much it changed, and what it is now.</summary>
    public event Action<float, float>? OnCombatPowerChangedEvent;

    public Label? CombatPowerText { get; init; }
    public float CombatPower { get; private set; }

    /// <summary>The figure for a strip of stats.</summary>
    public static StatFigure Build()
    {
        var figure = new StatFigure("sports-medal", Database.GetStat(StatName.None).Name);
        figure.Add(new CombatPowerGetter { CombatPowerText = figure.Value });
        return figure;
    }

    protected override void OnStart()
    {
        _statValue = GetStatValue();
        _gearValue = GetGearValue();
        UpdateCombatPower();
        Globals.PlayerInfo.OnStatChanged += OnStatChanged;
        Globals.PlayerInfo.OnGearStatChangedEvent += OnGearStatChanged;
    }

    protected override void OnDestroy()
    {
        Globals.PlayerInfo.OnStatChanged -= OnStatChanged;
        Globals.PlayerInfo.OnGearStatChangedEvent -= OnGearStatChanged;
    }

    void OnStatChanged()
    {
        _statValue = GetStatValue();
        UpdateCombatPower();
    }

    void OnGearStatChanged()
    {
        _gearValue = GetGearValue();
        UpdateCombatPower();
    }

    void UpdateCombatPower()
    {
        var before = CombatPower;
        CombatPower = _statValue * _gearValue;
        if (CombatPower == before) return;
        if (CombatPowerText is not null) CombatPowerText.Text = Texts.Compose(() => LargeNumberFormatterFloat.Format(CombatPower));
        OnCombatPowerChangedEvent?.Invoke(CombatPower - before, CombatPower);
    }

    static float GetStatValue()
    {
        float sum = 0, product = 1;
        foreach (var stat in Globals.PlayerInfo.Stats)
        {
            var value = stat.Value;
            // These do nothing at 1.
            if ((StatName)stat.Id is StatName.AttackSpeed or StatName.CritDamage or StatName.HealingProficiency or StatName.ShieldingProficiency) value -= 1;
            sum += value * stat.CpModifier;
            product *= value * stat.CpModifier2 + 1;
        }
        return product * sum;
    }

    static float GetGearValue()
    {
        var sum = 0f;
        foreach (var line in Database.AllGearMerges.Values)
            if (line.Gears.Count > 0 && line.Gears[0].GetGearUpgradeData().StatModifiers is [var first, ..]) sum += first.Value;
        return sum / GearLines + 1;
    }
}
