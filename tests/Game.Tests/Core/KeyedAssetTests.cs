/*
 * Checks the components that load a picture or template by its key and hold it for as long as they
 * show it. Loading takes some frames, so the tests request a key, step the engine with Wait until
 * the result is there, and then look at what is shown. Assets.HeldCount is the common measure: it
 * must fall back to 0 once a holder is cancelled, destroyed or has failed, or else an asset would
 * stay loaded for nobody.
 */
namespace Game.Tests.Core;

public sealed class KeyedAssetTests
{
    // Each test makes its own.
    TestEngine _game = null!;

    [Fact]
    public void An_image_shows_the_last_key_and_only_that()
    {
        using var game = _game = new(realContent: true);
        var image = new Image();
        var seen = new List<string?>();
        _game.Root.Add(new Canvas("Canvas") { image });
        // The holder comes back at once, while the picture is still on its way; that leaves time
        // to listen before the first change.
        var holder = image.SetSprite("Others/gear-1-1")!;
        holder.OnSpriteChanged += sprite => seen.Add(sprite?.Key);
        Assert.Null(image.Key);
        image.SetSprite("gear-1-2"); // before the first has come
        Wait(() => image.Key is not null);
        Assert.Equal("gear-1-2", image.Key);
        // The part before the slash is not part of the key, so this asks for the picture that is
        // already shown.
        image.SetSprite("others/gear-1-2");
        Assert.Equal("gear-1-2", image.Key); // the same one: nothing is loaded anew
        Assert.Equal(1, Assets.HeldCount);
        image.CancelSprite();
        Assert.Null(image.Key);
        Assert.Equal([null, "gear-1-2", null], seen); // the dropped first, the second, the end
        Assert.Equal(0, Assets.HeldCount);
        // Cancelling must also work on an image that never had a key.
        new Image().CancelSprite();
    }

    [Fact]
    public void What_ends_before_it_came_into_a_scene_gives_its_asset_back()
    {
        using var game = _game = new(realContent: true);
        Templates.Register("Effect", static () => new SceneObject());
        var (image, effect) = (new Image(), new PrefabAddressable());
        // The group is never added to the root, so its components are destroyed without having
        // been in a scene. Cleaning up can't depend on their having started.
        var group = new SceneObject { image, new SceneObject { effect } };
        image.SetSprite("gear-1-1");
        effect.SetPrefab("Effect");
        // A request counts as held from the moment it is made, even before the asset has come.
        Assert.Equal(2, Assets.HeldCount);
        group.Destroy();
        _game.Step(2);
        Assert.Equal(0, Assets.HeldCount);
    }

    [Fact]
    public void A_key_that_fails_is_told_once()
    {
        using var game = _game = new(realContent: true);
        var image = new Image();
        _game.Root.Add(new Canvas("Canvas") { image });
        image.SetSprite("no-such-picture");
        Wait(() => _game.Errors.Count > 0);
        // The second request for the failed key must neither add an error nor leave something
        // held.
        image.SetSprite("no-such-picture");
        _game.Step(5);
        Assert.Single(_game.Errors);
        Assert.Equal(0, Assets.HeldCount);
    }

    [Fact]
    public void Copies_end_with_their_template()
    {
        using var game = _game = new(realContent: true);
        Templates.Register("Effect", () => new SceneObject { Scale = new(1.5f) });
        Templates.Register("Other", () => new SceneObject());
        var holder = new PrefabAddressable();
        _game.Root.Add(new SceneObject { holder });
        holder.SetPrefab("none");
        Assert.Null(holder.SpawnInstance(_game.Root)); // not loaded: a warning
        holder.SetPrefab("Effect");
        Wait(() => holder.Prefab is not null);
        // The factor multiplies the scale of the template: 1.5 times 2 gives the 3 expected below.
        var copy = holder.SpawnInstance(_game.Root, 2)!;
        Assert.Equal(new(3), copy.Scale);
        // Choosing another template destroys the copies of the old one at once, before the new one
        // has loaded.
        holder.SetPrefab("Other");
        Assert.False(copy.Exists());
        Assert.Empty(holder.Instances);
        Wait(() => holder.Prefab is not null);
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void The_database_gives_pictures_and_bag_layouts_or_says_what_is_missing()
    {
        using var game = _game = new(realContent: true);
        Templates.Register("Bag", () => new SceneObject { new LayoutType() });
        Templates.Register("Other", () => new SceneObject());
        using var cancelled = new CancellationTokenSource();
        var (sprite, bag, other) = (Database.GetAddressableSprite("Others/gear-1-1"), Database.GetBagLayout("Bag"), Database.GetBagLayout("Other"));
        var (missing, dropped) = (Database.GetBagLayout("none"), Database.GetAddressableSprite("gear-1-2", cancelled.Token));
        // The request is already under way when its token is cancelled; it must end as cancelled
        // and still give its picture back.
        cancelled.Cancel();
        Wait(() => sprite.IsCompleted && bag.IsCompleted && other.IsCompleted && missing.IsCompleted && dropped.IsCompleted);

        Assert.Equal("gear-1-1", ResultOf(sprite).Key);
        Assert.NotNull(ResultOf(bag));
        // A template without a LayoutType gives null, whereas a name that isn't registered makes
        // the task fail with that name in the message.
        Assert.Null(ResultOf(other));
        Assert.Contains("none", missing.Exception?.InnerException?.Message);
        Assert.True(dropped.IsCanceled);
        Assert.Equal(0, Assets.HeldCount);
    }

    [Fact]
    public void A_world_width_holds_for_every_picture()
    {
        using var game = _game = new(realContent: true);
        var renderer = new SpriteRenderer();
        _game.Root.Add(new SceneObject { renderer });
        var holder = renderer.Object.Add<SpriteRendererAddressable>();
        // The width is set before there is a picture, so it has to be applied to each one that
        // comes later.
        holder.SetWorldSize(2);
        foreach (var key in (string[])["gear-1-1", "tansy"])
        {
            holder.SetSprite(key, forceImmediatly: true);
            Assert.Equal(key, holder.Sprite?.Key); // in this very frame
            // Drawn width times scale must be 2 for both pictures, so the scale has to be worked
            // out anew when the picture changes.
            Assert.Equal(2, renderer.DrawnSize.X * renderer.Object.Scale.X, .001);
        }
    }

    static T ResultOf<T>(Task<T> ended) => ended.Result;

    /// <summary>
    /// Steps until the condition holds, at most 100 times, so a load that never ends fails the test
    /// instead of hanging it. The test must have set _game before.
    /// </summary>
    void Wait(Func<bool> condition)
    {
        for (var i = 0; i < 100 && !condition(); i++) _game.Step();
        Assert.True(condition());
    }
}
