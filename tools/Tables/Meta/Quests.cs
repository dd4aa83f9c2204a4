using Game.Data;
using Game.QuestSystem;

namespace Mislaid.Tables.Meta;

/// <summary>Gathers the quests of events and seasons: they share one table and one row of ids.</summary>
internal sealed class Quests
{
    readonly SortedDictionary<int, ExcelQuestData> _rows = [];

    public int Add(int id, QuestDefines kind, string target, int count)
    {
        _rows.Add(id, new ExcelQuestData { ID = id, Condition_Type = (int)kind, Quest_Target = target, Count = count });
        return id;
    }

    public void AddTo(ContentFiles files) => files.Table("Quest", _rows.Values);
}
