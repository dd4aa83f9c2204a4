namespace Game;

public class GearUpgradeLevelProgress
{
    /// <summary>A line of gear upgrades.</summary>
    public int Id;
    public int Level;
}
