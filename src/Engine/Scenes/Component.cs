namespace Toybox;

/// <summary>
/// Behaviour of a scene object. The callbacks come in the order in which they stand below; only overridden ones
/// cost anything. An error in one is logged with the object's path and costs only that call.
/// </summary>
public abstract partial class Component
{
    SceneObject? _object;
    bool _enabledSelf = true, _created;

    public SceneObject Object => _object ?? throw new InvalidOperationException($"{GetType().Name} is on no object yet");
    public bool IsDestroyed { get; private set; }

    /// <summary>The component's own switch.</summary>
    public bool Enabled
    {
        get => _enabledSelf;
        set
        {
            if (_enabledSelf == value) return;
            _enabledSelf = value;
            if (_created) RefreshEnabled();
        }
    }

    /// <summary>Switched on, on an object that is active in its scene.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Lower starts earlier among those that start in the same frame.</summary>
    public virtual int StartOrder => 0;

    /// <summary>Once, inside the call that makes the object active for the first time.</summary>
    protected virtual void OnCreate() { }
    protected virtual void OnEnable() { }
    /// <summary>Once, before the first update; all creations of a scene come before any start.</summary>
    protected virtual void OnStart() { }
    protected virtual void OnFixedUpdate() { }
    protected virtual void OnUpdate() { }
    protected virtual void OnLateUpdate() { }
    protected virtual void OnDisable() { }
    protected virtual void OnDestroy() { }

    /// <summary>Removes this component alone; the object stays.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        MarkDestroyed();
        Engine.Current.Objects.Bury(this);
    }

    internal CallbackKinds Callbacks { get; private set; } = CallbackKinds.None;
    internal bool Started { get; private set; }
    /// <summary>Rises with every switching off, so that work bound to an active phase sees its end.</summary>
    internal int Activation { get; private set; }
    internal string Place => $"{_object?.Path}:{GetType().Name}";

    internal void Attach(SceneObject to)
    {
        if (_object is not null) throw new InvalidOperationException($"{GetType().Name} is already on {_object.Path}");
        _object = to;
        Callbacks = CallbackKinds.Of(GetType());
    }

    internal void Create()
    {
        if (_created || IsDestroyed) return;
        _created = true;
        Guard(static it => it.OnCreate(), nameof(OnCreate));
    }

    internal void RefreshEnabled()
    {
        var on = _enabledSelf && _object!.ActiveInHierarchy && !IsDestroyed;
        if (on == IsActive) return;
        IsActive = on;
        var objects = Engine.Current.Objects;
        if (on)
        {
            Guard(static it => it.OnEnable(), nameof(OnEnable));
            if (IsActive && !IsDestroyed) objects.Enter(this);
        }
        else
        {
            Activation++;
            objects.Leave(this);
            Guard(static it => it.OnDisable(), nameof(OnDisable));
        }
    }

    internal void Start()
    {
        Started = true;
        Guard(static it => it.OnStart(), nameof(OnStart));
    }

    internal void CallFixedUpdate() => OnFixedUpdate();
    internal void CallUpdate() => OnUpdate();
    internal void CallLateUpdate() => OnLateUpdate();

    // Its places in the three callback lists, kept here so that leaving one needs no search.
    internal int FixedPlace = -1, UpdatePlace = -1, LatePlace = -1;

    internal void MarkDestroyed()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        if (IsActive) Engine.Current.Objects.Leave(this);
    }

    internal void Finish()
    {
        IsDestroyed = true;
        if (IsActive) RefreshEnabled();
        if (_created)
        {
            _created = false;
            Guard(static it => it.OnDestroy(), nameof(OnDestroy));
        }
        if (_destroyed is not null) Guard(static it => it._destroyed!.Cancel(), nameof(CancellationTokenSource.Cancel));
    }

    internal void Leave() => _object!.Remove(this);

    // Never given a method of this object: that would allocate at every switching.
    void Guard(Action<Component> callback, string name)
    {
        try { callback(this); }
        catch (Exception error) { Log.Error(error, $"{Place}.{name}"); }
    }
}
