using System.Collections;
using System.Numerics;

namespace Toybox;

/// <summary>
/// A node of the scene tree. Built detached (object initialisers welcome: children and components are added in
/// braces), it comes to life when it is put below a live parent: then all components of the subtree are created,
/// then enabled, inside that very call.
/// </summary>
public partial class SceneObject : IEnumerable
{
    readonly List<SceneObject> _children = [];
    readonly List<Component> _components = [];
    bool _activeSelf = true;

    public SceneObject() : this("") { }
    public SceneObject(string name) => Name = name;

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    /// <summary>0 to 31: what queries and cameras filter by.</summary>
    public int Layer { get; set; }
    public SceneObject? Parent { get; private set; }
    /// <summary>Can be given in an initialiser beside other properties: <c>Children = [a, b]</c>.</summary>
    public IReadOnlyList<SceneObject> Children { get => _children; init { foreach (var child in value) Add(child); } }
    public IReadOnlyList<Component> Components { get => _components; init { foreach (var component in value) Add(component); } }
    public bool IsDestroyed { get; private set; }

    /// <summary>The object's own switch. Whether it really runs is <see cref="ActiveInHierarchy"/>.</summary>
    public bool Active
    {
        get => _activeSelf;
        set
        {
            if (_activeSelf == value) return;
            _activeSelf = value;
            RefreshActive();
        }
    }

    /// <summary>On, below parents that are all on, in a loaded scene.</summary>
    public bool ActiveInHierarchy { get; private set; }

    /// <summary>The scene that holds it, or null while detached.</summary>
    public Scene? Scene
    {
        get
        {
            var top = this;
            while (top.Parent is { } parent) top = parent;
            return top.OwnScene;
        }
    }

    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    internal Scene? OwnScene { get; set; }
    /// <summary>How it was built, when it came from a template: what <see cref="Copy"/> runs again.</summary>
    internal Func<SceneObject>? Blueprint { get; set; }

    // ---- tree ----

    public void Add(SceneObject child) => child.SetParent(this, keepWorld: false);

    /// <param name="keepWorld">Whether it stays where it is on screen, or keeps its place relative to its parent.</param>
    public void SetParent(SceneObject? parent, bool keepWorld = true)
    {
        if (parent == Parent) return;
        for (var above = parent; above is not null; above = above.Parent)
            if (above == this) throw new InvalidOperationException($"{Path} can't go below its own child {parent!.Path}");
        var (position, rotation, scale) = keepWorld ? (WorldPosition, WorldRotation, WorldScale) : default;
        Parent?._children.Remove(this);
        Parent?.OnChildrenChanged();
        Parent = parent;
        parent?._children.Add(this);
        MarkMoved();
        if (keepWorld) (WorldScale, WorldRotation, WorldPosition) = (scale, rotation, position);
        parent?.OnChildrenChanged();
        OnParentChanged();
        RefreshActive();
        // Its old parent won't take it along any more.
        if (IsDestroyed) Engine.Current.Objects.Bury(this);
    }

