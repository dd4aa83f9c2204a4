/*
 * Follows rewards to the place where the player sees them: icons flying to a currency's bar,
 * popups that are stored until the home can show them, and the bubble that must fit on the screen.
 * While icons are under way, a bar shows the owned amount plus a negative offset, which rises to 0
 * as they arrive. Tests put their bars on the stage's Canvas before they start a delivery, and
 * then let frames pass with Settle.
 */
namespace Game.Tests.Player.Rewards;

/// <summary>Rewards on their way to the bars that count them.</summary>
public sealed class DeliveryTests
{
    /// <summary>
    /// The offsets start at minus the whole amount and end at exactly 0. 25 comes in ten steps of 2
    /// or 3, and 3 in only three steps of 1. With nothing to deliver the bar isn't touched at all.
    /// </summary>
    [Theory]
    [InlineData(25, new[] { -25, -22, -20, -17, -15, -12, -9, -7, -5, -2, 0 })]
    [InlineData(100, new[] { -100, -90, -80, -70, -60, -50, -39, -30, -20, -10, 0 })]
    [InlineData(3, new[] { -3, -2, -1, 0 })]
    [InlineData(0, new int[0])]
    public void A_bar_counts_up_with_every_icon_that_arrives(int value, int[] offsets)
    {
        using var stage = new RewardStage();
        var bar = new Bar();
        stage.Canvas.Add(new UiObject { Components = [bar, new ResourceReturnUI(ReturnUIType.Currency, ResourceId.Gold)] });
        // No bar counts gems here; their share of the delivery must not disturb the offsets of the
        // gold.
        new FlyToBarProfile().Delivery([(ResourceId.Gold, value, new Vector2(500)), (ResourceId.Gems, 5, new Vector2(500))]);
        stage.Settle(200);
        Assert.Equal(offsets, bar.Offsets);
    }

    [Fact]
    public void Rewards_arrive_while_the_game_stands_still()
    {
        using var stage = new RewardStage();
        var bar = new Bar();
        stage.Canvas.Add(new UiObject { Components = [bar, new ResourceReturnUI(ReturnUIType.Currency, ResourceId.Gold)] });
        new FlyToBarProfile().Delivery([(ResourceId.Gold, 25, new Vector2(500))]);
        // The hold starts after the delivery and lasts until the test ends, so the icons have to
        // finish their whole way without the game's time.
        using var pause = Time.Hold(this);
        stage.Settle(200);
        Assert.Equal(0, bar.Offsets[^1]);
        Assert.Null(Scenes.Find<ResourceFlyIcon>());
    }

    [Fact]
    public void Icons_that_go_with_their_screen_still_count()
    {
        using var stage = new RewardStage();
        var bar = new Bar();
        stage.Canvas.Add(new UiObject { Components = [bar, new ResourceReturnUI(ReturnUIType.Currency, ResourceId.Gold)] });
        new FlyToBarProfile().Delivery([(ResourceId.Gold, 50, new Vector2(500))]);
        // Five frames leave icons in the air. No frame follows the switching off, so they must be
        // counted at that very moment.
        stage.Settle(5);
        stage.Canvas.Active = false;
        Assert.Equal(0, bar.Offsets[^1]);
    }

    [Fact]
    public void A_bar_follows_the_profile()
    {
        using var stage = new RewardStage();
        var (energy, gold) = (PlayerCurrencyView.Build(ResourceId.Energy), new Label());
        var hidden = new UiObject { Children = [gold] };
        // The view sits inside the object it hides. It is hidden by Alpha, and the view has to go
        // on working meanwhile, or it could never show itself again.
        var view = new PlayerCurrencyView { Id = ResourceId.Gold, StatValueTxt = gold, CanvasGroup = hidden, HideIf0Amount = true };
        hidden.Add(view);
        stage.Canvas.Add(energy);
        stage.Canvas.Add(hidden);
        stage.Settle(2);
        Assert.Equal((0, "30/30"), (hidden.Alpha, energy.Amount));
        Assert.False(Refill().Active);

        // Taking 18 from a full 30 starts the refill clock of 300 seconds. After 55 seconds 245
        // are left, and the frames stepped bring it just below that, so 04:04 is shown.
        stage.Game.Profile.ReceiveResource(ResourceId.Energy, -18, "none");
        stage.Game.Profile.ReceiveResource(ResourceId.Gold, 12500, "none");
        stage.Game.Travel(TimeSpan.FromSeconds(55));
        stage.Settle(2);
        Assert.Equal((1, "12.5K", "12/30", "04:04"), (hidden.Alpha, gold.Text, energy.Amount, Refill().Text));
        // The very first gain of a currency begins at nothing: the bar must come back when it counts.
        view.SetDisplayValueOffset(-12500);
        stage.Settle(2);
        Assert.Equal(0, hidden.Alpha);
        // 12500 - 12000 leaves 500 to show, which is enough to bring the bar back.
        view.SetDisplayValueOffset(-12000);
        stage.Settle(2);
        Assert.Equal((1, "500"), (hidden.Alpha, gold.Text));

        Label Refill() => (Label)energy.Find("Refill")!;
    }

