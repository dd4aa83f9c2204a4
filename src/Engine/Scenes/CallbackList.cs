namespace Toybox;

/// <summary>One kind of per-frame callback. A struct, so that the walk below is compiled for each kind without a delegate.</summary>
interface ICallback
{
    static abstract string Name { get; }
    static abstract void Call(Component component);
    static abstract ref int Place(Component component);
}

readonly struct FixedUpdateCallback : ICallback
{
    public static string Name => "OnFixedUpdate";
    public static void Call(Component component) => component.CallFixedUpdate();
    public static ref int Place(Component component) => ref component.FixedPlace;
}

readonly struct UpdateCallback : ICallback
{
    public static string Name => "OnUpdate";
    public static void Call(Component component) => component.CallUpdate();
    public static ref int Place(Component component) => ref component.UpdatePlace;
}

readonly struct LateUpdateCallback : ICallback
{
    public static string Name => "OnLateUpdate";
    public static void Call(Component component) => component.CallLateUpdate();
    public static ref int Place(Component component) => ref component.LatePlace;
}

/// <summary>
/// The components that want one kind of callback. Anything may join or leave during a walk: leavers leave a gap
/// that the next walk closes, joiners are called from the next walk on.
/// </summary>
sealed class CallbackList<T> where T : struct, ICallback
{
    Component?[] _items = new Component?[64];
    int _count, _at;
    Component? _justLeft;
    bool _gaps;

    public void Add(Component component)
    {
        if (_count == _items.Length) Array.Resize(ref _items, _count * 2);
        T.Place(component) = _count;
        _items[_count++] = component;
    }

    public void Remove(Component component)
    {
        ref var place = ref T.Place(component);
        if (place < 0) return;
        if (place == _at) _justLeft = component;
        _items[place] = null;
        place = -1;
        _gaps = true;
    }

    public void Walk()
    {
        if (_gaps) CloseGaps();
        var count = _count;
        for (_at = 0; _at < count; _at++)
        {
            // The guard stands outside the tight loop: it is entered again only after an error.
            try { Call(count); }
            catch (Exception error) { Log.Error(error, $"{(_items[_at] ?? _justLeft)?.Place}.{T.Name}"); }
        }
        // Who leaves between two walks needs no name, and would keep a whole scene.
        (_at, _justLeft) = (-1, null);
    }

    void Call(int count)
    {
        for (var i = _at; i < count; i++)
        {
            _at = i;
            if (_items[i] is { } component) T.Call(component);
        }
    }

    void CloseGaps()
    {
        var to = 0;
        for (var from = 0; from < _count; from++)
        {
            if (_items[from] is not { } component) continue;
            _items[to] = component;
            T.Place(component) = to++;
        }
        Array.Clear(_items, to, _count - to);
        _count = to;
        _gaps = false;
    }
}
