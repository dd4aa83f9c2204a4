/*
 * Hands lists of rewards to the RewardManager and checks what the player owns, what the callbacks
 * receive, what is still pending and which popups appear. Packs and bundles in a list are opened
 * first; then, if claim is set, the contents go to the profile, and the callback gets them with
 * equal resources added up. Claimed lists take turns and stay pending in the profile until they
 * are done, so they outlast a restart or a change of scene. The work is spread over frames, which
 * is why a Settle stands between queueing and checking.
 */
using static Game.Tests.Player.Rewards.RewardStage;

namespace Game.Tests.Player.Rewards;

/// <summary>Rewards come in order, exactly once, and nothing holds up those behind them.</summary>
public sealed class RewardQueueTests
{
    /// <summary>
    /// Read anew at each use, so that after a restart a test doesn't hold on to an earlier manager.
    /// </summary>
    static RewardManager Queue => RewardManager.Instance;

    [Fact]
    public void Popups_follow_each_other_although_the_navigator_refuses_while_one_moves()
    {
        using var stage = new RewardStage();
        List<string> events = [];
        // Another popup comes just now, so the first push finds the navigator busy.
        RewardReceivedPopup.Show([new(ResourceId.Gold, 1)], () => events.Add("other"));
        Queue.Reward([new(ResourceId.Gold, 5), new(Pack, 1), new(ResourceId.Gold, 7)], received => events.Add(Describe(received)), "test", claim: true, showRewardPopup: true);
        Queue.Reward([new(ResourceId.Gold, 100)], received => events.Add(Describe(received)), "", claim: true, showRewardPopup: true);
        stage.Settle();
        // Gold is 5 + 7, and gems are the default 20 plus 2 from the pack. The 100 of the second
        // list isn't given yet: that list waits until the popup of the first is closed.
        Assert.Equal((12, 22, 2), (stage.Owned(ResourceId.Gold), stage.Owned(ResourceId.Gems), RewardReceivedPopup.VisibleCount));
        // ClosePopup takes the topmost one, so the other popup, which lies beneath, is the last to
        // report.
        for (var i = 0; i < 3; i++) stage.ClosePopup();
        Assert.Equal(["103x2 101x12", "101x100", "other"], events);
        Assert.Equal((112, 0), (stage.Owned(ResourceId.Gold), RewardReceivedPopup.VisibleCount));
        Assert.Empty(stage.Game.Profile.GetPendingRewardEntries());
    }

    /// <summary>
    /// Five draws from the unique bundle end after its three packs, and 1 + 10 + 100 makes 111.
    /// </summary>
    [Fact]
    public void Packs_and_bundles_are_drawn()
    {
        using var stage = new RewardStage();
        // The unique bundle has only three packs; the pack without a chance gives nothing; a raised amount stays marked.
        Assert.Equal("101x111", Open(new(UniqueBundle, 5)));
        Assert.Equal("", Open(new(EmptyPack, 1)));
        Assert.Equal("103x2^", Open(new(Pack, 1, isUp: true)));
        // The last pack, then the first.
        Rng.Source = new Script(.9, .1);
        // The weights add up to 3: (int)(.9 * 3) is 2, the pack with 100, and (int)(.1 * 3) is 0,
        // the pack with 1.
        Assert.Equal("101x101", Open(new(RandomBundle, 2)));
        // The source is static and would go on steering draws after this test.
        Rng.Source = null;
        Assert.Equal("777x3", Open(new(Unknown, 3)));
        // With claim false everything above was only opened, and nothing of it reached the
        // profile.
        Assert.Equal(0, stage.Owned(ResourceId.Gold));

        string Open(ResourceRewardData reward)
        {
            var opened = Queue.RewardAsync([reward], "none", claim: false, showRewardPopup: false);
            // Frames must run until the task has ended; reading Result earlier would block the
            // thread that steps them.
            stage.Game.Wait(opened);
            return Describe(opened.Result);
        }
    }

