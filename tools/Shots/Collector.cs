/*
 * Plays the home screens by tapping, one turn at a time: Play asks Find for something on the front
 * screen that wasn't tried yet, and taps it. When there is nothing, it heads back to the battle
 * sheet, and stops there or after 600 turns. What was tried is kept in _seen, which is emptied
 * when a tap has changed the player's state, so that old choices count again.
 */
using System.Numerics;
using Game;
using Toybox;

namespace Mislaid.Shots;

/// <summary>A player who follows every badge until the home is calm, and takes what it leads to.</summary>
public sealed class Collector(HeadlessGame game)
{
    const int Most = 600;
    static readonly string[] Never = ["Play", "Challenge", "Adverts"];

    readonly HashSet<string> _seen = [];

    /// <returns>How many seconds it took, and what still calls.</returns>
    public (double Seconds, int Taps, List<string> Left) Play(Action<string>? tell = null)
    {
        var start = game.Engine.Clock.UnscaledNow;
        var (state, taps) = (State(), 0);
        for (; taps < Most; taps++)
        {
            var screen = HomeVisits.Front()?.Name ?? "Home";
            // Find marks a choice as tried in the moment it returns it; later choices stay
            // unmarked, because the search ends at the first hit. With nothing left it returns the
            // default, whose Name is null.
            var next = Find(screen);
            if (next.Name is null)
            {
                // Something may still be on its way.
                game.Wait(.6);
                next = Find(screen);
            }
            if (next.Name is not null)
            {
                tell?.Invoke($"{screen}: {next.Name}");
                // Elements are measured from the bottom, taps from the top: in a height of 1920, a
                // middle at 1800 is tapped at 120.
                game.Tap(next.At.X, game.Engine.Screen.Height - next.At.Y);
            }
            else if (HomeVisits.Front() is null && UINagivator.Instance!.SheetContainer.ActiveSheet?.Name == nameof(UINameType.Sheet_Battle)) break;
            else if (HomeVisits.Front() is null && Sight.Shown().Any(static o => o.Name == "Battle" && Sight.Reaches(o.Middle, o))) game.Tap("Battle");
            else game.Key("Escape");
            game.Wait(.8);
            // What was of no use before may be now.
            if (State() is var now && now != state && next.Name is not null) _seen.Clear();
            // Taken over after Escape as well, but then without emptying _seen.
            state = now;
        }
        return (game.Engine.Clock.UnscaledNow - start, taps, [.. HomeVisits.LitBadges()]);
    }

    (Vector2 At, string Name) Find(string screen) => Choices().FirstOrDefault(choice => _seen.Add($"{screen}/{choice.Name}"));

    static string State() => PlayerSteps.Describe();

    static IEnumerable<(Vector2 At, string Name)> Choices()
    {
        var all = Sight.Shown().ToArray();
        var gifts = all.OfType<Button>().Where(static button => button.IsInteractable && !Never.Contains(button.Name) && (button.Tone == Tone.Green || button.Name is "Take" or "Keys" or "FuseAll")).Select(static button => (At: button.Middle, Element: (UiObject)button, Name: button.Path));
        // A mark sits on the upper right corner of what it belongs to.
        var called = all.Where(static o => o is Badge { Calm: false, Text: not "" } or { Name: "Better" }).Select(static mark => (At: mark.Middle - new Vector2(36), Element: Called(mark), Name: $"{mark.Path} {mark.X:0}"));
        // Gifts come before marks, so they are tapped first. What is covered by something else is
        // left out and not marked as tried, so it can still be chosen once it is free.
        return gifts.Concat(called).Where(static choice => Sight.Reaches(choice.At, choice.Element)).Select(static choice => (choice.At, choice.Name));
    }

    /// <summary>
    /// Climbs to the nearest parent that handles clicks, since the mark only sits on it; without
    /// one, the mark itself has to be reachable.
    /// </summary>
    static UiObject Called(UiObject mark)
    {
        for (var at = mark.Parent; at is not null; at = at.Parent)
            if (at is UiObject element and IClickHandler) return element;
        return mark;
    }
}
