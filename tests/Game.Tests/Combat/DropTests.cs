/*
 * Plays dropped items and coins in a small fight scene with a hero at (-3, 0), and steps the game
 * by hand until they should have landed. Each test counts arrivals through a callback, since a
 * drop that never reports, or reports twice, would not show in its position. The constructor sets
 * the player and the phase in static state, so Dispose has to take both back before the next test.
 */
using Game.Combat;

namespace Game.Tests.Combat;

/// <summary>What monsters drop reaches the player, and nobody waits for it in vain.</summary>
public sealed class DropTests : IDisposable
{
    readonly TestEngine _game = new();
    readonly PlayerUnit _hero = new();

    public DropTests()
    {
        CoinFX.RegisterTemplates();
        ItemDropFX.RegisterTemplate();
        Scenes.Register("Fight", static () => new SceneObject("Fight"));
        Scenes.Open("Fight");
        Scenes.Active.Add(new SceneObject("Hero") { Position = new(-3, 0), Components = [_hero, new Unit(), new SimpleStatHolder(), new TargetPoint()] });
        Globals.AddPlayer(new(1, _hero, null));
        Globals.GamePhase = GamePhase.Fight;
    }

    public void Dispose()
    {
        Globals.RemovePlayer(1);
        Globals.GamePhase = GamePhase.Prepare;
        _game.Dispose();
    }

    [Fact]
    public void Items_wait_for_the_end_of_the_fight()
    {
        var arrived = 0;
        var items = Enumerable.Range(0, 2).Select(_ => ItemDropFX.CreateCombatVariantWitCustomIcon(new(2, 0), "key")).ToArray();
        foreach (var item in items) item.OnFlyFinishedEvent += () => arrived++;
        _game.Step(200);
        // Both are still listed after 200 steps, so it is the phase that holds them and not the
        // time.
        Assert.Equal((0, 2), (arrived, ItemDropFX.Items.Count));
        items[0].Object.Destroy(); // an item that is gone holds up nobody
        _game.Step();
        Globals.GamePhase = GamePhase.Prepare;
        _game.Step(60);
        Assert.Equal((1, 0), (arrived, ItemDropFX.Items.Count));
    }

    [Fact]
    public void A_coin_of_the_cave_bounces_rests_and_flies()
    {
        var arrived = 0;
        Templates.Register(GoldCoinFx.Template, static () => new SceneObject("Coin")
        {
            new SpriteRenderer(),
            new GoldCoinFx
            {
                spawnAnimOptions = new() { jumpPower = 6, jumpDuration = 6, jumpEase = Ease.Linear, randomXRange = new(1, 1), jumpRange = new(3, 3) },
                flyAnimOptions = new(new(10, 10), Ease.Linear),
            },
        });
        // Three jumps share the 6 seconds, the width of 3 and the height of 6 in the same
        // proportions: 4, 1.5 and .5 seconds, 2, .75 and .25 to the side, 4, 1.5 and .5 upwards.
        // The first top is therefore at 2 seconds, at (2, 5), and from second 6 on the coin rests
        // at (4, 1).
        var coin = GoldCoinFx.Create(new(1, 1), new(4, 11), _ => arrived++);
        // The time on the way, and where it is then: at the top of each jump and between them.
        foreach (var (time, x, y) in ((float, float, float)[])[(2, 2, 5), (4, 3, 1), (4.75f, 3.375f, 2.5f), (5.5f, 3.75f, 1), (5.75f, 3.875f, 1.5f), (6.5f, 4, 1)])
        {
            while (Time.Now < time - .0001) _game.Step(1, .05);
            Assert.Equal(x, coin.Object.X, .02f);
            Assert.Equal(y, coin.Object.Y, .2f);
        }
        _game.Step(20, .05); // rested, and on its way
        Assert.InRange(coin.Object.Y, 2, 10);
        _game.Step(20, .05);
        Assert.Equal(1, arrived);

        var early = GoldCoinFx.Create(new(1, 1), new(4, 11), _ => arrived++);
        _game.Step(20, .05);
        GoldCoinFx.Clean();
        Assert.Empty(GoldCoinFx.Items);
        // At 3 seconds this coin would still be bouncing, so the second arrival can only come from
        // Clean, and the extra steps show that it isn't repeated.
        _game.Step(40, .05);
        Assert.Equal(2, arrived);
        Assert.False(early.Exists());
    }

    [Fact]
    public void A_coin_reports_once_also_when_it_is_switched_off()
    {
        var calls = 0;
        CoinFX.Create(new(0, 0), new(0, 5), () => calls++);
        _game.Step(100);
        Assert.Equal(1, calls);
        CoinFX.CreateCombatVariant(new(0, 0), new(0, 5), () => calls++);
        var coin = Scenes.FindObject(static found => found is { Active: true } && found.Get<CoinFX>() is not null)!;
        // Switching it off in mid-flight has to count as arriving, or whoever waits for the
        // callback would wait for ever.
        coin.Active = false;
        _game.Step(100);
        Assert.Equal(2, calls);
    }
}
