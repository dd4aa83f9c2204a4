/*
 * Ties the equipment screens and their badges into the game. Register hands over a way to build
 * each screen under its name, not a finished screen, and badges use the same name as the sheet
 * they belong to. Begin listens for scene loads.
 */
[assembly: Feature<EquipmentFeature>]

namespace Game.EquipmentSystem;

/// <summary>What hero, gears and their fusing add to the game.</summary>
sealed class EquipmentFeature : IFeature
{
    public static void Register()
    {
        // Screens given ScreenLocation.Home are bound to that location; the receive, info and
        // revert popups leave it at the default.
        Screens.Register(UINameType.Sheet_Gear, static () => new GearUpgradePanel(), ScreenLocation.Home);
        Screens.Register(GearUIUpgradePopup.ScreenName, GearUIUpgradePopup.Build, ScreenLocation.Home);
        Screens.Register(GearUnlockReceivePopup.ScreenName, GearUnlockReceivePopup.Build);
        CallsToAction.Register(nameof(UINameType.Sheet_Gear), static badge => new ArmoryCTANotification { _notification = badge });
        Screens.Register(UINameType.Sheet_Inventory, static () => new InventoryPanel(), ScreenLocation.Home);
        CallsToAction.Register(nameof(UINameType.Sheet_Inventory), static badge => new InventoryCTANotification { _notification = badge });
        Screens.Register(UINameType.Modal_StarBreaking, GearCardStarBreakUI.Build, ScreenLocation.Home);
        Screens.Register(HeroesPanel.ScreenName, HeroesPanel.Build, ScreenLocation.Home);
        Screens.Register(HeroLevels.ScreenName, HeroLevels.Build, ScreenLocation.Home);
        Screens.Register(UINameType.Page_EquipmentInfoPopup, InfoPopup.Build);
        Screens.Register(UINameType.Modal_EquipmentRevertPreviewPopup, EquipmentRevertPreviewPopup.Build);
        Screens.Register(UINameType.Page_FusingPopup, FusingPopup.Build, ScreenLocation.Home);
        Screens.Register(UINameType.Sheet_EquipmentFuse, static () => new FusePanel(), ScreenLocation.Home);
    }

    /// <summary>
    /// Reading Instance is the whole point, and its value is thrown away. The handler is never
    /// removed, so a second call to Begin would make it run twice per load.
    /// </summary>
    public static void Begin() => Scenes.SceneLoaded += static scene =>
    {
        // From the first home on, so that no parcel stays shut.
        if (scene.Name == "Home") _ = GearCardStarBreakManager.Instance;
    };
}
