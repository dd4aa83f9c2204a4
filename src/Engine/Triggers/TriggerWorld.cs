/*
 * Finds which colliders touch in each fixed step and tells their objects' listeners, and answers
 * queries in between. Step sorts refreshed bounds, sweeps them for touching pairs, and only then
 * lets Tell compare these with the remembered contacts to send exits, enters and stays. Queries
 * don't use the sorted bounds: they go through all colliders with their current shapes, so they
 * also see movement since the last step.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>All live shapes. Once per fixed step they are sorted along the x axis, and only neighbours are compared.</summary>
sealed class TriggerWorld
{
    readonly List<Collider> _colliders = [];
    // By the numbers of both, the older one first.
    readonly Dictionary<(long, long), Contact> _contacts = [];
    readonly List<Touch> _touching = [];
    readonly List<Contact> _ended = [];
    readonly List<Find> _found = [];
    Bounds[] _sorted = [];
    /// <summary>
    /// Numbers grow with each Add, so a collider that is switched off and on again counts as new,
    /// and its old contact ends.
    /// </summary>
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
        // The last collider fills the gap, so removal needs no shifting. This also works when the
        // collider is itself the last, since its index is set to -1 only afterwards.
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
                // Sorted by left edge, all later ones start at least as far right: if a ends at 3
                // and b starts at 4, nothing after b can reach a.
                if (b.MinX > a.MaxX) break;
                // One jump for all three: they are rarely all true, and a processor that guesses each of them is often wrong.
                if (!(((a.Seeks & b.LayerBit) | (b.Seeks & a.LayerBit)) != 0 & a.MinY <= b.MaxY & b.MinY <= a.MaxY)) continue;
                var (one, other) = (a.Collider, b.Collider);
                // The older one goes first whatever the sorted order, so numbers 7 and 3 give the
                // key (3, 7) in every step.
                if (one.Touches(other)) _touching.Add(one.Number < other.Number ? new(one, other, IsNew: false) : new(other, one, IsNew: false));
            }
        }
        // Only after all pairs are tested, because swept shapes still need their former place; and
        // before listeners run, so what they move is swept from here.
        for (var i = 0; i < count; i++) _sorted[i].Collider.From = _sorted[i].Collider.Shape.Centre;
        Tell();
    }

    public List<Collider> Touching(Shape shape, int mask)
    {
        var answer = new List<Collider>();
        Touching(shape, mask, answer);
        return answer;
    }

    public void Touching(Shape shape, int mask, List<Collider> answer)
    {
        answer.Clear();
        foreach (var collider in _colliders)
        {
            // The step's stored shape may be out of date, so the shape is computed here.
            if (((1 << collider.Object.Layer) & mask) == 0 || collider.IsDestroyed || !collider.CurrentShape().Touches(shape)) continue;
            // Read once: it adds up along all parents.
            _found.Add(new(collider.Object.WorldZ, collider.Number, collider));
        }
        _found.Sort(FrontFirst);
        foreach (var find in _found) answer.Add(find.Collider);
        _found.Clear();
    }

    public RayHit? Cast(Vector2 from, Vector2 to, int mask)
    {
        (float At, RayHit Hit)? first = null;
        // The line is asked for as a box without height, which leaves only the shapes it meets.
        // The smallest share of the way wins; at a tie the one in front stays, as the list comes
        // front first.
        foreach (var collider in Touching(Shape.Box((from + to) / 2, new(Vector2.Distance(from, to) / 2, 0), Direction(to - from)), mask))
            if (collider.CurrentShape().Enters(from, to) is var (at, normal) && (first is null || at < first.Value.At))
                first = (at, new(collider, Vector2.Lerp(from, to, at), normal));
        return first?.Hit;
    }

    static Vector2 Direction(Vector2 way) => way == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(way);
    /// <summary>
    /// The number decides between equal z, because List.Sort doesn't keep the order of equals.
    /// </summary>
    static int FrontFirst(Find a, Find b) => a.Z != b.Z ? a.Z.CompareTo(b.Z) : a.Number.CompareTo(b.Number);

    int Sort()
    {
        var count = _colliders.Count;
        if (_sorted.Length < count) Array.Resize(ref _sorted, Math.Max(count, 2 * _sorted.Length));
        // The order of the last step is nearly right: keep it and add newcomers at the end.
        var kept = 0;
        for (var i = 0; i < _sorted.Length && _sorted[i].Collider is { } old; i++)
        {
            _sorted[i] = default;
            // A negative index means it was removed since the last step. InOrder marks those
            // already placed, so that the next loop adds only newcomers; that loop also resets the
            // mark for the next step.
            if (old.Index < 0 || old.InOrder) continue;
            old.InOrder = true;
            _sorted[kept++] = old.Refresh();
        }
        foreach (var collider in _colliders)
        {
            if (!collider.InOrder) _sorted[kept++] = collider.Refresh();
            collider.InOrder = false;
        }
        // Insertion sort: close to one pass when little has changed since the last step.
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
        for (var i = 0; i < _touching.Count; i++)
        {
            var (a, b, _) = _touching[i];
            ref var contact = ref CollectionsMarshal.GetValueRefOrAddDefault(_contacts, (a.Number, b.Number), out var isOld);
            // Stamping the step marks the contact as still there; those left with an older step
            // are the ones that ended.
            contact = new(a, b, _step);
            if (!isOld) _touching[i] = new(a, b, IsNew: true);
        }
        // Ends come first: a shape that was off for a moment leaves before it enters again.
        _ended.Clear();
        // Collected first, so that listeners don't run while the dictionary is being walked.
        foreach (var contact in _contacts.Values) if (contact.Step != _step) _ended.Add(contact);
        foreach (var (a, b, _) in _ended)
        {
            _contacts.Remove((a.Number, b.Number));
            Tell(a, b, Happening.Exit);
            Tell(b, a, Happening.Exit);
        }
        foreach (var (a, b, isNew) in _touching)
        {
            // An earlier call of this step may have switched off or destroyed one of them.
            if (!IsThere(a) || !IsThere(b))
            {
                // Nobody heard of its beginning, so it is forgotten and no exit follows. An old
                // contact stays and gets its exit in the next step, when it is no longer renewed.
                if (isNew) _contacts.Remove((a.Number, b.Number));
                continue;
            }
            // What the first does now, the other hears of the contact all the same.
            var happening = isNew ? Happening.Enter : Happening.Stay;
            Tell(a, b, happening);
            Tell(b, a, happening);
        }
    }

    static void Tell(Collider to, Collider about, Happening happening)
    {
        var components = to.Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            // An exit also reaches inactive components, so that one switched off during a contact
            // still hears its end.
            if (!component.Callbacks.HearsTriggers || component.IsDestroyed || (happening != Happening.Exit && !component.IsActive)) continue;
            var listener = (ITriggerListener)component;
            try
            {
                if (happening == Happening.Enter) listener.OnTriggerEnter(about);
                else if (happening == Happening.Stay) listener.OnTriggerStay(about);
                else listener.OnTriggerExit(about);
            }
            catch (Exception error) { Log.Error(error, $"{component.Place}.OnTrigger{happening}"); }
        }
    }

    static bool IsThere(Collider collider) => collider is { Index: >= 0, IsDestroyed: false };

    enum Happening { Enter, Stay, Exit }

    readonly record struct Touch(Collider A, Collider B, bool IsNew);
    readonly record struct Find(float Z, long Number, Collider Collider);
    readonly record struct Contact(Collider A, Collider B, long Step);
}
