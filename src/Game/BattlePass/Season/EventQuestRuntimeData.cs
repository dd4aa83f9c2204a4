using Newtonsoft.Json;

namespace Game.BattlePass;

/// <summary>Where a quest stood when the season began. Member order is that of the stored text.</summary>
[JsonObject(MemberSerialization.Fields)]
public sealed class EventQuestRuntimeData
{
    public int questId;
    public int beginProgress;
    public bool isInitialized;
    public int target;
}
