namespace Game;

/// <summary>A place in which screens follow each other. While they move, it takes no requests and no taps.</summary>
public abstract class ScreenContainer(string name) : Group(name)
{
    Tween? _transition;

    public bool IsInTransition => _transition is { IsAlive: true };

    /// <summary>Builds a screen here, still asleep. Null when that isn't possible; the log says why.</summary>
    protected GameScreen? Build(string key)
    {
        try
        {
            if (Templates.Instantiate(key) is GameScreen screen)
            {
                // Open screens are told apart by the key under which they were asked for.
                screen.Name = key;
                screen.Active = false;
                Add(screen);
                return screen;
            }
            Log.Error($"The template \"{key}\" is no screen");
        }
        catch (Exception error) { Log.Error(error, $"Opening the screen \"{key}\""); }
        return null;
    }

    /// <summary>Plays all moves at once; without animation they are over when this returns.</summary>
    protected void Play(Sequence moves, bool animate, Action whenDone)
    {
        Interactable = false;
        _transition = moves.Unscaled().Link(this).OnDone(() =>
        {
            Interactable = true;
            whenDone();
        });
        if (!animate) moves.Complete();
    }
}
