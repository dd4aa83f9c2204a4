namespace Game;

/// <summary>How one scene gives way to the next. Times are real seconds.</summary>
public sealed record LoadingSceneSettings
{
    /// <summary>Between two scenes of the game.</summary>
    public static readonly LoadingSceneSettings Default = new() { LoadingSceneName = "Loading" };

    /// <summary>The scene that covers the change, and whose <see cref="AdditiveSceneLoader"/> carries it out.</summary>
    public required string LoadingSceneName { get; init; }
    public float EntryFadeDuration { get; init; } = .3f;
    public float ExitFadeDuration { get; init; } = .3f;
    public Ease EntryTween { get; init; } = Ease.OutCubic;
    public Ease ExitTween { get; init; } = Ease.InCubic;
    public float BeforeEntryFadeDelay { get; init; }
    public float AfterEntryFadeDelay { get; init; }
    public float BeforeExitFadeDelay { get; init; }
}
