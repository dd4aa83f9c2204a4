namespace Game.QuestSystem;

public class QuestData
{
    public int Id { get; init; }
    public QuestDefines Type { get; init; }
    /// <summary>What counts, written as the quest's type wants it.</summary>
    public string Params { get; init; } = "";
    public int TargetCount { get; init; }
}
