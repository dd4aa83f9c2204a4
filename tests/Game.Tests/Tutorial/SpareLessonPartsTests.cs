/*
 * Plays two tutorial scenarios on a HeadlessGame, a whole game without a window whose clock moves
 * when a test calls Wait or Step. The first opens a run, clears its popups and then calls parts of
 * the tutorial manager directly; the second follows still pictures into a fight. Async lesson code
 * is started through Frame.Run and goes on while the test taps and waits, so each assertion
 * depends on the time spent before it.
 */
using System.Numerics;
using Game.Combat;
using Mislaid.Shots;

namespace Game.Tests.Tutorial;

/// <summary>What lessons can do and none of them does today.</summary>
public class SpareLessonPartsTests
{
    [Fact]
    public void Parcel_brings_a_sword_and_places_without_elements_wait_for_their_tap()
    {
        using var game = new HeadlessGame();
        game.Wait(5);
        new RunHands(game).Begin(4);
        game.Wait(2);
        new RunHands(game).ClosePopups();
        var guide = FTUECanvasManager.Instance!;
        guide.FTUE_GiveRareSword();
        game.Wait(4);
        Assert.False(guide.IsTeaching);
        Assert.Single(CounterDropArea.Instance!.FindGearsWithID(GameEpicSwordMergeStep.Epic));
        Assert.Null(Scenes.FindObject(static o => o.Name == "Parcel"));

        var (isTapped, isOver) = (false, false);
        Frame.Run(async () =>
        {
            await FTUECanvasManager.WaitForTapInArea(new(0, 0, 200, 200));
            isTapped = true;
            await FTUECanvasManager.WaitForTapInArea(new(0, 0, 200, 200), timeout: 1);
            isOver = true;
        });
        // The area covers x and y from 0 to 200 counted from the bottom edge, while taps count
        // from the top. Both taps land 100 above the bottom, so x = 300 misses and x = 100 hits.
        game.Tap(300, game.Engine.Screen.Height - 100);
        Assert.False(isTapped);
        game.Tap(100, game.Engine.Screen.Height - 100);
        Assert.True(isTapped);
        // The second wait gets no tap and ends by its timeout of 1 s: still pending after .8 s,
        // over after 1.2 s.
        game.Wait(.8);
        Assert.False(isOver);
        game.Wait(.4);
        Assert.True(isOver);

        var at = Camera.Main!.WorldToCanvas(new(1, 2));
        var dark = (HighlightMask)HighLightZoneManager.CreateHighlightZone(new(1, 2), Vector2.One).Children[0];
        game.Step();
        Assert.False(dark.Contains(at));
        // The hole is one world unit wide around (1, 2), so a point one unit to the right lies in
        // the dark again.
        Assert.True(dark.Contains(at + new Vector2(Camera.CanvasUnits, 0)));
    }

    [Fact]
    public void The_opening_in_still_pictures_leads_into_the_first_fight()
    {
        using var game = new HeadlessGame();
        game.Wait(5);
        Frame.Run(() => FTUECanvasManager.Instance!.ShowSlides("lost-key", "lost-ring"));
        // The first may be tapped away soon, the last only after a second.
        game.Wait(.3);
        game.Tap(540, 900);
        game.Wait(.5);
        game.Tap(540, 900);
        game.Wait(.3);
        // The second tap came half a second into the last picture, too early to count, so no scene
        // is loading yet.
        Assert.Null(Scenes.Find<AdditiveSceneLoader>());
        Assert.True(game.WaitUntil(static () => Globals.IsGameplayNow(), 10));
        Assert.Same(Database.AllCampaigns[0], Globals.GetCurrentCampaign());
    }
}
