namespace Game.Combat;

/// <summary>One step of the fight in a direction.</summary>
public sealed class MoveByAction(SceneObject mover, Vector2 motion) : MoveToAction(mover, default)
{
    const float Nothing = .00001f;

    protected override Vector2 Destination => Mover.WorldPosition + (motion.Length() < Nothing ? Vector2.Zero : Vector2.Normalize(motion) * 1000);
}
