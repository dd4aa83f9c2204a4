namespace Game.Combat;

/// <summary>An edge of the field from which projectiles may bounce.</summary>
public class Wall : Component, INotHitVfxEffectTarget, INotCountBounceOnHit
{
    const float Thickness = 2, Height = 40;

    public Vector2 Normal { get; init; }

    /// <param name="side">-1 for the left edge of the view, 1 for the right one.</param>
    public static SceneObject Build(int side) => new("Wall")
    {
        Layer = Layers.IgnoreRaycast, Position = new(side * (RunLayout.ViewWidth + Thickness) / 2, 0),
        Components = [new Wall { Normal = new(-side, 0) }, new BoxCollider { Size = new(Thickness, Height) }],
    };
}
