/*
 * Hooks gears into the game: one call to Register names their template, their merge and synergy
 * effects and their three popups.
 */
[assembly: Feature<GearFeature>]

namespace Game.Combat;

/// <summary>What gears add to the game.</summary>
sealed class GearFeature : IFeature
{
    public static void Register()
    {
        // Hands over the method itself; nothing is built here.
        Templates.Register("Templates/Gear", GearTemplate.Build);
        MergeVfx.Register();
        SynergyVfx.Register();
        Screens.Register(UINameType.Page_GearInfoPopup, GearInfoPopup.Build);
        Screens.Register(UINameType.Page_GearIntroInCombatPopup, GearIntroPopup.Build);
        Screens.Register(UINameType.Modal_GearLevel5Popup, GearLevel5Popup.Build);
    }
}
