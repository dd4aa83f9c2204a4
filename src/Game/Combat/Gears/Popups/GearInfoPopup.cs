#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class GearInfoPopup : Component
{
    public static GearInfoPopup? CurrentPopup { get; private set; }
    public static Subject<bool> ActiveChanged => throw new NotImplementedException();

    public const string ScreenName = "Page_GearInfoPopup";
    /// <summary>The navigator's layer on which it stands.</summary>
    public const int Layer = 0;

    /// <summary>The one that it explains.</summary>
    public Gear? Gear => throw new NotImplementedException();

    public void UpdateInfo(Gear? gear, GearData? gearData) => throw new NotImplementedException();
    public void UpdateStats() => throw new NotImplementedException();
    public void PopImmediately() => throw new NotImplementedException();
}