    [Fact]
    public void A_promised_reward_survives_the_end_of_the_game_and_comes_once()
    {
        using var stage = new RewardStage();
        Queue.Reward([new(ResourceId.Gold, 50)], null, "shop", claim: true, showRewardPopup: true);
        // Switched off before any frame has run, so only the pending entry in the profile can
        // bring the reward back.
        Queue.Enabled = false; // too late for this time
        stage.Restart();
        stage.Settle();
        LoadingScreen.RaiseFadeExited(); // it is on the screen already
        stage.ClosePopup();
        Assert.Null(RewardReceivedPopup.OpeningPopup);
        stage.Restart();
        stage.Settle();
        Assert.Null(RewardReceivedPopup.OpeningPopup);
        // 50 and not 100: neither the second end of the fade nor the second restart may give it
        // again.
        Assert.Equal(50, stage.Owned(ResourceId.Gold));
    }

    [Fact]
    public void What_was_drawn_is_kept_at_once()
    {
        using var stage = new RewardStage();
        Queue.Reward([new(RandomBundle, 1)], null, "shop", claim: true, showRewardPopup: false);
        stage.Settle();
        // The draw is random and may be 1, 10 or 100, so the amount is remembered and compared
        // after the kill; a second draw could differ.
        var drawn = stage.Owned(ResourceId.Gold);
        Assert.True(drawn > 0);
        stage.Game.Kill();
        Assert.Equal(drawn, stage.Owned(ResourceId.Gold));
    }

    /// <summary>
    /// A promised list (claim true) stays whole: its gems are held back with the open choice, and
    /// the callback comes later with both. A list that was only opened reports the gems it has and
    /// gives up the choice.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_choice_that_goes_with_its_scene_is_asked_again_if_it_was_promised(bool claim)
    {
        using var stage = new RewardStage();
        List<string> received = [];
        Queue.Reward([new(ChoiceBundle, 2), new(ResourceId.Gems, 3)], rewards => received.Add(Describe(rewards)), "none", claim, showRewardPopup: false);
        stage.Settle();
        stage.GoTo("Elsewhere");
        Queue.Reward([new(ResourceId.Gold, 1000)], null, "none", claim: true, showRewardPopup: false);
        stage.Settle();
        Assert.Equal(1000, stage.Owned(ResourceId.Gold)); // it isn't held up
        Assert.Equal(claim ? [] : ["103x3"], received);

        stage.GoTo("Home");
        stage.Settle();
        // Only a promised list opens its choice again, so the rest applies to that case alone.
        if (!claim) return;
        var items = Scenes.Find<RewardBundleView>()!.Items;
        // The third choice drops the first.
        foreach (var item in items) item.OnClick();
        Assert.Equal([false, true, true], items.Select(item => item.IsSelected));
        Scenes.Find<RewardBundlePlayerChoice>()!.OnClaimClicked();
        stage.Settle();
        // The two chosen packs are 10 and 100, which makes 110; the 3 gems of the same list arrive
        // with them.
        Assert.Equal(["103x3 101x110"], received);
        Assert.Equal(1110, stage.Owned(ResourceId.Gold));
        Assert.Empty(stage.Game.Profile.GetPendingRewardEntries());
    }

    [Fact]
    public void A_popup_that_goes_with_its_scene_lets_the_next_list_pass()
    {
        using var stage = new RewardStage();
        var closed = 0;
        Queue.Reward([new(ResourceId.Gold, 1)], _ => closed++, "none", claim: true, showRewardPopup: true);
        stage.Settle();
        stage.GoTo("Elsewhere");
        // The callback must come even though nobody pressed the button; otherwise the manager
        // would still be waiting and the next list would never start.
        Assert.Equal((1, 0), (closed, RewardReceivedPopup.VisibleCount));
        Queue.Reward([new(ResourceId.Gold, 2)], _ => closed++, "none", claim: true, showRewardPopup: false);
        stage.Settle();
        Assert.Equal((2, 3), (closed, stage.Owned(ResourceId.Gold)));
    }

