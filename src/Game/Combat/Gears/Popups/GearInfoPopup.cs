#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class GearInfoPopup : Component
{
    public static GearInfoPopup? CurrentPopup { get; private set; }
    public static Subject<bool> ActiveChanged => throw new NotImplementedException();

    public void UpdateStats() => throw new NotImplementedException();
    public void PopImmediately() => throw new NotImplementedException();
}
