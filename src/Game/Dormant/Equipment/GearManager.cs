namespace Game;

/// <summary>For controls of a scene that give the player a gear.</summary>
public sealed class GearManager : Singleton<GearManager>
{
    public void AddGear(int gearId) => Globals.PlayerInfo.AddGear(gearId);
}
