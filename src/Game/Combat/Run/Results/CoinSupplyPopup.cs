/*
 * Offers 100 combat gold in a popup that Show opens, or only says in a toast that gold is short.
 * Build puts this component and its card into one Popup, and both the card's close button and
 * Claim end in Close. Only Claim tells the run's host that the offer is used, so closing it
 * unclaimed leaves it open.
 */
namespace Game.Combat;

/// <summary>Helps out a player who is short of gold for a cell of the Bag: once in a run, and not before cells have become dear.</summary>
public sealed class CoinSupplyPopup : Component
{
    const int CoinAmount = 100, FromWave = 3;

    bool _isClaimed;

    public static void Show()
    {
        // Without a current run host the pattern fails too, and the toast comes.
        if (IRunHost.Current is { IsCoinSupplyUsed: false } && Globals.Wave >= FromWave) UINagivator.Instance?.Push(UINameType.Page_GameplayCoinSupplyPopup);
        else ToastNotification.Show(GameMessageType.Toast, "BATTLE/Button_Reroll_NotEnoughGold", 1);
    }

    internal static SceneObject Build()
    {
        var popup = new CoinSupplyPopup();
        var card = new PopupCard("COINSUPPLY/Title", close: popup.Close);
        var coins = CurrencyView.Build(280);
        coins.Require<CurrencyView>().UpdateInfo(ResourceId.CombatGold, CoinAmount);
        card.Add(new Label("COINSUPPLY/Text", Style.Body with { Size = 42, Leading = 1.2f }) { Width = 700 });
        card.Add(coins);
        card.Add(new Button("COINSUPPLY/Take", Tone.Green) { Anchor = Anchor.StretchTop, Height = 170, OnClick = popup.Claim });
        return new Popup(nameof(UINameType.Page_GameplayCoinSupplyPopup), card) { popup };
    }

    public void Claim()
    {
        // A second tap while the popup closes must not pay again.
        if (_isClaimed) return;
        _isClaimed = true;
        IRunHost.Current?.UseCoinSupply();
        Globals.PlayerInfo.ReceiveResource(ResourceId.CombatGold, CoinAmount, "none");
        Close();
    }

    void Close() => UINagivator.Instance?.Close(this);
}
