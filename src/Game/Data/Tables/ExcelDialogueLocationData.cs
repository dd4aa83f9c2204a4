namespace Game.Data;

/// <summary>A row of DialogueLocationConfig: its fields are the columns.</summary>
public sealed class ExcelDialogueLocationData
{
    public string DialogueID = "";
    public string LocationData = "";
    public float Delay;
    public string UI_Position = "";
    public string Chances = "";
}
