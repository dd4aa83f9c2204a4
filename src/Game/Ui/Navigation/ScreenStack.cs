namespace Game;

/// <summary>Screens that lie on each other. Only the top one answers; closing it uncovers the one below.</summary>
public abstract class ScreenStack(string name) : ScreenContainer(name)
{
    // A double click's finger is unsteady.
    const float Finger = 120;
    // Later everybody has seen the new screen, and who still taps in haste wants to go on.
    const float Surprise = 1;

    readonly List<GameScreen> _open = [];
    readonly HashSet<GameScreen> _passing = [];

    /// <summary>From the bottom up, without those that are on their way out.</summary>
    protected IReadOnlyList<GameScreen> Open => _open;

    /// <param name="stays">Whether it waits below the next one, or goes for good when that comes.</param>
    /// <returns>The screen, alive but not yet started, or null when the push was refused.</returns>
    public GameScreen? Push(string key, bool animate, bool stays = true)
    {
        if (IsInTransition || Build(key) is not { } screen) return null;
        var leaving = _open.Count > 0 && _passing.Remove(_open[^1]) ? _open[^1] : null;
        if (leaving is not null) _open.Remove(leaving);
        _open.Add(screen);
        TooltipPopup.Pop();
        if (!stays) _passing.Add(screen);
        screen.Active = true;
        Guard(screen);
        Play(new Sequence().Join(screen.Enter()), animate, () =>
        {
            leaving?.Destroy();
            HideCovered();
        });
        return screen;
    }

    /// <summary>Closes the top screens together.</summary>
    /// <returns>Whether anything closes: not while something moves or when nothing is open.</returns>
    public bool Pop(bool animate, int count = 1)
    {
        if (IsInTransition || _open.Count == 0) return false;
        var leaving = _open.TakeLast(count).ToArray();
        _open.RemoveRange(_open.Count - leaving.Length, leaving.Length);
        _passing.ExceptWith(leaving);
        HideCovered();
        // What they covered has just come under the finger, too.
        if (Array.Exists(leaving, static screen => screen.BlocksHits)) Guard(this);
        var moves = new Sequence();
        foreach (var screen in leaving)
            if (screen.Active) moves.Join(screen.Leave());
        Play(moves, animate, () =>
        {
            foreach (var screen in leaving) screen.Destroy();
        });
        return true;
    }

    /// <summary>Closes this very screen, also when another one has just come over it.</summary>
    public void Close(GameScreen screen, bool animate)
    {
        if (_open.Count == 0 || _open[^1] != screen || !Pop(animate)) screen.Destroy();
    }

    protected override void OnChildrenChanged()
    {
        base.OnChildrenChanged();
        // Somebody may have destroyed one instead of closing it. When everything ends, the list stays true to the last.
        if (!IsDestroyed && _open.RemoveAll(screen => screen.IsDestroyed) > 0) HideCovered();
    }

    static void Guard(UiObject place) => place.Add(new TapGuard(Surprise) { Anchor = Anchor.BottomLeft, Pivot = new(.5f), Position = Input.Position, Size = new(Finger) });

    void HideCovered()
    {
        var isSeen = true;
        for (var i = _open.Count - 1; i >= 0; i--)
        {
            _open[i].Active = isSeen;
            isSeen &= _open[i].ShowsBelow;
        }
    }
}
