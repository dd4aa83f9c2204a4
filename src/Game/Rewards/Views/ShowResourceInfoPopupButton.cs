/*
 * Opens an explanation when its button is tapped, reading resource and amount from the
 * CurrencyView on the same object. OnStart finds that view and hooks the tap, so the object has to
 * be a Button.
 */
namespace Game;

/// <summary>Lets the currency on a button explain itself.</summary>
public sealed class ShowResourceInfoPopupButton : Component, IInfoPopup
{
    bool _manualAssign;
    CurrencyView? _currencyView;

    public bool _canShowInfoPopup { get; init; } = true;

    public void Show()
    {
        // An unfilled view is passed over silently, as is a popup switched off by its slot.
        if (!_canShowInfoPopup || _manualAssign || _currencyView?.Data is not { } resource) return;
        if (resource is not RewardBundleData bundle) ItemInfoPopupHolder.Show(resource, _currencyView.Value, Object);
        else UINagivator.Instance?.Push<RewardBundleView>(UINameType.Modal_RewardBundleViewOnly, 0, view => view.UpdateInfo(bundle, _currencyView.Value));
    }

    public void DisableShowInfoPopup() => _manualAssign = true;
    public void EnableShowInfoPopup() => _manualAssign = false;

    protected override void OnStart()
    {
        _currencyView = Object.Get<CurrencyView>();
        ((Button)Object).OnClick += Show;
    }
}
