namespace Game;

/// <summary>A data asset with one curve; constantly 1 until drawn.</summary>
public sealed class AnimationCurveSO
{
    public Curve Curve { get; init; } = new((0, 1), (1, 1));
}