    /// <summary>The place among its siblings; later ones are drawn above earlier ones.</summary>
    public int SiblingIndex
    {
        get => Parent?._children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null) return;
            var siblings = Parent._children;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Parent.OnChildrenChanged();
        }
    }

    public void MoveToFront() => SiblingIndex = int.MaxValue;
    public void MoveToBack() => SiblingIndex = 0;

    /// <summary>A child by name, or deeper by path ("Price/Text"). Also finds what is switched off.</summary>
    public SceneObject? Find(string path)
    {
        var at = this;
        foreach (var name in path.Split('/'))
        {
            at = at._children.Find(c => c.Name == name && !c.IsDestroyed);
            if (at is null) return null;
        }
        return at;
    }

    // ---- components ----

    public void Add(Component component)
    {
        component.Attach(this);
        _components.Add(component);
        if (ActiveInHierarchy) Awaken([component]);
    }

    public T Add<T>() where T : Component, new()
    {
        var component = new T();
        Add(component);
        return component;
    }

    /// <summary>The first live component of a type; interfaces count.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in _components)
            if (component is T found && !component.IsDestroyed) return found;
        return null;
    }

    public T Require<T>() where T : class => Get<T>() ?? throw new InvalidOperationException($"{Path} has no {typeof(T).Name}");
    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    public T? GetInParents<T>() where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
            if (at.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>Depth first, this object before its children.</summary>
    public T? GetInChildren<T>(bool includeInactive = false) where T : class
    {
        if (IsDestroyed || (!includeInactive && !_activeSelf)) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in _children)
            if (child.GetInChildren<T>(includeInactive) is { } found) return found;
        return null;
    }

    public IEnumerable<T> GetAllInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, includeInactive);
        return found;
    }

    void Collect<T>(List<T> found, bool includeInactive) where T : class
    {
        if (IsDestroyed || (!includeInactive && !_activeSelf)) return;
        foreach (var component in _components)
            if (component is T match && !component.IsDestroyed) found.Add(match);
        foreach (var child in _children) child.Collect(found, includeInactive);
    }

    // ---- copies and the end ----

    /// <summary>Another one built by the same template, beside this one or below <paramref name="parent"/>.</summary>
    public SceneObject Copy(SceneObject? parent = null)
    {
        var copy = CopyAsleep();
        copy.SetParent(parent ?? Parent, keepWorld: false);
        return copy;
    }

    /// <summary>The same, but detached: it comes to life when it gets a live parent.</summary>
    public SceneObject CopyAsleep() => Build(Blueprint ?? throw new InvalidOperationException($"{Path} was not built from a template"));

    /// <summary>Builds a detached object that can be copied later.</summary>
    public static SceneObject Build(Func<SceneObject> blueprint)
    {
        var built = blueprint();
        built.Blueprint = blueprint;
        return built;
    }

    /// <summary>Gone at once for everybody who asks; disabled and destroyed callbacks come at the frame's end.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        MarkDestroyed();
        Engine.Current.Objects.Bury(this);
    }

    /// <summary>Destroys after some game time, unless it is gone before.</summary>
    public void Destroy(float delay) => Frame.Run(async () =>
    {
        await Frame.Seconds(delay);
        Destroy();
    });

    void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (var component in _components) component.MarkDestroyed();
        foreach (var child in _children) child.MarkDestroyed();
    }

    /// <summary>The end of the frame: callbacks, then out of the tree.</summary>
    internal void Dispose()
    {
        if (ActiveInHierarchy) SetHierarchy(false);
        Finish();
        Parent?._children.Remove(this);
        Parent?.OnChildrenChanged();
        Parent = null;
    }

    void Finish()
    {
        foreach (var component in _components.ToArray()) component.Finish();
        foreach (var child in _children.ToArray())
        {
            // One that was moved here after the parent's end was sealed goes with it.
            child.IsDestroyed = true;
            child.Finish();
        }
    }

    internal void Remove(Component component) => _components.Remove(component);

    // ---- activation ----

    internal void RefreshActive()
    {
        var on = _activeSelf && !IsDestroyed && (Parent?.ActiveInHierarchy ?? OwnScene is not null);
        if (on != ActiveInHierarchy) SetHierarchy(on);
    }

    void SetHierarchy(bool on)
    {
        // The callbacks may rearrange the tree (pools re-parent what is switched off), so they walk a snapshot.
        var objects = Engine.Current.Objects;
        var changed = objects.BorrowList();
        Spread(on, changed);
        if (on) Awaken(changed);
        else foreach (var component in changed) component.RefreshEnabled();
        objects.GiveBack(changed);
    }

    void Spread(bool on, List<Component> changed)
    {
        ActiveInHierarchy = on;
        changed.AddRange(_components);
        OnActiveChanged();
        foreach (var child in _children)
            if (child.ActiveInHierarchy != on && (!on || (child._activeSelf && !child.IsDestroyed))) child.Spread(on, changed);
    }

    static void Awaken(List<Component> components)
    {
        foreach (var component in components) component.Create();
        foreach (var component in components) component.RefreshEnabled();
    }

    // ---- for kinds of objects that lay themselves out ----

    protected virtual void OnParentChanged() { }
    protected virtual void OnChildrenChanged() { }
    protected virtual void OnActiveChanged() { }

    IEnumerator IEnumerable.GetEnumerator() => _children.GetEnumerator();
    public override string ToString() => $"{GetType().Name} {Path}";
}
