namespace Game;

/// <summary>One step of the first lessons.</summary>
public class FTUEData
{
    public string? key;
    public bool isCompleted;
}
