[assembly: Feature<EquipmentFeature>]

namespace Game.EquipmentSystem;

/// <summary>What hero, gears and their fusing add to the game.</summary>
sealed class EquipmentFeature : IFeature
{
    public static void Register()
    {
        ComingScreen.Register(UINameType.Sheet_Gear, "NAVIGATION/Gears", "gear-1-3");
        ComingScreen.Register(UINameType.Sheet_Inventory, "NAVIGATION/Hero", "shield");
        ComingScreen.Register(UINameType.Sheet_EquipmentFuse, "NAVIGATION/GoTo_EquipmentFuse", "hammer");
    }
}