    [Fact]
    public void What_waits_for_the_home_holds_up_nobody()
    {
        using var stage = new RewardStage();
        stage.GoTo("Elsewhere");
        List<string> events = [];
        // The scene has no place for a popup, so this list is given and reported at once and only
        // its popup is stored.
        Queue.Reward([new(ResourceId.Gold, 1)], received => events.Add(Describe(received)), "none", claim: true, showRewardPopup: true);
        // What is only opened doesn't even wait for its turn.
        Queue.Reward([new(Pack, 1)], received => events.Add(Describe(received)), "none", claim: false, showRewardPopup: false);
        Queue.Reward([new(ResourceId.Gold, 2)], received => events.Add(Describe(received)), "none", claim: true, showRewardPopup: false);
        stage.Settle();
        Assert.Equal(["103x2", "101x1", "101x2"], events);
        stage.GoTo("Home");
        // Not waited for, because the task can't end before the popup has been closed further
        // down.
        _ = PendingRewardService.ShowPendingRewardsAsync(static () => true);
        stage.Settle();
        Assert.Equal("101_1", Assert.Single(RewardReceivedPopup.OpeningPopup!.GetRewardItemUis()).Name);
        stage.ClosePopup();
        // Showing the stored popup gives nothing and calls nobody again: still three events, and 1
        // + 2 gold.
        Assert.Equal((3, 3), (events.Count, stage.Owned(ResourceId.Gold)));
    }

    [Fact]
    public void An_error_of_a_listener_neither_repeats_nor_loses_a_reward()
    {
        using var stage = new RewardStage();
        // This one throws at every change of a resource, and the callback below throws too. The
        // whole list, its callback and the list behind it must still be dealt with, and the
        // pending entries removed.
        stage.Game.Profile.OnResourceChangedEvent += static (_, _) => throw new InvalidOperationException("Not my day");
        Queue.Reward([new(ResourceId.Gold, 5), new(ResourceId.Gems, 5)], static _ => throw new InvalidOperationException("Nor mine"), "none", claim: true, showRewardPopup: false);
        Queue.Reward([new(ResourceId.Gold, 5)], null, "none", claim: true, showRewardPopup: false);
        stage.Settle();
        Assert.Equal((10, 25), (stage.Owned(ResourceId.Gold), stage.Owned(ResourceId.Gems)));
        Assert.Empty(stage.Game.Profile.GetPendingRewardEntries());
    }

    [Fact]
    public void More_than_anybody_can_own_holds_up_nothing()
    {
        using var stage = new RewardStage();
        // Together 4,000,000,000, more than an int can hold. The sum has to stop at int.MaxValue
        // instead of wrapping round to a negative amount.
        Queue.Reward([new(ResourceId.Gold, 2_000_000_000), new(ResourceId.Gold, 2_000_000_000)], null, "none", claim: true, showRewardPopup: false);
        Queue.Reward([new(ResourceId.Gems, 5)], null, "none", claim: true, showRewardPopup: false);
        stage.Settle();
        Assert.Equal((int.MaxValue, 25), (stage.Owned(ResourceId.Gold), stage.Owned(ResourceId.Gems)));
    }

    /// <summary>
    /// Keeps the order of the rewards, so comparisons check that too; ^ marks a raised amount.
    /// </summary>
    static string Describe(IEnumerable<ResourceRewardData> rewards) => string.Join(' ', rewards.Select(reward => $"{reward.Id}x{reward.Value}{(reward.IsUp ? "^" : "")}"));

    /// <summary>These parts of each range, then always its beginning.</summary>
    sealed class Script(params double[] parts) : Random
    {
        int _next;

        /// <summary>
        /// Cuts down to a whole number, so a part must stay below 1 to remain inside the range. The
        /// other overload comes through here as well, and both use up the same parts.
        /// </summary>
        public override int Next(int maxValue) => _next < parts.Length ? (int)(parts[_next++] * maxValue) : 0;
        public override int Next(int minValue, int maxValue) => minValue + Next(maxValue - minValue);
    }
}
