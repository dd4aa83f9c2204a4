namespace Game.Combat;

/// <summary>One hit.</summary>
public record struct DamageData
{
    /// <summary>What dealt it, mostly a skill.</summary>
    public object? Source;
    public float Damage;
    public bool Crit;
    /// <summary>Its element counters that of the target.</summary>
    public bool Effective;
    public bool Immune;
    public bool IsDodged;
    /// <summary>The point that was hit.</summary>
    public Vector2 Position;
    public bool DontShowTextDamage;
    public float FloatingTextScale;
    public Elemental Elemental;
    public bool IsSelfDamage;
    public int FloatingTextChannel;
}
