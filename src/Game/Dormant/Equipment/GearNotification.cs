namespace Game;

/// <summary>A badge on a toggle: something new was shown there. Whoever goes there has seen it.</summary>
public sealed class GearNotification : Component
{
    public required UiObject notification { get; init; }

    public void HandleGearShown() => notification.Active = true;

    protected override void OnCreate()
    {
        notification.Active = false;
        ((Toggle)Object).Changed += _ => notification.Active = false;
    }
}
