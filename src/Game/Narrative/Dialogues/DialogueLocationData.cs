namespace Game.DialougeSystem;

/// <summary>Which conversation plays at which moment of a run.</summary>
public class DialogueLocationData
{
    /// <summary>The script's name without its leading underscore.</summary>
    public string DialogueScriptName { get; init; } = "";
    public string LocationData { get; init; } = "";
    public float Delay { get; init; }
    public string UIPosition { get; init; } = "";
    public float Chances { get; init; } = 1;
}
