/*
 * Plays the same fight several times and compares the results. One test varies the frame rate and
 * the game speed and compares the damage dealt and suffered in a minute; the other draws an extra
 * number from ViewRng and compares the hits one by one. Both rest on a repeatable fight, so the
 * first checks that before it varies anything.
 */
using Game.Combat;
using Mislaid.Shots;

namespace Game.Tests.Combat;

/// <summary>Neither a better machine nor a faster game changes a fight.</summary>
public sealed class FairFightTests
{
    [Fact]
    public void Everybody_gets_the_same_fight()
    {
        var (damage, pain) = Fight(60, 1);
        // Equal settings must give exactly equal sums. Other frame lengths cut the time
        // differently, so for them 3 percent either way is allowed.
        Assert.Equal((damage, pain), Fight(60, 1));
        foreach (var (frames, speed) in ((int, float)[])[(20, 1), (144, 2), (20, 3)])
        {
            var (other, otherPain) = Fight(frames, speed);
            Assert.InRange(other / damage, .97, 1.03);
            Assert.InRange(otherPain / pain, .97, 1.03);
        }
    }

    [Fact]
    public void What_is_only_seen_changes_no_run()
    {
        var hits = Hits(shakes: 0);
        // Two empty lists would be equal as well, so the run has to have produced enough hits to
        // compare.
        Assert.True(hits.Count > 500, $"{hits.Count} hits");
        Assert.Equal(hits, Hits(shakes: 1));

        static List<(double, string, float)> Hits(int shakes)
        {
            using var game = new HeadlessGame();
            var script = new Script(game);
            script.Play("wait 2; player reach 9; player strength 9");
            // A single draw is enough: if anything that decides the run used the same sequence,
            // every later number in it would shift.
            for (var i = 0; i < shakes; i++) ViewRng.Range(0, 1f);
            List<(double, string, float)> hits = [];
            Health.onTakeDamage += (victim, lost) => hits.Add((Time.Now, victim.Object.Name, lost));
            script.Play("run 9; play 4");
            return hits;
        }
    }

    /// <returns>What a minute costs the Keepers, and what it costs her.</returns>
    static (double, double) Fight(int frames, float speed)
    {
        // A gear of each weapon, without criticals, whose chance would hide the rest.
        using var fight = new GearFight(static gear => gear.MergeLevel == 4);
        var hero = fight.Hero;
        // With a million health she outlasts the minute, so her loss measures the whole of it. The
        // new maximum alone doesn't fill her up, hence the next line.
        hero.StatHolder.Get(StatName.MaxHealth).BaseValue = 1e6f;
        hero.health.SetMaxCurrentHp();
        for (var i = 0; i < 6; i++)
        {
            var data = Database.AllMonsters[101 + i];
            // The six stand from 4 to 9 to her right and from 1.5 below to 1 above her.
            data.CreateInstance(Templates.Instantiate(data.ModelPath), 1, hero, 1, 1e6f).Position = hero.Object.Position + new Vector2(4 + i, i * .5f - 1.5f);
        }
        fight.Play(60, frames, speed);
        Assert.Equal([], fight.Errors);
        return (fight.Gears.Sum(static gear => (double)gear.Object.Require<GearLog>().Value), hero.health.MaxHP - hero.health.CurrentHP);
    }
}
