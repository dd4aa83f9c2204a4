/*
 * Checks three popups at the packing table: the introduction of a new gear, the celebration of the
 * highest level and the info card. A test opens a PackedGears table, offers or drags gears through
 * simulated input, and finds the popup through Scenes.Find or GearInfoPopup.CurrentPopup. The two
 * pages are turned with Next, and game time must pass before their effects can be asserted. While
 * such a page is due or open, gears can't be dragged, so the tests read Interactable before and
 * after it.
 */
using Game.Combat;

namespace Game.Tests.Combat.Gears;

public sealed class GearPopupTests
{
    const int Knife = 146, Teddy4 = 39, Teddy5 = 40, Umbrella = 21, Alarm = 26;

    [Fact]
    public void New_gears_are_introduced_in_turn_and_never_leave_the_others_locked()
    {
        using var table = new PackedGears(Knife);
        var knife = Gear.AllGears[0];
        // The table's constructor marks the gears of the database as already shown, so these two
        // must be unmarked or no page would come.
        foreach (var id in (int[])[Umbrella, Alarm]) Globals.PlayerInfo.PlayerDataGears.ShowedGearInCombat.Remove(id);

        // One that goes before its page has come.
        var lost = table.Offer(Umbrella);
        Assert.False(knife.Draggable.Interactable);
        // The gear goes while its page is still pending; the lock on the knife has to go with it,
        // or the knife would stay stuck.
        lost.Object.Destroy();
        table.Wait(.1);
        Assert.True(knife.Draggable.Interactable);
        // Clearing both records makes Umbrella count as new again for the second half.
        Globals.NewGearThisWave.Clear();
        Globals.PlayerInfo.PlayerDataGears.ShowedGearInCombat.Remove(Umbrella);

        // Both are offered before the first page is awaited, so the two introductions have to
        // queue in the order of offering.
        var (first, second) = (table.Offer(Umbrella), table.Offer(Alarm));
        foreach (var gear in (Gear[])[first, second])
        {
            table.Wait(1.2);
            var page = Scenes.Find<GearIntroPopup>()!;
            Assert.Same(gear, page.Gear);
            Assert.False(knife.Draggable.Interactable);
            gear.Object.Require<NewGearAppearCheck>().CreatePreviewGridSprites();
            // One preview square is expected for each cell that the gear covers, and none once its
            // page has gone.
            Assert.Equal(gear.PlacementPoints.Length, PreviewsOf(gear));
            page.Next();
            table.Wait(.9);
            Assert.Equal(0, PreviewsOf(gear));
        }
        Assert.Null(Scenes.Find<GearIntroPopup>());
        Assert.True(knife.Draggable.Interactable && first.Draggable.Interactable && second.Draggable.Interactable);
        Assert.Equal(1, second.Look.Group.Opacity);

        // Another one of the same wave only wears the mark.
        var again = table.Offer(Alarm);
        Assert.True(again.Object.Require<NewGearAppearCheck>().ShowNewMark && knife.Draggable.Interactable);
        Assert.Empty(table.Errors);

        static int PreviewsOf(Gear gear) => gear.Object.Children.Count(static child => child.Name.StartsWith("Preview_Grid"));
    }

    [Fact]
    public void The_highest_level_is_celebrated_and_chosen_afterwards()
    {
        using var table = new PackedGears(Teddy4, Teddy4);
        var (first, second) = (Gear.AllGears[0], Gear.AllGears[1]);
        table.Put(first, 1, 0);
        // The second gear stays in the hand here, because MergeableGear is read before the drop.
        table.Hold(second, 1, 0);
        Assert.Same(first, second.MergeableGear);
        table.LetGo();
        table.Wait(1);
        var teddy = Assert.Single(Gear.AllGears);
        // Two of 39 became one of 40, which is neither selected nor draggable until its page has
        // closed.
        Assert.Equal((Teddy5, false, false), (teddy.Id, teddy.IsSelected, teddy.Draggable.Interactable));
        var page = Scenes.Find<GearLevel5Popup>()!;
        page.Next();
        // A second tap ends the flight.
        table.Wait(.1);
        page.Next();
        table.Wait(.5);
        Assert.Null(Scenes.Find<GearLevel5Popup>());
        Assert.True(teddy.IsSelected && teddy.Draggable.Interactable);
        Assert.Same(teddy, GearInfoPopup.CurrentPopup?.Gear);
        Assert.Contains(teddy.Object.Require<GearSynercyStars>().BuffDatas, static star => star.Star.Active);
        Assert.Empty(table.Errors);
    }

    [Theory]
    [InlineData(540, 1450, "shelf")]
    [InlineData(130, 1000, "bag")]
    [InlineData(540, 200, "field")]
    public void A_tap_beside_the_gears_closes_the_card(int x, int y, string ground)
    {
        using var table = new PackedGears(Knife);
        Globals.PlayerInfo.IncreaseMainCampaignProgress();
        var knife = Gear.AllGears[0];
        table.Hold(knife, 1, 0);
        table.LetGo();
        Assert.Same(knife, GearInfoPopup.CurrentPopup?.Gear);
        table.Tap(x, y);
        // The ground only names the failing case in the message.
        Assert.True(GearInfoPopup.CurrentPopup is null, ground);
    }
}
