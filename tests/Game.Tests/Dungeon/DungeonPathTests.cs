/*
 * Plays whole trips into the dungeons in a headless game, mostly by scripted taps and waits. The
 * constructor brings a new game to the home screen with the dungeons available and the
 * announcements closed, so that the taps reach the page below. Fights are not fought out: the
 * tests push the victory or defeat page, and its opening settles rewards and tickets. They then
 * compare gold, tickets and levels in the shared profile with values read beforehand.
 */
using Game.Combat;
using Mislaid.Shots;

namespace Game.Tests.Dungeon;

/// <summary>The way into the dungeons and back, by the buttons.</summary>
public sealed class DungeonPathTests : IDisposable
{
    /// <summary>
    /// These ids are also part of the button names that the scripts tap.
    /// </summary>
    const int Sofa = 40101, Oven = 40301;

    readonly HeadlessGame _game = new();
    readonly Script _script;

    public DungeonPathTests()
    {
        _script = new(_game);
        _script.Play("wait 2; adverts Yes; player reach 6");
        foreach (var dungeon in Database.GetEventDungeonUnlockViewStates()) Profile.CreateNewEventDungeonProgressData(dungeon);
        _script.Play("load Home; wait 5");
        // All that has opened on the way is announced first.
        while (UnlockPopup.Instance!.GetQueueCount() > 0 || UnlockPopup.Instance.IsCurrentlyShowing()) _script.Play("key Escape; wait .5");
        _script.Play("wait 1");
        // The category is static and outlives a game. One test here changes it, so every start
        // clears it.
        PageEventDungeon.SetCategory("");
    }

    static PlayerInfo Profile => Globals.PlayerInfo;
    static int Gold => Profile.GetOwnedResourceValue(ResourceId.Gold);

