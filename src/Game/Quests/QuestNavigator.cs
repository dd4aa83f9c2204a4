/*
 * Maps a quest's type to a place of the home. HasNavigate tells whether there is one and Navigate
 * goes there; both ask DestinationOf, so they can't disagree.
 */
namespace Game.QuestSystem;

/// <summary>Leads to the place of the home where a quest can be done.</summary>
public static class QuestNavigator
{
    public static bool HasNavigate(QuestData questData) => DestinationOf(questData) != FeatureNavigationType.None;

    public static void Navigate(QuestData questData) => Globals.NavigateTo(DestinationOf(questData));

    /// <summary>
    /// Several types may share a place. Empty, Login and IAPPurchaseCount fall through to None, as
    /// does a type that gets no line here, and HasNavigate is then false.
    /// </summary>
    static FeatureNavigationType DestinationOf(QuestData quest) => quest.Type switch
    {
        QuestDefines.KillMonsterByIdCount or QuestDefines.KillMonsterByClassCount or QuestDefines.ClearCampaign => FeatureNavigationType.BattleScreen,
        QuestDefines.UseResource or QuestDefines.ShopIAPReceived => FeatureNavigationType.Shop,
        QuestDefines.UpgradeEquipmentCount or QuestDefines.EquipmentLevelReach => FeatureNavigationType.Inventory,
        QuestDefines.GachaDrawCount => FeatureNavigationType.EquipmentGachaChest,
        QuestDefines.FuseEquipmentCount => FeatureNavigationType.EquipmentFuse,
        QuestDefines.UpgradeTalent or QuestDefines.TalentProgressReach => FeatureNavigationType.Talent,
        QuestDefines.ClearDungeon or QuestDefines.CampaignResult => FeatureNavigationType.EventDungeon,
        _ => FeatureNavigationType.None,
    };
}
