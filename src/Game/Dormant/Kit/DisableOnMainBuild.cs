namespace Game;

/// <summary>Marks what players never see.</summary>
public sealed class DisableOnMainBuild : Component
{
    protected override void OnCreate() => Object.Destroy();
}
