/*
 * Offers a revive in a dungeon and leads to the dungeon's defeat page otherwise. Counting pauses
 * when the popup starts and resumes in RevivePlayer.
 */
using Game.Combat;

namespace Game.EventDungeon;

/// <summary>While the player thinks about getting up, a gold cave counts nothing.</summary>
public sealed class EventDungeonRevivePopup : RevivePopup
{
    internal static new GameScreen Build() => new EventDungeonRevivePopup().Page(nameof(UINameType.Page_EventDungeonRevivePopup));

    protected override string GetDefeatPage() => nameof(UINameType.Page_EventDungeonDefeat);

    /// <summary>
    /// Reads the same coin gold that EventDungeonDefeatPhase pays; outside a gold cave, or with no
    /// gold, the pack is empty.
    /// </summary>
    protected override RewardPack GetLootRewards() => GoldCaveGameplayData.IsGoldCave && GoldCaveGameplayData.GetGoldFromCoinDropped() is > 0 and var gold ? new(0, new List<ResourceRewardData> { new(ResourceId.Gold, gold) }) : new(0);

    protected override void OnStart()
    {
        base.OnStart();
        GoldCaveGameplayData.SetPauseCalculate(true);
    }

    protected override void RevivePlayer()
    {
        base.RevivePlayer();
        GoldCaveGameplayData.SetPauseCalculate(false);
    }
}
