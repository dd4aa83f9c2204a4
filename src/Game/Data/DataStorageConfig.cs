namespace Game.Data;

/// <summary>Where the tables lie, if not in their usual folder.</summary>
public class DataStorageConfig
{
    public string Path { get; set; } = "";
}
