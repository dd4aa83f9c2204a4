namespace Game.Combat.SkillSystem;

public record struct EAoeParams
{
    public float EffectScale;
    public EAoeShape Shape;
    /// <summary>Width and height of a rectangle, the radius of a circle, the radius and the whole opening of a cone.</summary>
    public Vector2 AoeProperties;
    public Vector2 Origin;
    /// <summary>Where rectangle and cone point.</summary>
    public float Degrees;
    /// <summary>What it repeats.</summary>
    public IEffect? LinkedEffect;
}