    [Fact]
    public void Popups_without_a_screen_wait_for_the_home_also_over_a_restart()
    {
        using var stage = new RewardStage();
        stage.GoTo("Elsewhere");
        RewardReceivedPopup.Show(new RewardPack(3005, [new ResourceRewardData(ResourceId.Gems, 100)]));
        // Differs from the first in both stored fields: a bare list has pack id 0, and its icons
        // aren't to fly to the bar.
        RewardReceivedPopup.Show([new(ResourceId.Gold, 1)], deliverytoBar: false);
        stage.Settle(1);
        // This text is what a later start of the game reads, so a renamed field would lose the
        // rewards that players still have waiting.
        Assert.Equal("""{"entries":[{"packId":3005,"deliveryToBar":true,"items":[{"id":103,"value":100}]},{"packId":0,"deliveryToBar":false,"items":[{"id":101,"value":1}]}]}""", Preferences.GetText("iap_pending_rewards"));

        stage.Restart();
        // One that comes before the home has asked must not push the stored ones out.
        PendingRewardService.QueueReward(new(1, [new ResourceRewardData(ResourceId.Gold, 2)]), null, false);
        // The task ends only when all three popups have been closed. It is kept here and waited
        // for after the loop, since the loop does the closing.
        var shown = PendingRewardService.ShowPendingRewardsAsync(static () => true);
        foreach (var item in (string[])["103_100", "101_1", "101_2"])
        {
            // The next popup needs frames to appear after the last was closed. Its only item is
            // named by id and amount, which shows that the two stored rewards come before the
            // queued one.
            stage.Settle();
            Assert.Equal(item, Assert.Single(RewardReceivedPopup.OpeningPopup!.GetRewardItemUis()).Name);
            stage.ClosePopup();
        }
        stage.Game.Wait(shown);
        Assert.False(Preferences.Has("iap_pending_rewards"));

        // Text that breaks off in the middle must neither throw nor stay behind, or it would be
        // met again at every start.
        Preferences.Set("iap_pending_rewards", "{\"entries\":[{");
        stage.Restart();
        stage.Game.Wait(PendingRewardService.ShowPendingRewardsAsync(static () => true));
        Assert.False(Preferences.Has("iap_pending_rewards"));
    }

    [Theory]
    [InlineData(540, 0, 0)]
    [InlineData(1070, -20, .9f)] // 20 inside the edge, and the arrow stays on the bubble
    public void A_bubble_stays_on_the_screen(float target, float edge, float arrow)
    {
        using var stage = new RewardStage();
        var bubble = RewardBubbleView.Build();
        stage.Canvas.Add(bubble);
        bubble.Require<RewardBubbleView>().Show(new Vector2(target, 900), [new(ResourceId.Gold, 1), new(ResourceId.Gems, 1), new(RewardStage.Unknown, 1)], isClaimed: false);
        var panel = (UiObject)bubble.Find("RewardBubble")!;
        var pointer = (UiObject)panel.Find("Arrow")!;
        // Three children are two slots and the arrow.
        Assert.Equal(3, panel.Children.Count); // what has no picture gets no slot
        // An edge of 0 marks the centred case. Otherwise positions count from the middle of the
        // screen, whose right edge is at 540: the panel's right side must be at 520, and the arrow
        // at .9 of the width, which is .4 widths right of the panel's middle.
        if (edge == 0) Assert.Equal((0, 0), (panel.X, pointer.X));
        else Assert.Equal((540 + edge, (arrow - .5f) * panel.Width), (panel.X + panel.Width / 2, pointer.X));
    }

    /// <summary>
    /// Keeps the whole history of offsets and not just the latest, so a test can check each step as
    /// well as the end.
    /// </summary>
    sealed class Bar : Component, IResourceReturnValueUI
    {
        public List<int> Offsets { get; } = [];
        public void SetDisplayValueOffset(int value) => Offsets.Add(value);
    }
}
