namespace Game.Combat;

/// <summary>The first time that the player meets a gear.</summary>
public sealed class GearIntroPopup() : GearShowPopup("GEARSHOW/Found")
{
    public const string ScreenName = "Page_GearIntroInCombatPopup";
    public const int Layer = 1;

    protected override bool IsSkillUnlocked => false;

    public void UpdateInfo(Gear gear, Action onEnd) => Show(gear, onEnd);

    internal static SceneObject Build() => Build(ScreenName, new GearIntroPopup());

    protected override string Pill(GearData data) => Texts.Get("GEARSHOW/New");
}
