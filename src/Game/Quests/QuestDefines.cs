/*
 * Tells the kinds of quests apart, for instance when QuestNavigator picks a destination. The
 * numbers are written out, so inserting a kind doesn't shift the others.
 */
namespace Game.QuestSystem;

/// <summary>What a quest counts.</summary>
public enum QuestDefines
{
    Empty = 0,
    KillMonsterByIdCount = 1,
    KillMonsterByClassCount = 2,
    UseResource = 3,
    UpgradeEquipmentCount = 4,
    ClearCampaign = 5,
    GachaDrawCount = 6,
    FuseEquipmentCount = 7,
    UpgradeTalent = 8,
    Login = 9,
    ClearDungeon = 10,
    EquipmentLevelReach = 11,
    TalentProgressReach = 12,
    CampaignResult = 13,
    ShopIAPReceived = 14,
    IAPPurchaseCount = 15,
}
