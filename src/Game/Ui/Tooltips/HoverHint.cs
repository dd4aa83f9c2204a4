namespace Game;

/// <summary>Explains an element without words to whoever rests the pointer on it.</summary>
public sealed class HoverHint(string text) : Component, IHoverHandler
{
    const float Rest = .5f;

    Work? _waiting;
    bool _isShown;

    void IHoverHandler.OnHover(Pointer pointer) => _waiting = RunWhileActive(async () =>
    {
        await Frame.RealSeconds(Rest);
        var element = (UiObject)Object;
        TooltipPopup.Show("", text, element, new(0, element.Height / 2), TooltipType.Middle);
        _isShown = true;
    });

    void IHoverHandler.OnLeave(Pointer pointer) => Hide();

    protected override void OnDisable() => Hide();

    void Hide()
    {
        _waiting?.Stop();
        if (_isShown) TooltipPopup.Pop();
        _isShown = false;
    }
}
