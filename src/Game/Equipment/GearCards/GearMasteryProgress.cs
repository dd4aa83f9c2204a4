namespace Game;

public class GearMasteryProgress
{
    /// <summary>A group of gears.</summary>
    public int Id;
    public int Point;
    public int LevelClaimed;
}
