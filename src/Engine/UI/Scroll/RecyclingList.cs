using System.Numerics;

namespace Toybox;

/// <summary>
/// A scroll area for any number of entries: only those near the window exist. Entries may differ in size and kind; each
/// fills the window's width (sideways, its height), less the padding.
/// </summary>
public class RecyclingList : ScrollArea
{
    readonly UiObject _content = new("Content");
    readonly SortedList<int, UiObject> _views = [];
    readonly Dictionary<UiObject, string> _kinds = [];
    readonly Dictionary<string, Stack<UiObject>> _spare = [];
    IListSource? _source;
    float[] _starts = [0];
    bool _loaded;

    public RecyclingList(string name = "List", bool sideways = false) : base(name, sideways)
    {
        Add(_content);
        Add(new Follower());
    }

    public float Spacing { get; init; }
    public Edges Padding { get; init; }
    /// <summary>How far outside the window entries already exist.</summary>
    public float Buffer { get; init; } = 120;
    /// <summary>The first entry stands at the bottom, and there the list begins.</summary>
    public bool FromBottom { get; init; }

    public IListSource? Source { get => _source; set { _source = value; _loaded = false; } }

    /// <summary>The views that exist, by index.</summary>
    public IReadOnlyDictionary<int, UiObject> Views => _views;

    public event Action<int, UiObject>? ViewShown, ViewHidden;

    /// <summary>Reads the source anew. The place is kept as far as the new length allows.</summary>
    public void Reload()
    {
        foreach (var index in _views.Keys.ToArray()) Hide(index);
        var first = !_loaded;
        _loaded = true;
        var count = _source?.Count ?? 0;
        _starts = new float[count + 1];
        for (var i = 0; i < count; i++) _starts[i + 1] = _starts[i] + _source!.SizeOf(i) + Spacing;
        var length = Math.Max(0, _starts[count] - Spacing) + (Sideways ? Padding.Width : Padding.Height);
        if (Sideways) _content.Width = length;
        else _content.Height = length;
        Stop();
        Offset = first && FromBottom ? Room : Math.Clamp(Offset, 0, Room);
        ShowNear();
    }

    /// <summary>A view that was let go, or a new one. Each kind is built by one function.</summary>
    public T Take<T>(string kind, Func<T> build) where T : UiObject
    {
        if (_spare.TryGetValue(kind, out var spare) && spare.TryPop(out var view)) return (T)view;
        var made = build();
        _kinds[made] = kind;
        return made;
    }

    /// <summary>Takes in a view that was built in advance, for the first who needs one of its kind.</summary>
    public void Keep(string kind, UiObject view)
    {
        _kinds[view] = kind;
        if (!_spare.TryGetValue(kind, out var spare)) _spare[kind] = spare = [];
        spare.Push(view);
    }

    /// <summary>Puts an entry at the window's beginning, below the padding, or elsewhere: .5 is the middle of both.</summary>
    public void JumpTo(int index, float duration = 0, float at = 0)
    {
        if (!_loaded) Reload();
        if (_starts.Length < 2) return;
        index = Math.Clamp(index, 0, _starts.Length - 2);
        ScrollTo(StartOf(index) + SizeOf(index) * at - Along(Size) * at - (at == 0 ? PaddingBefore : 0), duration);
        if (duration <= 0) ShowNear();
    }

    /// <summary>Where an entry begins, from the content's beginning.</summary>
    public float StartOf(int index) => FromBottom ? Along(_content.Size) - Padding.Bottom - _starts[index] - SizeOf(index) : PaddingBefore + _starts[index];

    float SizeOf(int index) => _starts[index + 1] - _starts[index] - Spacing;
    float PaddingBefore => Sideways ? Padding.Left : Padding.Top;

    void ShowNear()
    {
        var (from, to) = (Offset - Buffer, Offset + Along(Size) + Buffer);
        for (var i = _views.Count - 1; i >= 0; i--)
            if (!IsBetween(_views.Keys[i], from, to)) Hide(_views.Keys[i]);
        for (var i = FirstNear(from, to); i < _starts.Length - 1 && IsBetween(i, from, to); i++)
            if (!_views.ContainsKey(i)) Show(i);
    }

    /// <summary>The lowest index that can be seen. Entries lie in order, so halving finds it.</summary>
    int FirstNear(float from, float to)
    {
        int low = 0, high = _starts.Length - 1;
        while (low < high)
        {
            var middle = (low + high) / 2;
            var before = FromBottom ? StartOf(middle) > to : StartOf(middle) + SizeOf(middle) < from;
            if (before) low = middle + 1;
            else high = middle;
        }
        return low;
    }

    bool IsBetween(int index, float from, float to) => StartOf(index) <= to && StartOf(index) + SizeOf(index) >= from;

    void Show(int index)
    {
        var view = _source!.ViewOf(this, index);
        _views[index] = view;
        var (start, size) = (StartOf(index), SizeOf(index));
        if (Sideways)
        {
            (view.Anchor, view.Pivot, view.Margin) = (Anchor.StretchLeft, new(.5f), new(0, Padding.Top, 0, Padding.Bottom));
            (view.Width, view.Position) = (size, new(start + size / 2, 0));
        }
        else
        {
            (view.Anchor, view.Pivot, view.Margin) = (Anchor.StretchTop, new(.5f), new(Padding.Left, 0, Padding.Right, 0));
            (view.Height, view.Position) = (size, new(0, -start - size / 2));
        }
        if (view.Parent != _content) _content.Add(view);
        view.Active = true;
        ViewShown?.Invoke(index, view);
    }

    void Hide(int index)
    {
        if (!_views.Remove(index, out var view)) return;
        ViewHidden?.Invoke(index, view);
        if (!view.Exists()) { _kinds.Remove(view); return; }
        if (!_kinds.TryGetValue(view, out var kind)) { view.Destroy(); return; }
        view.Active = false;
        Keep(kind, view);
    }

    /// <summary>Looks after every frame's updates: scripts and tweens may have moved the content, too.</summary>
    sealed class Follower : Component
    {
        float _offset = float.NaN, _length;

        protected override void OnLateUpdate()
        {
            var list = (RecyclingList)Object;
            if (!list._loaded) list.Reload();
            var (offset, length) = (list.Offset, list.Along(list.Size));
            if (_offset == offset && _length == length) return;
            (_offset, _length) = (offset, length);
            list.ShowNear();
        }
    }
}
