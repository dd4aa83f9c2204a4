/*
 * Holds the platform's keep-awake flag on from this component's start until its destruction.
 */
namespace Game;

public sealed class KeepScreenAwake : Component
{
    protected override void OnStart() => Engine.Current.Platform.KeepsScreenAwake = true;
    protected override void OnDestroy() => Engine.Current.Platform.KeepsScreenAwake = false;
}
