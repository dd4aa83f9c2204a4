/*
 * Plays the title scene and the sprite gallery, each begun directly by its name in place of the
 * usual start. The title is tried on a wide and a narrow screen, since things must fall into the
 * bag and come back on both.
 */
using Game.Title;
using Mislaid.Shots;

namespace Game.Tests.App;

public class TitleTests
{
    [Theory]
    [InlineData(810, 1080)]
    [InlineData(540, 1260)]
    public void What_was_lost_falls_into_the_bag_and_comes_back(int width, int height)
    {
        using var game = new HeadlessGame(begin: () => GameStart.Begin(TitleScene.Name));
        game.Resize(width, height);
        game.Wait(4);
        var things = Scenes.FindAll<LostThing>();

        game.Tap("TITLE/Begin");

        // Only as many things as ThingPlan.Far has entries fall in, but all must be in the air
        // afterwards.
        Assert.True(game.WaitUntil(() => things.Count(thing => thing.HasFallen) == ThingPlan.Far.Length), "Not everything fell in");
        Assert.True(game.WaitUntil(() => things.All(thing => thing.IsInTheAir)), "Not everything came back");
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_gallery_finds_sprites_by_part_of_their_keys()
    {
        using var game = new HeadlessGame(begin: () => GameStart.Begin(SpriteGallery.SceneName));
        game.Tap("TextInput");
        game.Type("lost-t");
        game.Step(2);

        game.Tap("lost-teddy");

        Assert.Equal("lost-teddy", game.Platform.Clipboard);
        // "lost-key" doesn't contain "lost-t", so the filter has removed it.
        Assert.Null(Scenes.FindObject(o => o.Name == "lost-key"));
        Assert.Empty(game.Errors);
    }
}
