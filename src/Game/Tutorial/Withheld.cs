namespace Game;

/// <summary>What a lesson hides or locks. All of it comes back together; then the lesson can take nothing more away.</summary>
sealed class Withheld
{
    readonly List<Action> _giveBack = [];
    bool _isOver;

    public void Hide(params ReadOnlySpan<SceneObject?> parts)
    {
        foreach (var part in parts)
            if (part is { Active: true }) Take(() => part.Active = false, () => part.Active = true);
    }

    /// <returns>Gives this one back before the others.</returns>
    public Action Take(Action take, Action giveBack)
    {
        if (_isOver) return static () => { };
        take();
        _giveBack.Add(giveBack);
        return () =>
        {
            if (_giveBack.Remove(giveBack)) giveBack();
        };
    }

    public void GiveBack()
    {
        if (_isOver) return;
        _isOver = true;
        foreach (var back in _giveBack.ToArray()) back();
        _giveBack.Clear();
    }
}
