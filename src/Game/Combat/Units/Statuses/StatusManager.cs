namespace Game.Combat;

/// <summary>Runs the statuses of a unit, in the order in which they came.</summary>
public class StatusManager : Component
{
    readonly List<StatusData> _statuses = [];
    // Most just last: in a crowd they are thousands, and walking them costs more than all else.
    readonly List<StatusData> _timed = [];
    readonly List<StatusData> _walked = [];

    public int StatusCount => _statuses.Count;
    /// <summary>Rises with every change, also where no event tells of it.</summary>
    public int Version { get; private set; }

    public event Action<StatusData>? OnStatusApplied;
    /// <summary>Only for those that somebody took away; others just run out.</summary>
    public event Action<StatusData>? OnStatusRemoved;

    public IReadOnlyList<StatusData> GetAll() => _statuses;

    /// <param name="allowStackSameSource">Otherwise it takes the place of the one that the same source brought before.</param>
    /// <param name="allowSameType">Otherwise it ends all of its kind.</param>
    public void Apply(StatusData status, bool allowStackSameSource, bool allowSameType)
    {
        if (!allowStackSameSource && _statuses.Find(other => other.Type == status.Type && Equals(other.Source, status.Source)) is { } before) TakeOut(before);
        if (!allowSameType) RemoveAllOfType(status.Type);
        status.Holder = this;
        _statuses.Add(status);
        if (status.NeedsTime) _timed.Add(status);
        Version++;
        OnStatusApplied?.Invoke(status);
        if (status.Type == StatusType.Slow) CompareSlows();
    }

    public void Remove(StatusData status)
    {
        Drop(status);
        if (status.Type == StatusType.Slow) CompareSlows();
        OnStatusRemoved?.Invoke(status);
    }

    public void RemoveAllOfType(StatusType type)
    {
        for (var i = _statuses.Count - 1; i >= 0; i--)
            if (i < _statuses.Count && _statuses[i].Type == type) TakeOut(_statuses[i]);
        if (type == StatusType.Slow) CompareSlows();
    }

    public void LogAllStatusData()
    {
        foreach (var status in _statuses) Log.Info($"{status.Type}: {status.Duration.ToString(CultureInfo.InvariantCulture)}");
    }

    protected override void OnFixedUpdate()
    {
        if (_timed.Count == 0) return;
        // A copy: an end may kill the unit, and its death may end others.
        _walked.AddRange(_timed);
        var slowEnded = false;
        for (var i = _walked.Count - 1; i >= 0; i--)
        {
            var status = _walked[i];
            if (!status.Completed) status.Update(Time.Delta);
            if (status.Completed && Drop(status)) slowEnded |= status.Type == StatusType.Slow;
        }
        _walked.Clear();
        if (slowEnded) CompareSlows();
    }

    void TakeOut(StatusData status)
    {
        // Out first: what its end brings about must not find it any more.
        Drop(status);
        status.End();
    }

    bool Drop(StatusData status)
    {
        if (!_statuses.Remove(status)) return false;
        _timed.Remove(status);
        Version++;
        return true;
    }

    void CompareSlows()
    {
        StatusData? strongest = null;
        foreach (var status in _statuses)
            if (status is { Type: StatusType.Slow, Completed: false } && (strongest is null || status.CompareValue > strongest.CompareValue)) strongest = status;
        foreach (var status in _statuses)
            if (status is { Type: StatusType.Slow, Completed: false } && status != strongest) status.PauseEffect();
        strongest?.ResumeEffect();
    }
}
