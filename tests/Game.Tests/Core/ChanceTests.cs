/*
 * Checks that randomness for show leaves the random sequence of the rules alone. Draw runs a new
 * game with or without decoration, then shuffles and draws, and both runs must give the same
 * numbers.
 */
using _KIT.Utils;
using Game.Combat;
using Mislaid.Shots;

namespace Game.Tests.Core;

public class ChanceTests
{
    [Fact]
    public void Decoration_changes_no_draw_of_the_rules()
    {
        var plain = Draw(decorated: false);
        Assert.Equal(plain, Draw(decorated: true));
        // Shuffles that do nothing would also give equal runs, so the numbers must really have
        // left their sorted order.
        Assert.NotEqual(plain.Order(), plain);
    }

    static List<int> Draw(bool decorated)
    {
        using var game = new HeadlessGame();
        var thing = new SceneObject("thing");
        Scenes.Persistent.Add(thing);
        if (decorated)
        {
            new DropHop { randomXRange = new(-1, 1) }.Play(thing);
            new DamageFloatingTextPosition().Animate(thing);
            Tween.ShakePosition(thing, Vector2.One, .5f);
            new SoundPlayOption { RandomPitch = [.9f, 1.1f] }.GetOption();
            _ = RandomUtils.Value;
        }
        game.Engine.Step(.02);
        var list = Enumerable.Range(0, 20).ToList();
        var map = list.ToDictionary(number => number);
        CollectionUtils.Shuffle(ref list);
        CollectionUtils.Shuffle(ref map);
        return [.. list, .. map.Keys, Rng.Range(0, 1000)];
    }
}
