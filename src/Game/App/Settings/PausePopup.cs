namespace Game.Combat;

/// <summary>Lets the game stand still for as long as its popup shows. Several don't get in each other's way.</summary>
public class PausePopup : Component
{
    TimeHold? _hold;

    protected override void OnEnable() => _hold = Time.Hold(this);
    protected override void OnDisable() => _hold?.Dispose();
}
