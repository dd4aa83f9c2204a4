namespace Game;

/// <summary>Explains an element without words to whoever rests the pointer on it.</summary>
/// <param name="text">Asked when it is shown.</param>
public sealed class HoverHint(Func<string> text) : Component, IHoverHandler
{
    const float Rest = .5f, Gap = 12;

    Work? _waiting;
    bool _isShown;

    public HoverHint(string text) : this(() => text) { }

    /// <summary>For an element that has nothing else to do.</summary>
    public void AnswerTaps() => Object.GetOrAdd<PointerEvents>().Clicked += _ => Show();

    void IHoverHandler.OnHover(Pointer pointer) => _waiting = RunWhileActive(async () =>
    {
        for (var end = Time.UnscaledNow + Rest; Time.UnscaledNow < end;)
        {
            await Frame.Next();
            // Who has used it needs no explanation.
            if (Input.Released) return;
        }
        if (!_isShown) Show();
    });

    void IHoverHandler.OnLeave(Pointer pointer) => Hide();

    protected override void OnDisable() => Hide();

    void Show()
    {
        _isShown = true;
        TooltipPopup.Show("", text(), Object, new(0, ((UiObject)Object).Height / 2 + Gap), TooltipType.Middle);
    }

    void Hide()
    {
        _waiting?.Stop();
        if (_isShown) TooltipPopup.Pop();
        _isShown = false;
    }
}
