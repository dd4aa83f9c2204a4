namespace Game.Tools;

/// <summary>
/// Listeners called from the newest to the oldest. During a pass any of them may go, and is then not called; those that
/// come wait for the next pass.
/// </summary>
sealed class UpdaterList<T>(Action<T, float> call) where T : class
{
    readonly List<T> _listeners = [];
    int _at = -1;

    public void Add(T listener) => _listeners.Add(listener);

    public void Remove(T listener)
    {
        var index = _listeners.IndexOf(listener);
        if (index < 0) return;
        _listeners.RemoveAt(index);
        // The pass walks downwards: what lies above its place has had its turn.
        if (index < _at) _at--;
    }

    public void Call(float dt)
    {
        for (_at = _listeners.Count - 1; _at >= 0; _at--)
        {
            var listener = _listeners[_at];
            try { call(listener, dt); }
            catch (Exception error) { Log.Error(error, listener.GetType().Name); }
        }
    }
}
