namespace Game.Combat;

/// <summary>Shows the bag in a fight for as long as it is held, and at least for a good look.</summary>
public class ViewBagButton : Component
{
    const float MinimumPeekDuration = .5f, FadeTime = .2f;

    Tween? _peekSequence;
    Work? _ending;
    double _peekTime;

    public event Action? OnPeekedEvent, OnUnpeekedEvent;

    internal static UiObject Build()
    {
        var view = new ViewBagButton();
        var events = new PointerEvents();
        events.Pressed += _ => view.OpenBag();
        events.Released += _ => view.CloseBag();
        return new Button(Tone.Sky) { Name = "ViewBag", Radius = 28, Components = [view, events], Children = [new Image("backpack", 60) { Y = 4 }] };
    }

    // A fight may end while it is held: it hears of no release then.
    protected override void OnDisable()
    {
        _ending?.Stop();
        _peekSequence?.Kill();
        ((UiObject)Object).Alpha = 1;
    }

    public void OpenBag()
    {
        _peekSequence?.Kill();
        _ending?.Stop();
        _ending = null;
        _peekSequence = Tween.Fade((UiObject)Object, .3f, FadeTime).OnDone(() => _peekTime = Time.Now);
        WorldUI.Instance?.PeekBag();
        OnPeekedEvent?.Invoke();
    }

    public void CloseBag()
    {
        _ending?.Stop();
        _ending = Run(async () =>
        {
            if (_peekSequence is { IsPlaying: true } fade) await fade;
            while (Time.Now < _peekTime + MinimumPeekDuration) await Frame.Next();
            _peekSequence = Tween.Fade((UiObject)Object, 1, FadeTime);
            WorldUI.Instance?.UnpeekBag();
            OnUnpeekedEvent?.Invoke();
        });
    }
}
