/*
 * Asks for confirmation of a level's purchase and takes the payment. Show must set the price and
 * callback first, as Purchase does nothing without them. Purchase then checks the season lock and
 * the player's funds, spends, runs the callback and closes.
 */
namespace Game.BattlePass;

/// <summary>Asks before a level is bought.</summary>
public sealed class BattlePassUnlockPanel : Component
{
    public const string ScreenName = "Modal_BattlePassUnlockPanel";

    readonly PopupCard _card;
    readonly Label textDecs = new("BATTLEPASS/Finish_Text", Style.Body with { Size = 42, Leading = 1.2f }) { Width = 700 };
    readonly Button _purchase = new(Tone.Green) { Name = "Purchase", Size = new(460, 150), Radius = 46 };
    readonly PriceTag textPrice = new(66) { Y = 6 };
    ResourceRequireData? _price;
    Action? onPurchase;

    BattlePassUnlockPanel() => _card = new("BATTLEPASS/Finish_Title", Hide);

    public static SceneObject Build()
    {
        var panel = new BattlePassUnlockPanel();
        panel._purchase.Add(panel.textPrice);
        panel._purchase.OnClick = panel.Purchase;
        panel._card.Add(new Image("glowing-star", 200) { IsLifted = true });
        panel._card.Add(panel.textDecs);
        panel._card.Add(panel._purchase);
        return new Popup(ScreenName, panel._card) { ClosesOutside = true, Components = [panel] };
    }

    public void Show(int stage, int currencyType, int currencyValue, Action purchaseCallback)
    {
        (_price, onPurchase) = (new(currencyType, currencyValue), purchaseCallback);
        textDecs.Values = [stage];
        textPrice.Show(_price);
    }

    public void Purchase()
    {
        // The level is bought once, however fast one taps.
        if (_price is null || onPurchase is not { } then || BattlePassLockMessage.ShowAfterEnd()) return;
        // Being short of funds leaves both the panel and the callback in place, so the player can
        // try again.
        if (!_price.IsEnough)
        {
            ToastNotification.Show(GameMessageType.Toast, "TALENTVIEW/Toast_NotEnoughResources", 1);
            return;
        }
        // Cleared before anything is spent: a further tap, or a call from within the callback,
        // stops at the guard above.
        onPurchase = null;
        _price.Cost("battlepass");
        // Set ahead of the callback, so that code reached through it already finds the amount.
        BattlePassListener.PendingResourceSpendAmount = _price.Value;
        then();
        Hide();
    }

    public void Hide() => UINagivator.Instance?.Close(this);
}
