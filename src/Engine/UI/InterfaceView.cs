using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>All canvases of the user interface: input, layout and drawing.</summary>
sealed class InterfaceView
{
    // Groups inside groups settle in two or three rounds; more means that two of them argue.
    const int MostRounds = 20;

    readonly List<UiObject> _canvases = [];
    readonly List<LayoutGroup> _queue = [], _round = [];
    readonly List<UiObject> _animated = [];
    readonly PointerRouter _pointer;
    readonly InterfacePainter _painter = new();
    float _height;
    string? _language;
    TextInput? _focused;
    int _fonts;

    public InterfaceView() => _pointer = new(this);

    public UiObject? Over => _pointer.Over;
    /// <summary>Rises when texts must be read or laid out anew.</summary>
    public int TextVersion { get; private set; }
    /// <summary>How many groups were laid out since the start.</summary>
    public long LayoutCount { get; private set; }

    public void HandleInput()
    {
        FollowScreen();
        var (input, delta) = (Engine.Current.Input, Engine.Current.Clock.UnscaledDelta);
        _pointer.Update(input);
        try { ReadKeys(input, delta); }
        catch (Exception error) { Log.Error(error, "Keys"); }
        RunAnimations(delta);
    }

    public void Layout()
    {
        FollowScreen();
        FollowTexts();
        for (var round = 0; _queue.Count > 0; round++)
        {
            if (round == MostRounds)
            {
                Log.Error($"[Interface] Layout doesn't settle at {_queue[0].Path}");
                _queue.Clear();
                return;
            }
            _round.AddRange(_queue);
            _queue.Clear();
            // Outer groups decide the room of inner ones.
            if (_round.Count > 1) _round.Sort(static (a, b) => Depth(a).CompareTo(Depth(b)));
            foreach (var group in _round)
            {
                if (group.NeedsLayout) LayoutCount++;
                try { group.RunLayout(); }
                catch (Exception error) { Log.Error(error, $"Layout of {group.Path}"); }
            }
            _round.Clear();
        }
    }

    /// <summary>The interface hides the world.</summary>
    public bool CoversWorld => Cover >= 0;

    public void Draw(SKCanvas canvas)
    {
        if (_queue.Count > 0) Layout();
        _painter.Draw(canvas, _canvases, Math.Max(0, Cover), Engine.Current.Screen.Height);
    }

    /// <summary>The front canvas that hides all others, or -1.</summary>
    int Cover => _canvases.FindLastIndex(static root => root is Canvas { CoversAll: true, ActiveInHierarchy: true });

    /// <summary>The front element at a point that catches the pointer, or null.</summary>
    public UiObject? Hit(Vector2 point, UiObject? except = null)
    {
        for (var i = _canvases.Count - 1; i >= 0; i--)
        {
            var root = _canvases[i];
            if (root.ActiveInHierarchy && LetsHitsThrough(root.Parent) && HitTest.Find(root, root, point, except) is { } hit) return hit;
        }
        return null;
    }

    /// <summary>The field that takes what is typed.</summary>
    public TextInput? Focused => _focused.Exists() ? _focused : null;

    public void Focus(TextInput? field)
    {
        var before = Focused;
        if (before == field) return;
        _focused = field;
        before?.OnUnfocused();
    }

    /// <summary>The player wants to leave what is open.</summary>
    public event Action? Back;

    /// <summary>Any button was clicked.</summary>
    public event Action<Button>? Clicked;
    public void RaiseClicked(Button button) => Clicked?.Invoke(button);

    public void Queue(LayoutGroup group) => _queue.Add(group);

    public void Animate(UiObject element)
    {
        if (!_animated.Contains(element)) _animated.Add(element);
    }

    /// <summary>Takes an element with a sorting order of its own in, out, or to its new place.</summary>
    public void Enlist(UiObject element)
    {
        _canvases.Remove(element);
        if (element.SortingOrder is not { } order || !element.ActiveInHierarchy) return;
        var at = _canvases.Count;
        while (at > 0 && IsAbove(_canvases[at - 1], element, order)) at--;
        _canvases.Insert(at, element);
    }

    static bool IsAbove(UiObject other, UiObject element, int order) =>
        other.SortingOrder > order || (other.SortingOrder == order && other.MadeAs > element.MadeAs);

    void ReadKeys(InputState input, float delta)
    {
        if (Focused is { } field)
        {
            if (!field.ActiveInHierarchy || input.WasPressed("Escape") || (input.Pressed && Over != field)) Focus(null);
            else field.Read(input, delta);
        }
        else if (input.WasPressed("Escape")) Back?.Invoke();
    }

    void FollowScreen()
    {
        var height = Engine.Current.Screen.Height;
        if (_height == height) return;
        _height = height;
        foreach (var canvas in _canvases) canvas.Spread();
    }

    void FollowTexts()
    {
        var (language, fonts) = (Texts.Language, Engine.Current.Fonts.Version);
        if (_language == language && _fonts == fonts) return;
        (_language, _fonts) = (language, fonts);
        TextVersion++;
        foreach (var canvas in _canvases.ToArray()) FollowTexts(canvas);
    }

    static void FollowTexts(SceneObject at)
    {
        if (!at.ActiveInHierarchy) return;
        (at as UiObject)?.FollowTexts();
        for (var i = 0; i < at.Children.Count; i++) FollowTexts(at.Children[i]);
    }

    void RunAnimations(float delta)
    {
        for (var i = _animated.Count - 1; i >= 0; i--)
        {
            var element = _animated[i];
            if (!element.Exists() || !element.ActiveInHierarchy || !element.RunAnimation(delta)) _animated.Remove(element);
        }
    }

    static bool LetsHitsThrough(SceneObject? above)
    {
        for (; above is not null; above = above.Parent)
            if (above is UiObject { BlocksHits: false }) return false;
        return true;
    }

    static int Depth(SceneObject? at)
    {
        var depth = 0;
        for (; at is not null; at = at.Parent) depth++;
        return depth;
    }
}
