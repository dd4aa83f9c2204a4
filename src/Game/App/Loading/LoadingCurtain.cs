namespace Game;

/// <summary>What the player sees while scenes change behind it.</summary>
public abstract class LoadingCurtain(string name) : Group(name)
{
    public const int AboveScreens = 500;

    public ProgressBar Bar { get; } = new(Tone.Gold);
    public Label StatusText { get; } = new("", Style.Caption);

    /// <summary>Covers the window.</summary>
    public abstract Tween Close(float duration);
    public abstract Tween Open(float duration);
}
