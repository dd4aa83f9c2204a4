/*
 * Plays chapter 3 in a headless game up to a victory or a defeat and checks what is left in the
 * profile, the save and the hero. xUnit builds the class anew for each test, so each has its own
 * game, progress up to chapter 3 and 150 more gems. Begin() starts a run, Fall() kills the hero
 * and waits for what follows, and GoHome() claims and returns, so that another Begin() can come
 * after it.
 */
using Mislaid.Shots;

namespace Game.Tests.Combat.Run;

/// <summary>How runs end, by the buttons of their last pages.</summary>
public sealed class RunEndTests : IDisposable
{
    const int Chapter = 3;

    readonly HeadlessGame _game = new();
    readonly Script _script;

    public RunEndTests()
    {
        _script = new(_game);
        _script.Play($"wait 2; adverts Yes; player reach {Chapter}");
        Profile.ReceiveResource(ResourceId.Gems, 150, "none");
    }

    static PlayerInfo Profile => Globals.PlayerInfo;
    static int Gold => Profile.GetOwnedResourceValue(ResourceId.Gold);
    static PlayerUnit Hero => Globals.GetPlayerUnit(1)!;

    public void Dispose()
    {
        // Errors the game collected on the way fail the test here, even if its own assertions
        // held.
        Assert.Empty(_game.Errors);
        _game.Dispose();
    }

    /// <summary>
    /// The first round must pay the chapter's full reward and raise the progress from 3 to 4; the
    /// second gets the reduced reward and leaves the progress at 4.
    /// </summary>
    [Fact]
    public void A_first_win_pays_and_opens_the_next_chapter_once_and_an_advert_doubles_only_the_finds()
    {
        foreach (var isFirst in (bool[])[true, false])
        {
            Begin();
            // Read after Begin() and before the page opens, because the page itself pays the
            // chapter's reward.
            var (before, campaign) = (Gold, Globals.GetCurrentCampaign()!);
            Globals.TotalWaveRewardeds = [new(ResourceId.Gold, 30), new(ResourceId.CombatGold, 5), new(ResourceId.Gold, 12)];
            Assert.True(UINagivator.Instance!.Push(UINameType.Page_CombatVictory));
            _game.Wait(5);
            var due = Database.AllRewardPacks[isFirst ? campaign.RewardId : campaign.ReducedRewardId].Rewards.Where(static reward => reward.Id == ResourceId.Gold).Sum(static reward => reward.Value);
            Assert.Equal((Chapter + 1, before + due, false), (Profile.GetMainCampaignProgress(), Gold, CombatSaveManager.HasSave));
            _script.Play("tap Double; wait 2; key Escape; wait 2");
            // 42 is 30 + 12: the 5 combat gold are no part of it, and the chapter's own reward is
            // not paid a second time.
            Assert.Equal(before + due + 42, Gold);
            GoHome();
        }
    }

    [Fact]
    public void Who_falls_may_get_up_once_and_the_first_answer_counts()
    {
        Begin();
        Fall();
        _script.Play("tap ReviveForGems; wait 7");
        Assert.True(Hero.Unit.health.IsAlive());
        Assert.Equal(50, Profile.GetOwnedResourceValue(ResourceId.Gems));
        Assert.Null(Scenes.Find<RevivePopup>());
        Fall();
        _game.Wait(3);
        Assert.Null(Scenes.Find<RevivePopup>());
        GoHome();

        // The second defeat in a row: the five seconds run out, also after an advert that was left early.
        Begin();
        Fall();
        _script.Play("adverts No; tap Revive; wait 9");
        Assert.NotNull(Scenes.Find<DefeatPhase>());
        Assert.True(Globals.ShouldShowStrongerRecommendPopup || Profile.IsAnyChaperPackOfferAvailable());
        Assert.Equal((Chapter, 50), (Profile.GetMainCampaignProgress(), Profile.GetOwnedResourceValue(ResourceId.Gems)));
    }

    [Fact]
    public void Who_falls_with_the_last_monster_must_rise_and_then_no_poison_takes_the_wave()
    {
        Begin();
        new RunHands(_game).GoToBattle();
        Assert.True(_game.WaitUntil(static () => FightPhase.Instance is { InCombat: true }));
        _game.Wait(1);
        // The fight is told to end before the hero falls, so both meet; the wave must stay at 0
        // until the hero is up again.
        FightPhase.Instance!.SetEndImeddiately();
        Fall();
        Assert.Equal((GamePhase.Fight, 0), (Globals.GamePhase, Globals.Wave));

        _script.Play("tap ReviveForGems; wait .3");
        // It ticks every .1 second with more damage than the hero can bear, so a single tick that
        // got through would lose the wave.
        Hero.Object.Require<StatusManager>().Apply(new() { Type = StatusType.Poison, Interval = .1f, ActivateAction = static () => Hero.Unit.health.TakeDamage(new() { Damage = 9_999_999, FloatingTextScale = 1 }) }, true, true);
        Assert.True(_game.WaitUntil(static () => Globals.Wave == 1));
        _game.Wait(3);
        Assert.True(Hero.Unit.health.IsAlive());
    }

    void Begin()
    {
        _script.Play($"run {Chapter}; wait 2");
        new RunHands(_game).ClosePopups();
        // Who packs is saved at every move.
        PlayerActionEvent.Trigger(PlayerActionEventType.StartBattle);
    }

    void Fall()
    {
        Hero.Unit.health.SetDeadImmediatly(new());
        _game.Wait(2.5);
    }

    void GoHome()
    {
        _script.Play("wait 2; tap Claim");
        Assert.True(_game.WaitUntil(static () => Globals.IsHomeNow(), 15));
        _game.Wait(2);
    }
}
