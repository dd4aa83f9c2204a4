namespace Game.Combat;

/// <summary>How a gear swings: up and back over its victim, a pause, and through.</summary>
public sealed class FloatGearSlashingProfile
{
    public float TimeScale { get; init; } = 1;
    public int RecoilAngle { get; init; } = 120;
    /// <summary>Between which angles it waits to strike.</summary>
    public Vector2 RecoilAnglerRange { get; init; }
    public float RecoilAngleDuration { get; init; } = .5f;
    public float ToSwingPositionDuration { get; init; } = .5f;
    public float MinDistanceByRange { get; init; }
    public float SlashStartDelay { get; init; } = .1f;
    public Curve SlashXTween { get; init; } = Curve.Linear;
    public Ease SlashYEase { get; init; }
    public Ease SlashRotationEase { get; init; }
    public float SlashDuration { get; init; } = .2f;
    public int EndSlashAngle { get; init; } = -90;
    public float SlashEndDelay { get; init; } = .1f;
    public float BackDuration { get; init; } = .3f;
}
