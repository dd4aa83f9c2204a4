/*
 * Turns a quest row's type, target and parameter text into a behaviour, without touching saved
 * progress. Create first reads the text as whole numbers between semicolons, then picks the
 * behaviour by type; campaign results and shop receipts read the same text again through their own
 * helpers, because their fields hold lists. An empty list or -1 stands for no filter, as the
 * Matches methods of QuestBehaviourCounter expect. Numbers that can't be read fall back to a
 * default instead of throwing.
 */
namespace Game.QuestSystem;

/// <summary>Reads what a quest's row says into the behaviour of its kind.</summary>
public static class QuestBehaviourFactory
{
    /// <summary>Null for a row that nothing can count.</summary>
    public static QuestBehaviour? Create(QuestData quest)
    {
        var (target, text) = (quest.TargetCount, quest.Params ?? "");
        // Parsed for every type, even where the result isn't used: "3|4;-1;1;0" gives 0, -1, 1, 0
        // here, and CampaignResult splits the text anew.
        var ids = GetIntList(text);
        // A dungeon row with fewer than two numbers fails its guard and ends at null like an
        // unknown type, while other types do with fewer.
        return quest.Type switch
        {
            QuestDefines.KillMonsterByIdCount => new QuestBehaviourKillMonster { TargetCount = target, TargetMonsterIds = ids },
            QuestDefines.KillMonsterByClassCount => new QuestBehaviourKillMonster { TargetCount = target, TargetClassIds = ids },
            QuestDefines.UseResource => new QuestBehaviourUseResource { TargetCount = target, ResourceIds = ids },
            QuestDefines.UpgradeEquipmentCount => new QuestBebaviourUpgradeEquipment { TargetCount = target, LevelIds = ids },
            QuestDefines.ClearCampaign => new QuestBehaviourClearCampaign { TargetCount = target, CampaignIds = ids },
            QuestDefines.GachaDrawCount => new QuestBebaviourGacha { TargetCount = target, GachaIds = ids },
            QuestDefines.FuseEquipmentCount => new QuestBebaviourFuseEquipment { TargetCount = target, TargetRarity = At(ids, 0, -1), TargetRarityLevel = At(ids, 1, -1) },
            QuestDefines.UpgradeTalent => new QuestBebaviourUpgradeTalent { TargetCount = target },
            QuestDefines.Login => new QuestBebaviourLogin { DayCount = target },
            QuestDefines.ClearDungeon when ids.Count >= 2 => new QuestBehaviourClearDungeon { TargetCount = target, DungeonId = ids[0], DungeonLevel = ids[1] },
            QuestDefines.EquipmentLevelReach => new QuestBehaviourEquipmentLevelReach { TargetProgress = target, LevelId = At(ids, 0, -1) },
            QuestDefines.TalentProgressReach => new QuestBehaviourTalentProgressReach { TargetProgress = target, TalentId = At(ids, 0, 0) },
            QuestDefines.CampaignResult => CampaignResult(target, text.Split(';')),
            QuestDefines.ShopIAPReceived => ShopReceived(target, text.Split(';')),
            QuestDefines.IAPPurchaseCount => new QuestBehaviourIAPPurchaseCount { TargetCount = target, PackIds = ids },
            _ => null,
        };
    }

    /// <summary>"1;2;3". Empty, and so without a limit, for "" and "-1".</summary>
    public static List<int> GetIntList(string text) => Split(text, ';').ConvertAll(static piece => Number(piece, 0));
    /// <summary>The same with commas.</summary>
    public static List<int> GetIntListComma(string text) => Split(text, ',').ConvertAll(static piece => Number(piece, 0));
    /// <summary>
    /// Unlike the number lists, this drops blank pieces: "a, ,b" gives "a" and "b".
    /// </summary>
    public static List<string> GetStringList(string text) => [.. Split(text, ',').Select(static piece => piece.Trim()).Where(static piece => piece != "")];

    // Chapters between bars, then level, result and mode: "3|4;-1;1;0".
    static QuestBehaviourWinCampaign CampaignResult(int target, string[] fields) => new()
    {
        TargetCount = target,
        CampaignIds = [.. Split(fields[0], '|').Select(static piece => Number(piece, -1)).Where(static id => id != -1)],
        Level = Number(fields.ElementAtOrDefault(1), -1),
        Result = Number(fields.ElementAtOrDefault(2), -1),
        Mode = Number(fields.ElementAtOrDefault(3), -1),
    };

    /// <summary>
    /// Currencies, then categories, each with commas: "5,6;a,b". Splitting gives at least one
    /// field, so fields[0] exists even for an empty text; without a second field the categories
    /// stay empty.
    /// </summary>
    static QuestBehaviourShopIAPReceived ShopReceived(int target, string[] fields) => new()
    {
        TargetCount = target,
        CurrencyIds = GetIntListComma(fields[0]),
        ShopCategories = GetStringList(fields.ElementAtOrDefault(1) ?? ""),
    };

    /// <summary>
    /// Only a text that is "-1" as a whole means no limit; "-1;2" keeps both pieces, and "1;" keeps
    /// an empty second one, which the number lists turn into 0.
    /// </summary>
    static List<string> Split(string text, char separator) => text is "" or "-1" ? [] : [.. text.Split(separator)];
    /// <summary>
    /// Null, blank, non-numeric and out-of-range texts all give the fallback.
    /// </summary>
    static int Number(string? text, int otherwise) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : otherwise;
    /// <summary>
    /// Lets a row leave out its last fields: "3" for fused equipment sets the rarity to 3 and the
    /// rarity level to -1.
    /// </summary>
    static int At(List<int> list, int index, int otherwise) => index < list.Count ? list[index] : otherwise;
}
