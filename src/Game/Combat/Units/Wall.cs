namespace Game.Combat;

/// <summary>An edge of the field from which projectiles may bounce.</summary>
public class Wall : Component, INotHitVfxEffectTarget, INotCountBounceOnHit
{
    public Vector2 Normal { get; init; }
}
