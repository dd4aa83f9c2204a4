namespace Toybox;

/// <summary>All running tweens, advanced in the order in which they began.</summary>
sealed class TweenList
{
    readonly List<Tween> _frame = [], _fixed = [], _new = [];

    public int Count => _frame.Count + _fixed.Count + _new.Count;

    public void Add(Tween tween)
    {
        if (tween.IsListed) return;
        tween.IsListed = true;
        _new.Add(tween);
    }

    public void Update(Clock clock)
    {
        Sort();
        Advance(_frame, clock.Delta, clock.UnscaledDelta);
    }

    public void FixedStep()
    {
        Sort();
        Advance(_fixed, Time.FixedStep, Time.FixedStep);
    }

    /// <summary>Everything that moves this target or carries this tag.</summary>
    public List<Tween> Find(object target)
    {
        var found = new List<Tween>();
        foreach (var list in new[] { _frame, _fixed, _new })
            foreach (var tween in list)
                if (!tween.InSequence && !tween.IsOver && (ReferenceEquals(tween.Target, target) || target.Equals(tween.Tag))) found.Add(tween);
        return found;
    }

    // Options such as "fixed" or "part of a sequence" are chosen after the tween was made.
    void Sort()
    {
        foreach (var tween in _new)
        {
            if (tween.InSequence) tween.IsListed = false;
            else (tween.IsFixed ? _fixed : _frame).Add(tween);
        }
        _new.Clear();
    }

    static void Advance(List<Tween> tweens, float delta, float unscaledDelta)
    {
        int count = tweens.Count, to = 0;
        for (var i = 0; i < count; i++)
        {
            var tween = tweens[i];
            if (!Advance(tween, tween.IsUnscaled ? unscaledDelta : delta))
            {
                tween.IsListed = false;
                continue;
            }
            if (to != i) tweens[to] = tween;
            to++;
        }
        tweens.RemoveRange(to, count - to);
    }

    static bool Advance(Tween tween, float delta)
    {
        try { return tween.Advance(delta); }
        catch (Exception error) { Note(error, tween); }
        // Its end actions may fail as well.
        try { tween.Kill(); }
        catch (Exception error) { Note(error, tween); }
        return false;
    }

    static void Note(Exception error, Tween tween) => Log.Error(error, $"Tween of {tween.Target ?? tween.Tag ?? "nobody"}");
}
