#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class GearLevel5Popup : Component
{
    public const string ScreenName = "Modal_GearLevel5Popup";

    public void UpdateInfo(Gear gear, Action onPopComplete) => throw new NotImplementedException();
}
