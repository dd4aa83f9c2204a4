using System.Numerics;
using Game;
using Game.Combat;
using SkiaSharp;
using Toybox;

namespace Mislaid.Shots;

/// <summary>A new player in a guided run, with a will of their own.</summary>
public sealed class Pupil(HeadlessGame game)
{
    readonly RunHands _hands = new(game);

    static FTUECanvasManager? Guide => FTUECanvasManager.Instance;

    /// <summary>Does what the lesson shows. False when it shows nothing.</summary>
    public bool Obey()
    {
        if (Guide is not { } guide) return false;
        if (Globals.IsGameplayNow() && RunHands.IsPopupOpen) _hands.ClosePopups();
        else if (guide.WaitsForTap) game.Tap(540, 900);
        else if (guide.Hand.Drag is { } drag) _hands.Drag(drag.Gear, drag.To);
        else if (RunHands.Traits is [var trait, ..]) _hands.Take(trait);
        else if (guide.Hand.Target is { } target) game.Tap(target.MidX, game.Engine.Screen.Height - target.MidY);
        // What one sees alone is not shown.
        else if (guide.IsTeaching && Globals.GamePhase == GamePhase.Prepare && WorldUI.Instance?.IsBagReady == true && CounterDropArea.Instance!.GetAllGears().Count > 0) new RunPlayer(game).Pack();
        else return false;
        game.Wait(.3);
        return true;
    }
}
