namespace Toybox;

/// <summary>Keeps the callbacks of everything that is active, and buries what was destroyed.</summary>
sealed class LiveObjects
{
    readonly CallbackList<FixedUpdateCallback> _fixed = new();
    readonly CallbackList<UpdateCallback> _updates = new();
    readonly CallbackList<LateUpdateCallback> _lateUpdates = new();
    readonly PriorityQueue<Component, (int Order, long Number)> _starts = new();
    readonly List<SceneObject> _deadObjects = [];
    readonly List<Component> _deadComponents = [];
    readonly Stack<List<Component>> _spareLists = new();
    long _number;

    /// <summary>For a walk over components during which others may begin; things are switched on and off all the time.</summary>
    public List<Component> BorrowList() => _spareLists.TryPop(out var spare) ? spare : [];

    public void GiveBack(List<Component> list)
    {
        list.Clear();
        _spareLists.Push(list);
    }

    public void Enter(Component component)
    {
        if (component.Started) Register(component);
        else _starts.Enqueue(component, (component.StartOrder, _number++));
    }

    public void Leave(Component component)
    {
        _fixed.Remove(component);
        _updates.Remove(component);
        _lateUpdates.Remove(component);
    }

    public void FixedUpdate() => _fixed.Walk();
    public void Update() => _updates.Walk();
    public void LateUpdate() => _lateUpdates.Walk();

    public void Start()
    {
        while (_starts.TryDequeue(out var component, out _))
        {
            // Switched off again before its turn: it queues anew when it comes back.
            if (!component.IsActive || component.IsDestroyed || component.Started) continue;
            component.Start();
            if (component is { IsActive: true, IsDestroyed: false }) Register(component);
        }
    }

    public void Bury(SceneObject dead) => _deadObjects.Add(dead);
    public void Bury(Component dead) => _deadComponents.Add(dead);

    public void BuryAll()
    {
        // Last callbacks may destroy more.
        while (_deadComponents.Count + _deadObjects.Count > 0)
        {
            for (var i = 0; i < _deadComponents.Count; i++)
            {
                _deadComponents[i].Finish();
                _deadComponents[i].Leave();
            }
            _deadComponents.Clear();
            for (var i = 0; i < _deadObjects.Count; i++) _deadObjects[i].Dispose();
            _deadObjects.Clear();
        }
    }

    void Register(Component component)
    {
        Leave(component);
        if (component.Callbacks.FixedUpdate) _fixed.Add(component);
        if (component.Callbacks.Update) _updates.Add(component);
        if (component.Callbacks.LateUpdate) _lateUpdates.Add(component);
    }
}
