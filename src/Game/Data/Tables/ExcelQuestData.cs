namespace Game.Data;

/// <summary>A row of QuestConfig: its fields are the columns.</summary>
public sealed class ExcelQuestData
{
    public int ID;
    public int Condition_Type;
    public string Quest_Target = "";
    public int Count;
}
