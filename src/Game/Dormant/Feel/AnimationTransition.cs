namespace Game;

/// <summary>Lets one animated object take the place of another.</summary>
public sealed class AnimationTransition : Component
{
    public required SceneObject Previous { get; init; }
    public required SceneObject Next { get; init; }

    public void Transition() => (Previous.Active, Next.Active) = (false, true);
}
