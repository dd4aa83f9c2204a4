using System.Numerics;
using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>All live shapes. Once per fixed step they are sorted along the x axis, and only neighbours are compared.</summary>
sealed class TriggerWorld
{
    readonly List<Collider> _colliders = [];
    // By the numbers of both, the older one first.
    readonly Dictionary<(long, long), Contact> _contacts = [];
    readonly List<(Collider A, Collider B)> _touching = [];
    readonly List<Contact> _ended = [];
    Bounds[] _sorted = [];
    long _number, _step;

    public void Add(Collider collider)
    {
        collider.Index = _colliders.Count;
        collider.Number = _number++;
        _colliders.Add(collider);
    }

    public void Remove(Collider collider)
    {
        if (collider.Index < 0) return;
        var last = _colliders[^1];
        _colliders[last.Index = collider.Index] = last;
        _colliders.RemoveAt(_colliders.Count - 1);
        collider.Index = -1;
    }

    public void Step()
    {
        _step++;
        var count = Sort();
        _touching.Clear();
        for (var i = 0; i < count; i++)
        {
            ref readonly var a = ref _sorted[i];
            for (var j = i + 1; j < count; j++)
            {
                ref readonly var b = ref _sorted[j];
                if (b.MinX > a.MaxX) break;
                if (((a.Seeks & b.LayerBit) | (b.Seeks & a.LayerBit)) == 0 || a.MinY > b.MaxY || b.MinY > a.MaxY) continue;
                var (one, other) = (a.Collider, b.Collider);
                if (one.Touches(other)) _touching.Add(one.Number < other.Number ? (one, other) : (other, one));
            }
        }
        for (var i = 0; i < count; i++) _sorted[i].Collider.From = _sorted[i].Collider.Shape.Centre;
        Tell();
    }

    public List<Collider> Touching(Shape shape, int mask)
    {
        var found = _colliders.FindAll(c => !c.IsDestroyed && ((1 << c.Object.Layer) & mask) != 0 && c.CurrentShape().Touches(shape));
        found.Sort(FrontFirst);
        return found;
    }

    public RayHit? Cast(Vector2 from, Vector2 to, int mask)
    {
        (float At, RayHit Hit)? first = null;
        foreach (var collider in Touching(Shape.Box((from + to) / 2, new(Vector2.Distance(from, to) / 2, 0), Direction(to - from)), mask))
            if (collider.CurrentShape().Enters(from, to) is var (at, normal) && (first is null || at < first.Value.At))
                first = (at, new(collider, Vector2.Lerp(from, to, at), normal));
        return first?.Hit;
    }

    static Vector2 Direction(Vector2 way) => way == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(way);
    static int FrontFirst(Collider a, Collider b) => a.Object.WorldZ != b.Object.WorldZ ? a.Object.WorldZ.CompareTo(b.Object.WorldZ) : a.Number.CompareTo(b.Number);

    int Sort()
    {
        var count = _colliders.Count;
        if (_sorted.Length < count) Array.Resize(ref _sorted, Math.Max(count, 2 * _sorted.Length));
        // The order of the last step is nearly right: keep it and add newcomers at the end.
        var kept = 0;
        for (var i = 0; i < _sorted.Length && _sorted[i].Collider is { } old; i++)
        {
            _sorted[i] = default;
            if (old.Index < 0 || old.InOrder) continue;
            old.InOrder = true;
            _sorted[kept++] = old.Refresh();
        }
        foreach (var collider in _colliders)
        {
            if (!collider.InOrder) _sorted[kept++] = collider.Refresh();
            collider.InOrder = false;
        }
        for (var i = 1; i < count; i++)
        {
            if (_sorted[i - 1].MinX <= _sorted[i].MinX) continue;
            var moving = _sorted[i];
            var at = i - 1;
            while (at >= 0 && _sorted[at].MinX > moving.MinX) _sorted[at + 1] = _sorted[at--];
            _sorted[at + 1] = moving;
        }
        return count;
    }

    void Tell()
    {
        foreach (var (a, b) in _touching)
        {
            // An earlier contact of this step may have switched one of them off.
            if (a.Index < 0 || b.Index < 0) continue;
            ref var contact = ref CollectionsMarshal.GetValueRefOrAddDefault(_contacts, (a.Number, b.Number), out var isOld);
            contact = new(a, b, _step);
            var isNew = !isOld;
            Tell(a, b, isNew);
            Tell(b, a, isNew);
        }
        _ended.Clear();
        foreach (var contact in _contacts.Values) if (contact.Step != _step) _ended.Add(contact);
        foreach (var (a, b, _) in _ended)
        {
            _contacts.Remove((a.Number, b.Number));
            Leave(a, b);
            Leave(b, a);
        }
    }

    static void Tell(Collider to, Collider about, bool isNew)
    {
        if (to.Index < 0 || about.Index < 0) return;
        var components = to.Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (!component.Callbacks.HearsTriggers || !component.IsActive) continue;
            var listener = (ITriggerListener)component;
            try
            {
                if (isNew) listener.OnTriggerEnter(about);
                else listener.OnTriggerStay(about);
            }
            catch (Exception error) { Log.Error(error, $"{component.Place}.OnTrigger{(isNew ? "Enter" : "Stay")}"); }
        }
    }

    static void Leave(Collider to, Collider about)
    {
        if (to.IsDestroyed) return;
        foreach (var component in to.Object.Components.ToArray())
        {
            if (component.IsDestroyed || component is not ITriggerListener listener) continue;
            try { listener.OnTriggerExit(about); }
            catch (Exception error) { Log.Error(error, $"{component.Place}.OnTriggerExit"); }
        }
    }

    readonly record struct Contact(Collider A, Collider B, long Step);
}
