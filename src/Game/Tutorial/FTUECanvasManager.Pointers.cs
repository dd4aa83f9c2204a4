using Game.Combat;

namespace Game;

// What points at something, and waits for the tap.
public sealed partial class FTUECanvasManager
{
    const float Margin = 18, WindowEdge = 8;
    const double ScreenPatience = 3, ScreenSettles = .5;

    /// <summary>Where a thing lies on the canvas, y up; null while it can't be seen.</summary>
    public static SKRect? BoundsOf(SceneObject? thing)
    {
        if (!thing.Exists() || !thing.ActiveInHierarchy) return null;
        if (thing is UiObject element) return element.CanvasBounds;
        if (Camera.Main is not { } camera) return null;
        var (at, scale) = (camera.WorldToCanvas(thing.WorldPosition), thing.WorldScale.X * Camera.CanvasUnits);
        var size = thing.Get<Gear>()?.GetSize() + Vector2.One ?? new Vector2(1.7f, 1.9f);
        return Painter.Around(at.X, at.Y, size.X * scale, size.Y * scale);
    }

    /// <summary>A hand that taps it until it is hidden.</summary>
    public void ShowHandPointHere(SceneObject? target) => Hand.Tap(() => BoundsOf(target));
    public void DisableTutorialHand() => Hand.Hide();

    /// <summary>Puts things into the light. Those that can't be seen stay in the dark.</summary>
    public void Highlight(params ReadOnlySpan<SceneObject?> things)
    {
        var lit = new List<HighlightObjectData>();
        foreach (var thing in things)
            if (LightOf(thing) is { } light) lit.Add(new(new(light.MidX, light.MidY), new(light.Width, light.Height)));
        ObjHighlighter.Highlight([.. lit]);
    }

    /// <summary>With its name and its badge, as far as the window goes.</summary>
    static SKRect? LightOf(SceneObject? thing)
    {
        if (BoundsOf(thing) is not { } light) return null;
        foreach (var part in thing!.Children)
            if (part is Label or Badge && BoundsOf(part) is { } bounds) light = SKRect.Union(light, bounds);
        light.Inflate(Margin, Margin);
        return SKRect.Intersect(light, new(WindowEdge, WindowEdge, Screen.Width - WindowEdge, Engine.Current.Screen.Height - WindowEdge));
    }

    /// <summary>Everything else lies in the dark until the element was tapped. The element answers the tap itself.</summary>
    public async Task WaitForTapOnUIElement(Button element)
    {
        var taps = element.ClickCount;
        NoteProgress();
        Highlight(element);
        ObjHighlighter.CloseIn();
        ShowHandPointHere(element);
        if (BoundsOf(element) is { } bounds) KeepTextBoxClearOf(bounds);
        await Frame.Until(() => !element.Exists() || !element.ActiveInHierarchy || element.ClickCount != taps);
        Hand.Hide();
        ObjHighlighter.Hide();
    }

    /// <summary>The toggle of a tab of the home.</summary>
    public static Toggle? FindTab(string feature) => UINagivator.Instance?.NavigatorButtons?.GetAllInChildren<NavigationHomeButton>().FirstOrDefault(tab => tab.FeatureName == feature)?.Toggle;

    /// <summary>An element or component of a screen that has just been opened, as soon as nothing moves there; null when it doesn't come.</summary>
    public static async Task<T?> WaitForScreen<T>() where T : class
    {
        static T? Find() => Scenes.Find<T>() ?? Scenes.FindObject(static o => o is T) as T;
        var end = Time.UnscaledNow + ScreenPatience;
        await Frame.Until(() => Time.UnscaledNow > end || Find() is not null);
        await Frame.RealSeconds(ScreenSettles);
        return Find();
    }
}
