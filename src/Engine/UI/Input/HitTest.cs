/*
 * Searches one canvas tree depth first for the element a point lands on, and tells which objects
 * answer the pointer at all.
 */
using System.Numerics;

namespace Toybox;

/// <summary>Finds the front element at a point: later siblings before earlier ones, children before their parent.</summary>
static class HitTest
{
    public static UiObject? Find(SceneObject at, UiObject root, Vector2 point, UiObject? except)
    {
        if (!at.ActiveInHierarchy || at.IsDestroyed || at == except) return null;
        var element = at as UiObject;
        if (element is not null)
        {
            // An element with a sorting order is a canvas root of its own in the view's list and
            // is searched from there, so it is skipped here.
            if (!element.BlocksHits || (element != root && element.SortingOrder is not null)) return null;
            // Without clipping, children are still searched when the point lies outside their
            // parent's box.
            if (element.Clips && !element.Contains(point)) return null;
        }
        for (var i = at.Children.Count - 1; i >= 0; i--)
            if (Find(at.Children[i], root, point, except) is { } hit) return hit;
        return element is not null && Catches(element) && element.Contains(point) ? element : null;
    }

    static bool Catches(UiObject element)
    {
        // A set TakesHits wins over the handlers, in either direction.
        if (element.TakesHits is { } said) return said;
        if (element.CatchesPointer) return true;
        for (var i = 0; i < element.Components.Count; i++)
            if (Handles(element.Components[i])) return true;
        return false;
    }

    public static bool Handles(object o) => o is IPressHandler or IClickHandler or IHoverHandler or IDragHandler or IDropHandler or IWheelHandler;
}
