using Newtonsoft.Json;

namespace WendleServices;

/// <summary>The bag in an event's context. The order of the members is their order in the JSON text.</summary>
public class BackpackContextData
{
    const int InBag = 2;

    /// <summary>One entry a gear, so equal ones repeat.</summary>
    public List<string> gears = [];
    /// <summary>The traits of the run.</summary>
    public List<int> buffs = [];
    public FieldContextData? field = new();
    public HandContextData? hand = new();

    public static BackpackContextData BuildFromSave(CombatSaveData? saveData)
    {
        if (saveData is null) return new();
        var gears = saveData.GearDatas?.Where(gear => gear.Location == InBag).ToArray() ?? [];
        var filled = gears.SelectMany(gear => gear.Positions).Select(position => position.Vector2Int).Distinct().Count();
        return new()
        {
            gears = [.. gears.Select(gear => $"gear_{gear.Id}")],
            buffs = [.. saveData.SelectedBuffIds?.Select(buff => buff.Id) ?? []],
            field = new() { filled = filled, empty = (saveData.BagSlotUnlockeds?.Length ?? 0) - filled },
            hand = new() { remaining = saveData.BenchCharges },
        };
    }

    /// <summary>For events that carry a map: there, cells and bench are texts that hold JSON.</summary>
    public Dictionary<string, object> ToDict() => new()
    {
        ["gears"] = gears,
        ["buffs"] = buffs,
        ["field"] = field is null ? "{}" : JsonConvert.SerializeObject(field),
        ["hand"] = hand is null ? "{}" : JsonConvert.SerializeObject(hand),
    };

    public string ToJson() => JsonConvert.SerializeObject(this);
}
