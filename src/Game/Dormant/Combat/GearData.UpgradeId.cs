namespace Game;

public partial class GearData
{
    /// <summary>The gear's id with the level of its upgrade behind it: 1203 at level 0 is 12030.</summary>
    public int CurrentGearUpgradeId() => int.Parse($"{Id}{UpgradeLevel}", CultureInfo.InvariantCulture);
}
