/*
 * Books a won dungeon level or daily event, shows its rewards and offers the next level.
 * BookResult determines and pays the rewards, records the win, takes a ticket and keeps the
 * level's drops under an id. AcquireRewards later uses that id to let the player claim the drops.
 * A daily event has no dungeon or level, so those steps are skipped for it.
 */
using Game.Combat;

namespace Game.EventDungeon;

/// <summary>A level of a dungeon is won: it pays, and the next one is a tap away.</summary>
public sealed class EventDungeonVictoryPhase : VictoryPhase
{
    readonly Button buttonNextLevel = new(Tone.Gold) { Name = "Next", Size = new(400, 176), Radius = 42, Scale = Vector2.Zero };
    bool _isFirstWin;
    string? _dropsId;

    protected override bool IsFirstWin => _isFirstWin;
    protected override string FindsText => "ED/Pays";

    internal static new GameScreen Build()
    {
        // The fight may already hold the victory phase made by CreateVictory; that one is used,
        // and a new one only when there is none of this type.
        var phase = FightPhase.Instance?.Victory as EventDungeonVictoryPhase ?? new EventDungeonVictoryPhase();
        phase.buttonNextLevel.Add(BigButton.Words("ED/Next", "", 56));
        phase.buttonNextLevel.OnClick = ShowNextLevel;
        phase.Buttons.Add(phase.buttonNextLevel);
        phase.buttonNextLevel.SiblingIndex = 0;
        return phase.Page(nameof(UINameType.Page_EventDungeonVictory), Campaign, Texts.Get("ED/Level", Globals.EventDungeonLevel), "ED/Won");
    }

    protected override void BookResult()
    {
        Globals.TrackLevelCompleted();
        // Must come before CompleteEventDungeonLevel: it asks whether the level was cleared, and
        // the answer has to predate this win.
        DetermineFirstReward(0);
        CollectRewardsOfRun();
        _rewardPack.Rewards.Reward(Globals.RewardPlacement);
        PlayerInfo.CompleteEventDungeonLevel(Campaign.Id, Globals.EventDungeonLevel);
        CombatSaveManager.EndRun();
        PlayerInfo.ReportDungeonResult(Campaign.Id, Globals.EventDungeonLevel, isWon: true);
        EventDungeonRun.Dungeon?.ReduceTicket();
        DailyEvent.Played?.End(isWon: true);
        // Null when no dungeon level is played, and AcquireRewards then skips the claim.
        _dropsId = EventDungeonRun.Level?.KeepDropRewards(Globals.RewardPlacement);
    }

    protected override void Open()
    {
        base.Open();
        // Hidden on the top level, and also when there is no dungeon or no progress record.
        buttonNextLevel.Active = EventDungeonRun.Dungeon?.Progress is { IsMaxLevel: false };
    }

    /// <summary>The level pays whole, and its first victory more.</summary>
    protected override void DetermineFirstReward(int rewardId)
    {
        if (EventDungeonRun.Level is not { } level)
        {
            // With neither a level nor a running daily event, the packs are left untouched.
            if (DailyEvent.Played is not { Current: { } current } daily) return;
            _rewardPack = DailyEvent.RewardOf(current);
            _isFirstWin = daily.IsNew;
            // Copies: what the run has given joins them.
            if (_isFirstWin) _firstRewardToDisplay = _rewardPack.Clone(1);
            else _rewardPackToDisplay = _rewardPack.Clone(1);
            return;
        }
        _isFirstWin = !level.IsLevelCleared();
        // On a first win the first-win packs are shown apart from the level's own, and the pack to
        // pay joins both. On a repeat this one is empty and the level's packs alone are paid.
        _firstRewardToDisplay = Join(_isFirstWin ? level.GetFirstLootRewardPacks() : []);
        _rewardPackToDisplay = Join(level.GetLevelRewardPacks());
        _rewardPack = Join([_firstRewardToDisplay, _rewardPackToDisplay]);
    }

    /// <summary>What the player may choose comes before all is shown.</summary>
    protected override async Task AcquireRewards()
    {
        if (EventDungeonRun.Level is { } level && _dropsId is not null)
        {
            // The entry kept by BookResult is removed because the claim below hands out the drops
            // itself.
            PlayerInfo.RemovePendingReward(_dropsId);
            _rewardPackToDisplay.Rewards.AddRange(await level.ClaimDropRewards(Globals.RewardPlacement, DestroyToken));
            // The list has just grown, so the loot is built with the claimed drops before the base
            // shows it.
            BuildLoot();
        }
        await base.AcquireRewards();
    }

    protected override void DisplayClaimButtons()
    {
        base.DisplayClaimButtons();
        // Built with scale zero, the button stays invisible until this pops it in.
        PopIn(buttonNextLevel, .9f, .3f);
    }

    protected override void ClickNoThanksGoHome()
    {
        PostHomeOpenScreens.SetReopenEventDungeon(Campaign.Id);
        base.ClickNoThanksGoHome();
    }

    static void ShowNextLevel()
    {
        if (EventDungeonRun.Dungeon is { } dungeon) ModalEventDungeonInfo.Show(dungeon, canChangeDifficult: false);
    }

    static RewardPack Join(IEnumerable<RewardPack> packs) => new(0, [.. packs.SelectMany(static pack => pack.Rewards)]);
}
