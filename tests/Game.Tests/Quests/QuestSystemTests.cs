/*
 * Checks how quests turn the game's signals into progress. A quest is tracked with a kind and a
 * parameter text, then signals are sent through QuestSystemManager, and its behaviour is asked for
 * the count. Progress belongs to the saved profile, so after a restart the same quests are tracked
 * again and go on from there.
 */
using Game.QuestSystem;

namespace Game.Tests.Quests;

public class QuestSystemTests
{
    /// <summary>
    /// Looked up at each use, as a restart comes in the middle of one test.
    /// </summary>
    static QuestSystemManager Quests => QuestSystemManager.Instance;

    /// <summary>
    /// Semicolons separate parameters or ids, and -1 alone stands for any, but not next to another
    /// id. Two counts are less plain: spending 50 with only 30 in hand counts as 30, and reaching
    /// level 9 counts as 10. The campaign row sends four results, of which only the first fits all
    /// four conditions.
    /// </summary>
    [Fact]
    public void Each_kind_counts_what_its_row_says()
    {
        using var game = new TestGame();
        (QuestDefines Kind, string Params, Action Signals, int Expected)[] rows =
        [
            (QuestDefines.KillMonsterByIdCount, "5;6", static () => { Quests.TrackMonsterKilled(5, 1); Quests.TrackMonsterKilled(7, 1); }, 1),
            (QuestDefines.KillMonsterByClassCount, "2;3", static () => { Quests.TrackMonsterKilled(5, 3); Quests.TrackMonsterKilled(2, 1); }, 1),
            (QuestDefines.KillMonsterByClassCount, "-1", static () => { Quests.TrackMonsterKilled(5, 3); Quests.TrackMonsterKilled(2, 1); }, 2),
            (QuestDefines.KillMonsterByIdCount, "-1;5", static () => { Quests.TrackMonsterKilled(5, 3); Quests.TrackMonsterKilled(2, 1); }, 1),
            (QuestDefines.UseResource, "101", static () => { Globals.PlayerInfo.ReceiveResource(101, 30, ""); Globals.PlayerInfo.ReceiveResource(101, -50, ""); }, 30),
            (QuestDefines.GachaDrawCount, "", static () => Quests.TrackEquipmentGacha(301, 10), 10),
            (QuestDefines.FuseEquipmentCount, "4", static () => { Quests.TrackEquipmentFused(4, 2); Quests.TrackEquipmentFused(3, 2); }, 1),
            (QuestDefines.UpgradeTalent, "", static () => Quests.TrackTalentUpgraded(1), 1),
            (QuestDefines.EquipmentLevelReach, "2", static () => { Quests.TrackEquipmentLevelReached(2, 9); Quests.TrackEquipmentLevelReached(3, 20); }, 10),
            (QuestDefines.CampaignResult, "3|4;-1;1;0", static () => { Quests.TrackCampaignResult(3, 8, 1, 0); Quests.TrackCampaignResult(3, 8, 0, 0); Quests.TrackCampaignResult(3, 1, 1, 1); Quests.TrackCampaignResult(5, 1, 1, 0); }, 1),
            (QuestDefines.ShopIAPReceived, "103, 101;TopUp, ValuePack", static () => { Quests.TrackShopIAPReceived(101, 80, "ValuePack"); Quests.TrackShopIAPReceived(101, 5, "Wish"); }, 80),
            (QuestDefines.IAPPurchaseCount, "7", static () => { QuestSystemManager.EnqueueIAPPurchase(7); QuestSystemManager.EnqueueIAPPurchase(8); }, 1),
        ];
        for (var i = 0; i < rows.Length; i++)
        {
            var (kind, parameters, signals, expected) = rows[i];
            // A target of 100 lies above every expected count, so no row is cut short by being
            // complete.
            var track = Quests.TrackQuest(new() { Id = i + 1, Type = kind, Params = parameters, TargetCount = 100 }, isActive: true)!;
            signals();
            // The kind is compared with itself only to name the row in a failure.
            Assert.Equal((kind, expected), (kind, track.Behaviour.GetProgress()));
            // Without this, the signals of later rows would still reach the earlier quests.
            Quests.RemoveTrack(track);
        }
        // A kind that can't be followed gives no track at all.
        Assert.Null(Quests.TrackQuest(new() { Id = 50, Type = QuestDefines.ClearDungeon, Params = "3" }, isActive: true));
    }

    [Fact]
    public void Counts_outlive_the_game_and_what_was_cleared_before_counts_once()
    {
        using var game = new TestGame();
        QuestData kills = new() { Id = 1, Type = QuestDefines.KillMonsterByIdCount, TargetCount = 3 }, chapters = new() { Id = 2, Type = QuestDefines.ClearCampaign, Params = "11;12;13", TargetCount = 2 }, login = new() { Id = 3, Type = QuestDefines.Login, TargetCount = 1 };
        // Chapter 11 is cleared before its quest is tracked and must still count.
        game.Profile.CompleteCampaign(11);
        game.Profile.CheckIn();
        Follow();
        Quests.TrackMonsterKilled(1, 1);

        // Each start tracks the quests and checks in again, and the counts must stay as they were,
        // neither lost nor raised a second time.
        for (var start = 0; start < 3; start++)
        {
            Assert.Equal((1, 1, true), (Quests.GetTrack(1)!.Behaviour.GetProgress(), Quests.GetTrack(2)!.Behaviour.GetProgress(), Quests.IsFullProgress(3)));
            game.Restart();
            game.Profile.CheckIn();
            Follow();
        }

        // Chapter 13 joins chapter 11, which makes the two of three that are needed.
        game.Profile.CompleteCampaign(13);
        Assert.True(Quests.IsFullProgress(2));

        void Follow()
        {
            foreach (var quest in (QuestData[])[kills, chapters, login]) Quests.TrackQuest(quest, isActive: true);
        }
    }

    [Fact]
    public void Only_active_quests_hear_of_anything()
    {
        using var game = new TestGame();
        var track = Quests.TrackQuest(new() { Id = 1, Type = QuestDefines.IAPPurchaseCount, TargetCount = 2 }, isActive: false)!;

        // A signal during inactivity is dropped and not kept for later, so the count is 1 at the
        // end and not 2.
        QuestSystemManager.EnqueueIAPPurchase(7);
        Assert.Equal(0, track.Behaviour.GetProgress());
        Quests.SetTrackActive(1, true);
        QuestSystemManager.EnqueueIAPPurchase(7);

        Assert.Equal(1, track.Behaviour.GetProgress());
    }
}
