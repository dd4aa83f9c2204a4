[assembly: Feature<HudFeature>]

namespace Game.Combat;

/// <summary>What the player can open while a run goes on.</summary>
sealed class HudFeature : IFeature
{
    public static void Register()
    {
        Screens.Register(UINameType.Page_GearStatusPopup, GearDamagePage.Build);
        Screens.Register(UINameType.Modal_SkillAcquired, SkillAcquiredPopup.Build);
    }
}
