namespace WendleServices;

/// <summary>A worn item in an event's context.</summary>
public class EquipmentContextData
{
    public string id = "";
    /// <summary>In lower case.</summary>
    public string rarity = "";
    /// <summary>From 1.</summary>
    public int level;
}