    public void Dispose()
    {
        // The game is closed before its errors are read, so errors raised while closing fail the
        // test too.
        _game.Dispose();
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void A_won_level_pays_once_takes_its_ticket_and_opens_the_next_one()
    {
        var (dungeon, before) = (Database.GetEventDungeonUnlockViewState(Sofa)!, Gold);
        // The sum takes in rewards of any kind but is compared with gold alone, so it holds only
        // while this level pays nothing but gold.
        var due = dungeon.GetLevel(1)!.GetAllLevelRewardpacks(containFirstLoot: true).SelectMany(static pack => pack.Rewards).Sum(static reward => reward.Value);
        _script.Play($"screen Page_EventDungeon; wait 2; tap Dungeon_{Sofa}; wait 1; tap Challenge; wait 6");
        Assert.True(Globals.IsDungeonGameplayNow());
        // Both tickets are still there during the fight. This kind of dungeon takes its ticket
        // when the fight ends.
        Assert.Equal(2, dungeon.GetRemainTickets());
        Assert.True(UINagivator.Instance!.Push(UINameType.Page_EventDungeonVictory));
        _script.Play("wait 4");
        Assert.Equal((before + due, 1, 2), (Gold, dungeon.GetRemainTickets(), dungeon.GetCurrentLevel()));

        _script.Play("tap Next; wait 1.5; tap Challenge; wait 6");
        Assert.Equal((true, 2), (Globals.IsDungeonGameplayNow(), Globals.EventDungeonLevel));
        // Given up, it costs its ticket too, and leads back to the dungeons.
        _script.Play("screen Page_GameplayPausePopup; wait 1; tap PAUSE/Home; wait 8");
        // Giving up adds no gold, takes the last ticket and leaves no saved fight to resume.
        Assert.Equal((before + due, 0, false), (Gold, dungeon.GetRemainTickets(), CombatSaveManager.HasSave));
        Assert.NotNull(Scenes.Find<PageEventDungeon>());
    }

    [Fact]
    public void Price_and_gain_go_together_however_nervous_the_finger_is()
    {
        var dungeon = Database.GetEventDungeonUnlockViewState(Oven)!;
        Profile.CompleteEventDungeonLevel(Oven, 1);
        // Adds just the difference to 1000, so the player has exactly 1000 gems whatever the
        // profile started with.
        Profile.ReceiveResource(ResourceId.Gems, 1000 - Profile.GetOwnedResourceValue(ResourceId.Gems), "none");
        dungeon.SetRemainTickets(1, notify: true);
        PageEventDungeon.SetCategory("Elemental_Trial");
        _script.Play($"screen Page_EventDungeon; wait 2; tap Dungeon_{Oven}; wait 1");
        var material = dungeon.GetLevel(1)!.GetOverviewRewards()[0];
        Globals.DungeonRewardBoost = true; // an event begins, and ends
        // The boost doubles the level's rewards only while it is on. It is off again before the
        // sweep, which must therefore pay the single amount.
        Assert.Equal(2 * material.Value, dungeon.GetLevel(1)!.GetOverviewRewards()[0].Value);
        Globals.DungeonRewardBoost = false;
        var owned = Profile.GetOwnedResourceValue(material.Id);
        _script.Play("tap Sweep; wait 2; key Escape; wait 2");
        Assert.Equal((0, owned + material.Value), (dungeon.GetRemainTickets(), Profile.GetOwnedResourceValue(material.Id)));

        // The button's place is remembered once, so that all four taps fall on the same spot even
        // if the button goes away. The height is turned round because the tap counts it from the
        // opposite edge of the screen.
        var buy = ((UiObject)Scenes.FindObject(static o => o.Name == "ByGems")!).Middle;
        for (var i = 0; i < 4; i++) _game.Tap(buy.X, _game.Engine.Screen.Height - buy.Y);
        // Four quick taps buy one ticket: 1000 - 50 = 950.
        Assert.Equal((1, 950), (dungeon.GetRemainTickets(), Profile.GetOwnedResourceValue(ResourceId.Gems)));
        _game.Wait(1);
        // A ticket is offered only to a player who has none, so the one just bought has to go
        // before the advert can be tried.
        dungeon.SetRemainTickets(0, notify: true);
        _script.Play("tap ByAdvert; wait 1");
        ((Button)Scenes.FindObject(static o => o is Button { Parent.Name: "Choices", ActiveInHierarchy: true })!).Click();
        _game.Wait(2);
        Assert.Equal((1, 1), (dungeon.GetRemainTickets(), dungeon.GetAdsBuyTimes()));
    }

    [Fact]
    public void Coins_fall_with_the_damage_and_stay_the_players_in_a_defeat()
    {
        _script.Play($"dungeon {Sofa}");
        // The id of a level is the dungeon's id times 100 plus the level.
        var (life, total) = (Database.GetTotalLevelMonsterHp(100 * Sofa + 1), Database.GetEventDungeonViewState(Sofa, 1)!.GetFirstLootRewardPacks()[0].Rewards[0].Value);
        var hit = new SceneObject("Somebody") { new Health() }.Require<Health>();
        // One percent of the level's life is too little for a coin to fall, but it is remembered
        // and counts later.
        GoldCaveGameplayData.OnPlayerDealDamage(hit, life * .01f);
        Assert.Equal(0, GoldCaveGameplayData.GetGoldFromCoinDropped());
        GoldCaveGameplayData.SetPauseCalculate(true);
        // Damage dealt during a pause is lost for the coins, and it is not made up for when the
        // pause ends.
        GoldCaveGameplayData.OnPlayerDealDamage(hit, life * .5f);
        Assert.Equal(0, GoldCaveGameplayData.GetGoldFromCoinDropped());
        GoldCaveGameplayData.SetPauseCalculate(false);
        GoldCaveGameplayData.OnPlayerDealDamage(hit, life * .5f);
        var (earned, before) = (GoldCaveGameplayData.GetGoldFromCoinDropped(), Gold);
        Assert.InRange(earned, total / 4, total - 1);
        // Counted are 1% and 50% of the life, without the half dealt in the pause, hence .51 of
        // the total. The last argument is the allowed difference of 1.
        Assert.Equal(MathF.Ceiling(.51f * total), GoldCaveGameplayData.GetGoldReceived(), 1f);
        Assert.True(UINagivator.Instance!.Push(UINameType.Page_EventDungeonDefeat));
        _game.Wait(3);
        // A defeat pays the coins that have fallen and nothing more, and it costs a ticket.
        Assert.Equal((before + earned, 1), (Gold, Database.GetEventDungeonUnlockViewState(Sofa)!.GetRemainTickets()));
    }

    [Fact]
    public void A_daily_event_is_played_for_a_ticket_pays_once_and_its_victory_leads_to_the_next_level_up_to_the_last()
    {
        List<float> attacks = [];
        foreach (var data in Database.AllEventUnlocks.Values)
        {
            var daily = new DailyEvent(data);
            daily.Tickets.Value = 3;
            // Events of the type Challenge start at level 20, their last, to show what happens at
            // the end. The others start at the first level.
            daily.Progress.Value = data.Type == EventType.Challenge ? 20 : 1;
            var (level, prize) = (daily.Level, DailyEvent.RewardOf(daily.Current!).Rewards[0]);
            _script.Play($"screen Page_EventDungeon; wait 2; tap Page_DailyEvent{data.Type}; wait 1; tap Event_{data.Id}; wait 1");
            _script.Play("tap Challenge; wait 8");
            // A daily event takes its ticket on entry: of three, two are left while the fight
            // runs.
            Assert.Equal((true, 2, level), (Globals.IsDungeonGameplayNow(), daily.Tickets.Value, Globals.EventDungeonLevel));
            attacks.Add(Scenes.Find<PlayerUnit>()!.StatHolder.Get(StatName.Attack).Value);
            var before = Profile.GetOwnedResourceValue(prize.Id);
            Assert.True(UINagivator.Instance!.Push(UINameType.Page_EventDungeonVictory));
            _script.Play("wait 4");
            Assert.Equal((before + prize.Value, level + 1), (Profile.GetOwnedResourceValue(prize.Id), daily.Progress.Value));
            _script.Play("load Home; wait 5");
            // Its page has come back and goes on with the next level.
            Assert.NotNull(Scenes.FindObject(o => o is Label { Parent.Name: "Level" } label && label.ShownText == $"Level {daily.Level}"));
            // Closes the pages so that the next event starts from a clear home screen.
            _ = UINagivator.Instance!.CloseAll();
            _game.Wait(1);
        }
        // Compares the first two events in table order: in the second one the player has 1.3 times
        // the attack.
        Assert.Equal(1.3f, attacks[1] / attacks[0], .01f);
        var kitchen = new DailyEvent(Database.AllEventUnlocks.Values.Last());
        // The win has raised the progress to 21, but the level stays at 20 and can still be
        // played.
        Assert.Equal((20, false), (kitchen.Level, kitchen.IsNew));
        Assert.NotNull(kitchen.Current);
    }
}
