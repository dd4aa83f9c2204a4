namespace Game;

/// <summary>Plays one animation when its toggle goes on and another when it goes off.</summary>
public sealed class NavigationArmoryButton : Component
{
    public required Toggle Toggle { get; init; }
    public required Animator Animator { get; init; }
    public string OnAnimationName { get; init; } = "Push";
    public string OffAnimationName { get; init; } = "Release";

    public void OnToggled(bool isOn) => Animator.Play(isOn ? OnAnimationName : OffAnimationName);

    protected override void OnStart()
    {
        Toggle.Changed += OnToggled;
        if (Toggle.IsOn) OnToggled(true);
    }
}
