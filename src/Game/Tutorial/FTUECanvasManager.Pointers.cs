using Game.Combat;

namespace Game;

// What points at something, and waits for the tap.
public sealed partial class FTUECanvasManager
{
    const float Margin = 18, WindowEdge = 8;
    const double ScreenPatience = 3, ScreenSettles = .5;
    /// <summary>Bench or bin with the pill that counts its uses, in the world.</summary>
    static readonly SKRect Seat = new(-.85f, -.95f, 1.2f, 1.12f);

    Func<IEnumerable<SKRect?>> _findLight = static () => [];

    /// <summary>Where a thing lies on the canvas, y up; null while it can't be seen.</summary>
    public static SKRect? BoundsOf(SceneObject? thing)
    {
        if (!thing.Exists() || !thing.ActiveInHierarchy) return null;
        if (thing is UiObject element) return element.CanvasBounds;
        if (Camera.Main is not { } camera) return null;
        var (at, scale) = (camera.WorldToCanvas(thing.WorldPosition), thing.WorldScale.X * Camera.CanvasUnits);
        if (thing.Get<Gear>() is not { } gear) return new(at.X + Seat.Left * scale, at.Y + Seat.Top * scale, at.X + Seat.Right * scale, at.Y + Seat.Bottom * scale);
        var size = gear.GetSize() + Vector2.One;
        return Painter.Around(at.X, at.Y, size.X * scale, size.Y * scale);
    }

    /// <summary>A hand that taps it until it is hidden.</summary>
    public void ShowHandPointHere(SceneObject? target) => Hand.Tap(() => BoundsOf(target));
    public void DisableTutorialHand() => Hand.Hide();

    /// <summary>Puts things into the light. Those that can't be seen stay in the dark.</summary>
    public void Highlight(params SceneObject?[] things) => Highlight(() => things.Select(LightOf));

    void Highlight(Func<IEnumerable<SKRect?>> find)
    {
        _findLight = find;
        FollowLight();
    }

    /// <summary>Things move, and all of them do when the window changes.</summary>
    void FollowLight() => ObjHighlighter.Highlight([.. _findLight().OfType<SKRect>().Select(static light => new HighlightObjectData(new(light.MidX, light.MidY), new(light.Width, light.Height)))]);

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
        ObjHighlighter.CloseIn();
        Highlight(element);
        ShowHandPointHere(element);
        if (BoundsOf(element) is { } bounds) KeepTextBoxClearOf(bounds);
        await Frame.Until(() => !element.Exists() || !element.ActiveInHierarchy || element.ClickCount != taps);
        Hand.Hide();
        ObjHighlighter.Hide();
    }

    /// <summary>Shows something in the dark, until the player has tapped each line away.</summary>
    public async Task PointOut(SceneObject? thing, params TutorialStep[] lines)
    {
        if (BoundsOf(thing) is null) return;
        Highlight(thing);
        ShowHandPointHere(thing);
        await Explain(lines);
    }

    /// <summary>Says the lines about what lies in the light, which answers no taps meanwhile.</summary>
    async Task Explain(params TutorialStep[] lines)
    {
        ToggleBackground(BGType.Transparent);
        foreach (var line in lines)
        {
            Say(line);
            await WaitForAnyTap();
            // The next line may tell of what it covers.
            Hand.Hide();
        }
        SetTextBox(TutorialStep.None);
        ToggleBackground(BGType.Off);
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
