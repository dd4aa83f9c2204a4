namespace Toybox;

/// <summary>The packed art of the running game by key: an icon's name, "gear-3-1", "keeper-301", "tansy" ...</summary>
public static class Sprites
{
    static SpriteBook Book => Engine.Current.Art;

    public static IEnumerable<string> Keys => Book.Keys;
    public static bool Has(string key) => Book.Has(key);

    /// <summary>At its usual size. A missing one is logged once and shows as a question mark.</summary>
    public static Sprite Get(string key) => Book.Get(key);
    /// <summary>The make that suits this height best.</summary>
    public static Sprite Get(string key, float height) => Book.Get(key, height);
    /// <summary>The make that suits best when the longer side shall measure this.</summary>
    public static Sprite Fit(string key, float side) => Book.Fit(key, side);
    /// <summary>A creature in parts that can be moved, or null.</summary>
    public static Rig? Rig(string key, float height = 0) => Book.GetRig(key, height);
    /// <summary>
    /// Decodes in the background what a scene needs at once: areas are the lists in content/art/sprites, and "creatures",
    /// each hero and "gears", all but the last also with "-parts"; "small" has the small makes of everything.
    /// </summary>
    public static Task Load(params ReadOnlySpan<string> areas) => Book.LoadPages(areas);
    /// <summary>Decodes everything but landscapes in the background, without haste, so that no later first use is felt.</summary>
    /// <param name="but">Areas that may wait until somebody draws them.</param>
    public static Task LoadAll(params IReadOnlyList<string> but) => Book.LoadAllPages(but);
    /// <summary>A landscape in layers, or null. Load it before it is shown.</summary>
    public static Backdrop? Backdrop(string key) => Book.GetBackdrop(key);
}
