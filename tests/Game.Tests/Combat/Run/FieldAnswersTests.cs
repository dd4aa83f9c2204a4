/*
 * Checks how the battlefield answers in the middle of a run: which feedback plays for a light, a
 * heavy and a shielded blow, and how the dimming behind an information card comes and goes. The
 * pauses between blows let one feedback end before the next is read.
 */
using Mislaid.Shots;

namespace Game.Tests.Combat.Run;

public sealed class FieldAnswersTests
{
    [Fact]
    public void The_ground_feels_heavy_blows_and_a_card_dims_what_stands_round_the_field()
    {
        using var game = new HeadlessGame();
        new Script(game).Play("wait 2; player reach 3");
        var hands = new RunHands(game);
        hands.Begin(chapter: 3, wave: 2);
        new RunPlayer(game).PlayTo(2);
        hands.ClosePopups();

        var health = Globals.GetPlayerUnit(1)!.Unit.health;
        var (own, dust) = (health.Object.GetAllInChildren<FeedbackPlayer>().First(static player => player.Object.Name == "HitFeedback"), health.DamagedFeedback!.Object.GetInChildren<Particles>()!);
        Hit(.02f);
        Assert.Equal((true, false), (own.IsPlaying, dust.IsPlaying));
        game.Wait(1);
        Hit(.3f);
        Assert.Equal((true, true), (own.IsPlaying, dust.IsPlaying));
        game.Wait(1);
        // A shield as large as her whole health swallows the blow of .3, so the hero's own
        // feedback must stay still.
        health.SetCurrentShield(health.MaxHP);
        dust = health.BlockedFeedback!.Object.GetInChildren<Particles>()!;
        Hit(.3f);
        game.Step();
        Assert.Equal((false, true, true), (own.IsPlaying, dust.IsPlaying, health.ShieldView!.Object.Active));

        var dim = (UiObject)Scenes.Find<BackgroundUIDim>()!.Object;
        var place = dim.SiblingIndex;
        var gear = Gear.AllGears[0];
        UINagivator.Instance!.Push<GearInfoPopup>(GearInfoPopup.ScreenName, GearInfoPopup.Layer, card => card.UpdateInfo(gear, null));
        game.Wait(.3);
        Assert.True(dim.Alpha == 1 && dim.SiblingIndex > place);
        // The card doesn't close at once: it is still there after .9 and gone by 1.3, when the
        // dimming must be back at its old place among its siblings.
        GearInfoPopup.CurrentPopup!.DelayPop();
        game.Wait(.9);
        Assert.NotNull(GearInfoPopup.CurrentPopup);
        game.Wait(.4);
        Assert.Equal((0, place), (dim.Alpha, dim.SiblingIndex));
        Assert.Empty(game.Errors);

        void Hit(float share) => health.TakeDamage(new() { Damage = health.MaxHP * share, Position = health.Object.WorldPosition, FloatingTextScale = 1 });
    }
}
