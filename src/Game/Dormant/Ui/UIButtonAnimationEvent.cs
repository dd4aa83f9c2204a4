/*
 * Plays the button's success animation first and calls Success or Failure once it is done; a
 * request made meanwhile is dropped, not queued.
 */
namespace Game;

/// <summary>Lets its button nod first and act then.</summary>
public sealed class UIButtonAnimationEvent : Component
{
    bool _inAnimation;

    public Action? Success { get; set; }
    public Action? Failure { get; set; }
    public Action? OnStartAnimation { get; set; }

    public void DoSuccess() => Play(() => Success?.Invoke());
    public void DoFailure() => Play(() => Failure?.Invoke());

    /// <summary>
    /// Clears the flag, so that an animation left unfinished cannot block the button after it is
    /// enabled again.
    /// </summary>
    protected override void OnEnable() => _inAnimation = false;

    void Play(Action then)
    {
        if (_inAnimation) return;
        _inAnimation = true;
        OnStartAnimation?.Invoke();
        ((Button)Object).DoSuccessAnimation().OnDone(() =>
        {
            _inAnimation = false;
            then();
        });
    }
}
