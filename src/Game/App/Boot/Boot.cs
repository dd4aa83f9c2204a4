namespace Game;

/// <summary>Says how many frames a second the game wants.</summary>
public sealed class Boot : Component
{
    public const int FrameRate = 60;

    public int TargetFrameRate { get; init; } = FrameRate;

    protected override void OnStart() => Engine.Current.TargetFrameRate = TargetFrameRate;
}
