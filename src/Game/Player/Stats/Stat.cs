namespace Game;

/// <summary>A base value and what changes it. The value is worked out when it is read, and only if something changed.</summary>
public class Stat
{
    /// <summary>True when the modifier counts.</summary>
    public delegate bool GetValueCustomDelegate(StatModifier modifier);

    static readonly Comparison<StatModifier> ByOrder = (a, b) => a.Order.CompareTo(b.Order);

    readonly List<StatModifier> _modifiers = [];
    float _baseValue;
    float _value;
    bool _isDirty = true;

    public Stat(float baseValue, float cpModifier, float cpModifier2 = 0) : this(baseValue, 0, null, "", cpModifier, cpModifier2)
    {
    }

    public Stat(float baseValue, int id, string? icon, string name, float cpModifier, float cpModifier2 = 0)
    {
        _baseValue = baseValue;
        Id = id;
        Icon = icon;
        Name = name;
        CpModifier = cpModifier;
        CpModifier2 = cpModifier2;
    }

    /// <summary>A copy of its own with the same modifiers.</summary>
    public Stat(Stat from) : this(from._baseValue, from.Id, from.Icon, from.Name, from.CpModifier, from.CpModifier2)
    {
        _modifiers.AddRange(from._modifiers);
        _modifiers.Sort(ByOrder);
    }

    /// <summary>A <see cref="StatName"/>.</summary>
    public int Id { get; }
    /// <summary>Name of a sprite, or null.</summary>
    public string? Icon { get; }
    public string Name { get; }
    public string NameLocalized => Texts.Get(Name);
    /// <summary>What the stat adds to the combat power, and by what it multiplies it.</summary>
    public float CpModifier { get; }
    public float CpModifier2 { get; }

    public IReadOnlyList<StatModifier> Modifiers => _modifiers;

    /// <summary>Emits when a read worked the value out anew, also if it came out the same.</summary>
    public Subject<float> OnValueChanged { get; } = new();

    public float BaseValue
    {
        get => _baseValue;
        set
        {
            if (_baseValue == value) return;
            _baseValue = value;
            _isDirty = true;
        }
    }

    public float Value
    {
        get
        {
            if (!_isDirty) return _value;
            CalculateValue();
            OnValueChanged.OnNext(_value);
            return _value;
        }
    }

    /// <summary>Rounded down.</summary>
    public int IntValue => (int)MathF.Floor(Value);

    public void AddModifier(StatModifier modifier)
    {
        _isDirty = true;
        _modifiers.Add(modifier);
    }

    /// <summary>Takes over the modifiers that may be transferred.</summary>
    public void AddModifiers(Stat source)
    {
        for (int i = 0, count = source._modifiers.Count; i < count; i++)
            if (source._modifiers[i].CanTransfered) AddModifier(source._modifiers[i]);
    }

    public bool RemoveModifier(StatModifier modifier)
    {
        if (!_modifiers.Remove(modifier)) return false;
        _isDirty = true;
        return true;
    }

    public void RemoveAllModifiers()
    {
        if (_modifiers.Count == 0) return;
        _isDirty = true;
        _modifiers.Clear();
    }

    public bool RemoveAllModifiersFromSource(object? source)
    {
        var removed = false;
        for (var i = _modifiers.Count - 1; i >= 0; i--)
        {
            if (!_modifiers[i].FromSource(source)) continue;
            _modifiers.RemoveAt(i);
            removed = true;
        }
        _isDirty |= removed;
        return removed;
    }

    public bool HasAnyModifiersFromSource(object? source)
    {
        foreach (var modifier in _modifiers)
            if (modifier.FromSource(source)) return true;
        return false;
    }

    public void CalculateValue()
    {
        _modifiers.Sort(ByOrder);
        _value = _baseValue;
        _isDirty = false;
        var percentAdd = 0f;
        for (var i = 0; i < _modifiers.Count; i++)
        {
            if (_modifiers[i].Type == ModificationType.Override)
            {
                _value = _modifiers[i].Value;
                return;
            }
            Apply(i, ref _value, ref percentAdd);
        }
    }

    /// <summary>The value that it would have with only some of its modifiers. Overrides never count here.</summary>
    public float GetValueCustom(GetValueCustomDelegate? filter)
    {
        if (filter == null) return Value;

        var value = _baseValue;
        var percentAdd = 0f;
        for (var i = 0; i < _modifiers.Count; i++)
            if (filter(_modifiers[i])) Apply(i, ref value, ref percentAdd);
        return value;
    }

    void Apply(int index, ref float value, ref float percentAdd)
    {
        var modifier = _modifiers[index];
        switch (modifier.Type)
        {
            case ModificationType.Flat:
                value += modifier.Value;
                break;
            case ModificationType.PercentAdd:
                percentAdd += modifier.Value;
                // A run of added per cents counts as one, at its end.
                if (index + 1 < _modifiers.Count && _modifiers[index + 1].Type == ModificationType.PercentAdd) break;
                value += value * percentAdd;
                break;
            case ModificationType.PercentMul:
                value += value * modifier.Value;
                break;
        }
    }
}
