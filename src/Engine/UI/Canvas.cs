using System.Numerics;

namespace Toybox;

/// <summary>
/// Where interface elements stand to be seen: <see cref="Screen.Width"/> units wide and as high as the window allows.
/// Canvases are drawn above the world, higher orders above lower ones.
/// </summary>
public class Canvas : UiObject
{
    public Canvas(string name, int order = 0) : base(name)
    {
        Anchor = Anchor.BottomLeft;
        SortingOrder = order;
    }

    /// <summary>Nothing below it can be seen, so nothing of it is drawn.</summary>
    public bool CoversAll { get; set; }

    protected override Vector2 Measure(float width) => new(Screen.Width, Engine.Current.Screen.Height);

    protected override void OnActiveChanged()
    {
        // The window may have changed its shape meanwhile.
        Spread();
        base.OnActiveChanged();
    }
}
