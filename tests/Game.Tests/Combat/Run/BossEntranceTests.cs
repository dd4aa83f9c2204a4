/*
 * Plays to a boss wave, gives the hero a trait that hides a monster's own model, and checks that
 * the boss keeps its model at first and loses it later.
 */
using Mislaid.Shots;

namespace Game.Tests.Combat.Run;

public sealed class BossEntranceTests
{
    [Fact]
    public void A_boss_is_seen_as_itself_while_it_is_introduced()
    {
        const int wave = 10, mistakenIdentity = 43;
        using var game = new HeadlessGame();
        new Script(game).Play("wait 2; player reach 3; player strength 3");
        var hands = new RunHands(game);
        hands.Begin(chapter: 3, wave);
        new RunPlayer(game).PlayTo(wave);
        Database.AllBuffs.Values.First(static trait => trait.GroupId == mistakenIdentity).Activate(Globals.GetPlayerUnit(1)!.Unit);
        hands.GoToBattle();

        // It comes alone, so that the trait, which has waited, can only mean it.
        var monsters = ListUnits.GetByTeam(Team.TeamB).Units;
        Assert.True(game.WaitUntil(() =>
        {
            // Runs again at each check until a boss stands there. The array is a copy, since a
            // death may change the list.
            foreach (var unit in monsters.Where(static unit => !IsBoss(unit)).ToArray()) unit.health.SetDeadImmediatly(new() { Damage = 1, FloatingTextScale = 1 });
            return monsters.Exists(IsBoss);
        }, 60));
        var boss = monsters.Find(IsBoss)!;
        // False means the time ran out: the model stayed visible for the whole 2.
        Assert.False(game.WaitUntil(() => !boss.Model!.Object.Active, 2));
        Assert.True(game.WaitUntil(() => !boss.Model!.Object.Active, 20));
        Assert.Empty(game.Errors);

        static bool IsBoss(Unit unit) => unit.Object.Require<EnemyController>().IsBoss;
    }
}
