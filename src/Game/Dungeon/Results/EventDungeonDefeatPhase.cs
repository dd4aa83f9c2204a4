/*
 * Books a lost dungeon level: it pays the gold of a gold cave and what the run collected, clears
 * the save, takes a ticket and reports the loss. The reward has to be determined before it is
 * collected into and paid. Going home asks for the dungeon to be opened again there.
 */
using Game.Combat;

namespace Game.EventDungeon;

/// <summary>A level of a dungeon is lost. What was shaken out of a gold cave stays the player's.</summary>
public sealed class EventDungeonDefeatPhase : DefeatPhase
{
    internal static new GameScreen Build() => new EventDungeonDefeatPhase().Page(nameof(UINameType.Page_EventDungeonDefeat));

    protected override void BookResult()
    {
        BookDefeat();
        DetermineFirstReward(0);
        CollectRewardsOfRun();
        _rewardPack.Rewards.Reward(Globals.RewardPlacement);
        CombatSaveManager.ClearSave();
        EventDungeonRun.Dungeon?.ReduceTicket();
        DailyEvent.Played?.End(isWon: false);
        PlayerInfo.ReportDungeonResult(Campaign.Id, Globals.EventDungeonLevel, isWon: false);
    }

    protected override void DetermineFirstReward(int rewardId)
    {
        // Without gold the pack stays as it was.
        if (GoldCaveGameplayData.IsGoldCave && GoldCaveGameplayData.GetGoldFromCoinDropped() is > 0 and var gold) _rewardPack = new(0, new List<ResourceRewardData> { new(ResourceId.Gold, gold) });
        // The display gets its own copy, apart from the pack that is paid.
        _rewardPackToDisplay = _rewardPack.Clone(1);
    }

    protected override void ClickNoThanksGoHome()
    {
        PostHomeOpenScreens.SetReopenEventDungeon(Campaign.Id);
        base.ClickNoThanksGoHome();
    }
}
