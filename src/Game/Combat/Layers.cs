namespace Game.Combat;

/// <summary>The layers of trigger shapes in a run, and their masks.</summary>
public static class Layers
{
    public const int IgnoreRaycast = 2, Player = 6, Monsters = 7, Gears = 8, DropAreas = 9;
    public const int PlayerMask = 1 << Player, MonstersMask = 1 << Monsters, GearsMask = 1 << Gears, DropAreasMask = 1 << DropAreas;
}
