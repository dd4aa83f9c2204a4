/*
 * Runs the packing scene without a window and turns gear moves into pointer input for the tests.
 * The constructor starts the game, plays the scene and waits for the bag; after that Hold, LetGo
 * and Put drag gears, with the pointer's place kept in _at between calls. LetGo releases at that
 * place, so a Hold must come before it.
 */
using Game.Combat;
using Mislaid.Shots;

namespace Game.Tests.Combat.Gears;

/// <summary>The packing table of the real game, with the gears that a test puts there.</summary>
sealed class PackedGears : IDisposable
{
    readonly HeadlessGame _game = new();
    readonly PackingGround _ground;
    Vector2 _at;

    public PackedGears(params int[] gears)
    {
        _game.Wait(2);
        // Nobody needs an introduction.
        foreach (var id in Database.AllGears.Keys) Globals.PlayerInfo.AddShowedGearInCombat(id);
        // Must be set before the scene is played, because the scene starts with these gears.
        PackingGround.FirstGears = gears;
        new Script(_game).Play("scene Packing");
        _ground = Scenes.Find<PackingGround>()!;
        Assert.True(_game.WaitUntil(() => Bag.Ready));
        // Errors from the start are dropped, so tests see only what happens from here on.
        _game.Errors.Clear();
        Wait(1);
    }

    public Bag Bag => _ground.Bag;
    public BagContentDropArea Content => Bag.ContentDropArea;
    public List<string> Errors => _game.Errors;

    public Gear Offer(int id)
    {
        var gear = _ground.Offer(id);
        Wait(.6);
        return gear;
    }

    public void Wait(double seconds) => _game.Wait(seconds);

    /// <summary>Takes it into the hand and holds it over a cell.</summary>
    public void Hold(Gear gear, float x, float y)
    {
        // A gear already in the hand goes on from the pointer's last place and isn't pressed
        // again.
        var from = gear.InDragging ? _at : Screen(gear.Object.WorldPosition);
        var to = Screen(Bag.GearContainer.ToWorld(new Vector2(x, y) - gear.Offset));
        if (!gear.InDragging) _game.Press(from.X, from.Y);
        // Eight small moves, each with a game step, make it a drag instead of a jump.
        for (var i = 1; i <= 8; i++) Move(Vector2.Lerp(from, to, i / 8f));
        // Until it lies under the finger.
        for (var i = 0; i < 20; i++) Move(to);
    }

    public void LetGo()
    {
        _game.Release(_at.X, _at.Y);
        Wait(.4);
    }

    public void Put(Gear gear, float x, float y)
    {
        Hold(gear, x, y);
        LetGo();
    }

    public void Tap(float x, float y) => _game.Tap(x, y);

    public void Dispose() => _game.Dispose();

    void Move(Vector2 to)
    {
        _at = to;
        // Screen has turned the height over, and this turns it back before converting to pixels.
        var pixels = _game.Engine.Screen.ToPixels(new(to.X, _game.Engine.Screen.Height - to.Y));
        _game.Engine.Input.Move(pixels.X, pixels.Y);
        _game.Step();
    }

    Vector2 Screen(Vector2 world)
    {
        var point = Camera.Main!.WorldToCanvas(world);
        return new(point.X, _game.Engine.Screen.Height - point.Y);
    }
}
