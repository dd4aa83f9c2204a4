/*
 * Times the frames in which the hand is pulled for the first gear in the counter, aimed at that
 * gear's BagCell, and hides the hand after each repetition.
 */
using Game;
using Game.Combat;
using Mislaid.Shots;
using Toybox;

namespace Mislaid.Bench;

sealed class LandingBenchmark : MomentBenchmark
{
    public override string Name => "a hand shows where a gear belongs";

    protected override string Way => "run 2 1; play 1";

    protected override void Begin()
    {
        var gear = Scenes.FindAll<Gear>().First(static gear => gear.InCounter);
        FTUECanvasManager.Instance!.Hand.Pull(() => new(gear, default, gear.BagCell));
    }

    protected override void End(HeadlessGame game) => FTUECanvasManager.Instance!.Hand.Hide();
}
