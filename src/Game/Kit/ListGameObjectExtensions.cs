namespace Game;

/// <summary>Lists of equal rows on a screen: entry 0 is the template, missing ones are copied from it, surplus ones hidden.</summary>
public static class ListGameObjectExtensions
{
    /// <summary>The entry, or one new copy at the end, whatever the index. It is active.</summary>
    public static SceneObject GetOrAdd(this IList<SceneObject> list, int index)
    {
        if (index >= list.Count) list.Add(list[0].Copy());
        var item = list[Math.Min(index, list.Count - 1)];
        item.Active = true;
        return item;
    }

    public static T GetOrAdd<T>(this IList<T> list, int index) where T : Component
    {
        if (index >= list.Count) list.Add(list[0].Object.Copy().Require<T>());
        var item = list[Math.Min(index, list.Count - 1)];
        item.Object.Active = true;
        return item;
    }

    public static void DeactivateAll(this IReadOnlyList<SceneObject> list, int from = 0)
    {
        for (var i = from; i < list.Count; i++) list[i].Active = false;
    }

    public static void DeactivateAll<T>(this IReadOnlyList<T> list, int from = 0) where T : Component
    {
        for (var i = from; i < list.Count; i++) list[i].Object.Active = false;
    }
}
