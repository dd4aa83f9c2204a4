/*
 * Takes one run through choosing traits, packing, a gear's popup, a fight and the hero's death,
 * and presses Escape at each of these moments. The steps follow the course of a run, and each
 * waits for its moment, since Check() looks only at what Escape does right then.
 */
using Mislaid.Shots;

namespace Game.Tests.Combat.Run;

public sealed class RunPauseTests
{
    [Fact]
    public void Escape_stops_a_run_at_any_moment_until_the_hero_is_down()
    {
        using var game = new HeadlessGame();
        new Script(game).Play("wait 2; player reach 3");
        var (hands, player) = (new RunHands(game), new RunPlayer(game));
        hands.Begin(chapter: 3, wave: 2);
        Assert.True(game.WaitUntil(static () => RunHands.Traits.Count > 0, 20));
        Check("choosing traits", stops: true);
        player.PlayTo(2);
        // New gears introduce themselves after a second.
        game.Wait(1.5);
        hands.ClosePopups();
        Check("packing", stops: true);
        Gear.AllGears.First().ShowPopupInfo();
        game.Wait(.5);
        Check("reading about a gear", stops: true);
        player.Pack();
        hands.GoToBattle();
        Assert.True(game.WaitUntil(static () => FightPhase.Instance!.InCombat, 20));
        game.Wait(1);
        Check("fighting", stops: true);
        var health = Globals.GetPlayerUnit(1)!.Unit.health;
        health.SetDeadImmediatly(new() { Damage = health.CurrentHP, FloatingTextScale = 1 });
        game.Wait(.2);
        Check("lying on the ground", stops: false);
        Assert.Empty(game.Errors);

        // Where a pause is due, a second Escape must close it again, so that the run can go on to
        // the next moment; otherwise the first press is all there is to check.
        void Check(string moment, bool stops)
        {
            game.Key("Escape");
            game.Wait(.5);
            Assert.True((Scenes.Find<PausePopup>() is not null) == stops, $"Escape while {moment}");
            if (!stops) return;
            game.Key("Escape");
            game.Wait(.7);
            Assert.Null(Scenes.Find<PausePopup>());
        }
    }
}
