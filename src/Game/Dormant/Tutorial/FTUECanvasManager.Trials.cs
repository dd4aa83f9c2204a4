/*
 * Gives direct calls that export the dialog lines, log or clear the shelf, play the sword delivery
 * and wait for taps. The delivery runs as a lesson through Teach, while the tap trials are tasks
 * that report to the log. Both trials rest on this class's check of a tap against a canvas area.
 */
using Game.Combat;

namespace Game;

// For those who build and try lessons.
public sealed partial class FTUECanvasManager
{
    /// <summary>Puts all lines with their places into the clipboard.</summary>
    public static void GetDialogContent() => Engine.Current.Platform.Clipboard = string.Join('\n', Dialogs.Select(static line => $"{line.Key}\t{line.TextBoxPosition.x}\t{line.TextBoxPosition.y}"));

    public static void DebugItems()
    {
        foreach (var item in Shelf.GetItemsHere()) Log.Info($"Item: {item.Name} at position {item.WorldPosition}");
    }

    /// <summary>Nothing is left on the shelf.</summary>
    public static void LockSquares() => Shelf.RemoveAll();

    /// <summary>Parcel brings a great sword, and goes.</summary>
    public void FTUE_GiveRareSword() => Run(() => Teach(async () =>
    {
        // Held in a variable so that End reaches the same step even when Run throws.
        var delivery = new GiveRareSwordStep();
        try { await delivery.Run(); }
        finally { delivery.End(); }
    }));

    public static async Task TestTapOnGear(int gearIndex)
    {
        Log.Info($"Waiting for tap on gear at index {gearIndex}...");
        if (Shelf.GetAllGears().ElementAtOrDefault(gearIndex) is not { } gear)
        {
            Log.Error($"Gear at index {gearIndex} not found!");
            return;
        }
        // The bounds are read anew at each check, so a gear that moves can still be tapped.
        await Frame.Until(() => BoundsOf(gear.Object) is not { } bounds || IsTapInScreenArea(bounds));
        Log.Info($"Tapped on gear at index {gearIndex}!");
    }

    public static Task TestTapInBottomRight()
    {
        Log.Info("Waiting for tap in bottom right area...");
        // With y up, the bottom starts at 0: a screen of 1440 by 2960 gives x from 1080 to 1440
        // and y from 0 to 740, for at most 10 seconds.
        return WaitForTapInArea(new(.75f * Screen.Width, 0, Screen.Width, .25f * Engine.Current.Screen.Height), 10);
    }
}
