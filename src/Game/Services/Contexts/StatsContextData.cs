using Newtonsoft.Json;

namespace WendleServices;

/// <summary>How strong the player is, in an event's context. The order of the members is their order in the JSON text.</summary>
public class StatsContextData
{
    public EquipmentContextData? weapon;
    public EquipmentContextData? armor;
    public EquipmentContextData? necklace;
    public EquipmentContextData? helmet;
    public int talent_level;
    public int talent_level_1;
    public HandContextData? hand;

    /// <param name="hand">The bench's use in the whole level.</param>
    public static StatsContextData Build(PlayerInfo playerInfo, HandContextData hand) => new()
    {
        weapon = BuildEquipmentContext(playerInfo, EquipmentPart.Weapon),
        armor = BuildEquipmentContext(playerInfo, EquipmentPart.Body),
        necklace = BuildEquipmentContext(playerInfo, EquipmentPart.Accessory),
        helmet = BuildEquipmentContext(playerInfo, EquipmentPart.Head),
        talent_level = playerInfo.GetTalent0Progress() + 1,
        talent_level_1 = playerInfo.GetTalent1Progress() + 1,
        hand = hand,
    };

    /// <summary>Null when nothing is worn there.</summary>
    public static EquipmentContextData? BuildEquipmentContext(PlayerInfo playerInfo, EquipmentPart part)
    {
        if (playerInfo.GetEquippmentEquippedAtPart(part) is not { } item || !Database.AllEquipments.TryGetValue(item.ItemId, out var data)) return null;
        return new() { id = data.NameKey, rarity = data.Rarity.ToString().ToLowerInvariant(), level = playerInfo.GetEquipmentLevel(item) + 1 };
    }

    public string ToJson() => JsonConvert.SerializeObject(this);
}
