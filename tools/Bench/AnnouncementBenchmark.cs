/*
 * Opens the chapter unlock popup for each timed repetition, then sends Escape and waits before the
 * next one.
 */
using Game;
using Mislaid.Shots;

namespace Mislaid.Bench;

sealed class AnnouncementBenchmark : MomentBenchmark
{
    public override string Name => "a new chapter is announced";

    protected override void Begin() => UnlockPopup.Instance!.ShowChapterUnlockPopup();

    protected override void End(HeadlessGame game)
    {
        game.Key("Escape");
        game.Wait(1);
    }
}
