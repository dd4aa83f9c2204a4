namespace Game.Combat;

/// <summary>Two gears have become one of the highest level: the run holds its breath for it.</summary>
public sealed class GearLevel5Popup() : GearShowPopup("GEARSHOW/Pack")
{
    public const string ScreenName = "Modal_GearLevel5Popup";

    protected override bool IsSkillUnlocked => true;

    public void UpdateInfo(Gear gear, Action onPopComplete) => Show(gear, onPopComplete);

    internal static SceneObject Build() => Build(ScreenName, new GearLevel5Popup());

    protected override string Pill(GearData data) => Texts.Get("GEARSHOW/Level", data.MergeLevel);
}
