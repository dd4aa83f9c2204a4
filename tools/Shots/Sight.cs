using System.Numerics;
using Game;
using Toybox;

namespace Mislaid.Shots;

/// <summary>What a player sees of the interface, though nobody draws it.</summary>
static class Sight
{
    public static IEnumerable<UiObject> Shown() => Scenes.Loaded.Append(Scenes.Persistent).SelectMany(static scene => ShownBelow(scene.Root));

    /// <summary>A tap there reaches the element.</summary>
    public static bool Reaches(Vector2 point, UiObject element)
    {
        if (point.X < 0 || point.Y < 0 || point.X > Screen.Width || point.Y > Engine.Current.Screen.Height) return false;
        for (SceneObject? at = Ui.At(point); at is not null; at = at.Parent)
            if (at == element) return true;
        return false;
    }

    static IEnumerable<UiObject> ShownBelow(SceneObject at)
    {
        if (!at.Active) yield break;
        if (at is UiObject element)
        {
            // Some fill themselves when they know how large they are, which drawing would tell them.
            _ = element.Size;
            yield return element;
        }
        foreach (var child in at.Children.ToArray())
            foreach (var shown in ShownBelow(child)) yield return shown;
    }
}
