/*
 * One popup serves both bench and bin; the two builders differ in screen, advert placement and
 * texts. Show pushes the screen and gives it the amount and the action to run. A tap on the button
 * goes through WatchAdsRefill to AdvertOrTicket, and Reward then runs that action and closes the
 * popup.
 */
namespace Game.Combat;

/// <summary>Offers more uses of bench or bin for an advert, or for a ticket that stands for one.</summary>
public sealed class ChargeRefillPopup : Component
{
    readonly string _placement;
    readonly Label _refillCountText;
    Action<int>? _refill;
    int _refillNumber;
    bool _waitingAdsResponse;

    ChargeRefillPopup(string placement, string gain) => (_placement, _refillCountText) = (placement, new(gain, Style.Heading with { Size = 76, Color = Palette.GreenDeep }));

    /// <summary>
    /// Answers false when there is no navigator. The caller's action does the refilling; the popup
    /// only passes the amount back to it.
    /// </summary>
    public static bool Show(UINameType screen, int amount, Action<int> refill) => UINagivator.Instance?.Push<ChargeRefillPopup>(screen, 0, popup =>
    {
        (popup._refillNumber, popup._refill) = (amount, refill);
        popup._refillCountText.Values = [amount];
    }) ?? false;

    internal static SceneObject BuildBench() => Build(UINameType.Modal_BenchChargeRefillPopup, new(AdsService.PLACEMENT_RW_GAMEPLAY_REFILL_BENCH, "+{[0]}"), "BATTLE/Bench", "BATTLE/Title_Bench");
    internal static SceneObject BuildBin() => Build(UINameType.Modal_RecycleChargeRefillPopup, new(AdsService.PLACEMENT_RW_GAMEPLAY_REFILL_RECYCLE, "BATTLE/Reroll_More"), "BATTLE/BinTitle", "BATTLE/Title_Recycle");

    static SceneObject Build(UINameType screen, ChargeRefillPopup popup, string title, string description)
    {
        var card = new PopupCard(title, () => UINagivator.Instance?.Close(popup));
        card.Add(new Label(description, Style.Body with { Size = 40, Leading = 1.2f }) { Width = 700 });
        card.Add(popup._refillCountText);
        card.Add(new Button(Tone.Gold)
        {
            Name = "Refill", Size = new(420, 150), OnClick = popup.WatchAdsRefill,
            Children = [new Row(spacing: 14) { Y = 6, Children = [new AdvertMark(84), new Label("ENERGY/Free", Style.Button with { Size = 54 }) { Wraps = false }] }],
        });
        return new Popup(screen.ToString(), card) { popup };
    }

    protected override void OnStart() => TrackingServices.SendAdsRewardOffer(_placement);

    /// <summary>
    /// The flag swallows further taps while one request is open, so one popup can't ask twice at
    /// once. The last callback frees the button again; Reward leaves the flag set, as it closes the
    /// popup.
    /// </summary>
    void WatchAdsRefill()
    {
        if (_waitingAdsResponse) return;
        _waitingAdsResponse = true;
        AdvertOrTicket.Earn(_placement, Reward, () => _waitingAdsResponse = false);
    }

    void Reward()
    {
        // The run may have been left meanwhile.
        if (!this.Exists()) return;
        _refill?.Invoke(_refillNumber);
        UINagivator.Instance?.Close(this);
    }
}
