/*
 * Sells a ticket for an advert or for a currency, in the place of the fight buttons. UpdateShop
 * shows the offers and what is left of them, and is called from UpdateButtonStates with the
 * decision whether to offer at all. Both ways of buying raise their own counter first and the
 * ticket count second, and just the second is told to notify, so the refresh that follows finds
 * both numbers in place.
 */
namespace Game.EventDungeon;

// More tickets, once there are none: for an advert, or for gems.
public sealed partial class EventDungeonInfoLayout
{
    readonly Button buttonAdsBuyTicket = new(Tone.Gold) { Name = "ByAdvert", Radius = 46, Cooldown = .3f };
    readonly Button buttonBuyTicket = new(Tone.Green) { Name = "ByGems", Radius = 46, Cooldown = .3f };
    readonly Badge adsLeft = new("", calm: true) { X = -70 }, buysLeft = new("", calm: true) { X = -70 };
    readonly Image ticketForAdvert = new(null, 84), ticketForGems = new(null, 84);
    readonly Image imageButtonBuyCurrency = new(null, 58);
    readonly Label textButtonBuyCurrency = new("", Style.Cost);

    /// <summary>
    /// Depends on how many were bought already, so it changes with a purchase; callers keep it in a
    /// local. Null when there is no price for the next one, which hides the button.
    /// </summary>
    ResourceRequireData? NextPrice => ViewState.GetBuyTicketPrices(ViewState.GetBuyTicketTimes()) is { } price ? new(price.CurrencyId, price.Price) : null;

    Row BuildShop()
    {
        // (944 - 30) / 2 = 457 for each button.
        var size = new Vector2((Width - Gap) / 2, ButtonHeight);
        buttonAdsBuyTicket.Add(Line(36, ticketForAdvert, Word("+1", 66, 0, isLoud: false)));
        buttonAdsBuyTicket.Add(Line(-40, new Image("clapper-board", 62), new Label("ADVERT/Watch", Style.Caption with { Size = 38 })));
        buttonAdsBuyTicket.Add(adsLeft);
        buttonBuyTicket.Add(Line(36, ticketForGems, Word("+1", 66, 0, isLoud: false)));
        buttonBuyTicket.Add(Line(-40, imageButtonBuyCurrency, textButtonBuyCurrency));
        buttonBuyTicket.Add(buysLeft);
        buttonAdsBuyTicket.Size = buttonBuyTicket.Size = size;
        buttonAdsBuyTicket.OnClick = OnAdsBuyTicketClicked;
        buttonBuyTicket.OnClick = OnBuyTicketClicked;
        return new("BuyTicket", spacing: Gap) { Rect = new(Left, Foot, Width, ButtonHeight), Children = [buttonAdsBuyTicket, buttonBuyTicket] };
    }

    void UpdateShop(bool isOffered)
    {
        buttonAdsBuyTicket.Active = isOffered;
        buttonBuyTicket.Active = isOffered && NextPrice is not null;
        // Texts and badges may go stale while hidden; they are set again with the next offer.
        if (!isOffered) return;
        Show(buttonAdsBuyTicket, adsLeft, ViewState.item.Rebuy_Ads - ViewState.GetAdsBuyTimes(), Tone.Gold, canPay: true);
        if (NextPrice is not { } price) return;
        Show(buttonBuyTicket, buysLeft, ViewState.item.Rebuy_Currency - ViewState.GetBuyTicketTimes(), Tone.Green, price.IsEnough);
        imageButtonBuyCurrency.Key = Database.GetResource<CurrencyData>(price.Id)?.IconName;
        textButtonBuyCurrency.Text = price.Value.ToString(CultureInfo.InvariantCulture);
        textButtonBuyCurrency.Color = price.IsEnough ? SKColors.White : Palette.CoralLight;
    }

    static void Show(Button button, Badge badge, int left, Tone tone, bool canPay)
    {
        // Slate is a look, not a lock: the button still takes the tap, and its handler tells the
        // reason.
        button.Tone = left > 0 && canPay ? tone : Tone.Slate;
        // A counter beyond the limit, say 4 of 3, shows 0 and not -1.
        badge.Text = Texts.Get("ED/Left", Math.Max(0, left));
    }

    void OnBuyTicketClicked()
    {
        if (ModalEventDungeonInfo.IsDelayBeginGame || NextPrice is not { } price) return;
        var bought = ViewState.GetBuyTicketTimes();
        if (bought >= ViewState.item.Rebuy_Currency) Tell("DUNGEONVIEW/Noti2");
        else if (!price.IsEnough) Tell("TALENTVIEW/Toast_NotEnoughResources");
        else
        {
            price.Cost(Globals.GetRewardPlacementOfDungeon(ViewState.item.Dungeon_ID));
            // Comes before the ticket count changes, as that refresh hides the button whose label
            // gives the starting place.
            ShowSpent(price);
            ViewState.SetBuyTicketTimes(bought + 1, notify: false);
            ViewState.SetRemainTickets(ViewState.GetRemainTickets() + 1, notify: true);
            // The fight buttons now stand where the player has just tapped, so taps are ignored
            // for a moment.
            ModalEventDungeonInfo.TriggerDelayBeginGame();
        }
    }

    void OnAdsBuyTicketClicked()
    {
        if (ModalEventDungeonInfo.IsDelayBeginGame) return;
        if (ViewState.GetAdsBuyTimes() >= ViewState.item.Rebuy_Ads)
        {
            Tell("DUNGEONVIEW/Noti1");
            return;
        }
        TrackingServices.SendAdsRewardOffer(AdsService.PLACEMENT_RW_DUNGEON_TICKET);
        // It may come when this is closed already.
        var dungeon = ViewState;
        AdsOptionPopupHolder.Show(buttonAdsBuyTicket, () =>
        {
            // Both counts are read when the reward comes, not at the tap, so changes in between
            // aren't overwritten.
            dungeon.SetAdsBuyTicketTimes(dungeon.GetAdsBuyTimes() + 1, notify: false);
            dungeon.SetRemainTickets(dungeon.GetRemainTickets() + 1, notify: true);
        }, null, null, AdsService.PLACEMENT_RW_DUNGEON_TICKET, "");
    }

    /// <summary>The price rises from the button that took it.</summary>
    void ShowSpent(ResourceRequireData price)
    {
        var spent = Line(0, new Image(imageButtonBuyCurrency.Key, 58), new Label($"-{price.Value}", Style.Cost));
        // Hangs on the layout and not on the button, so it stays visible when the button goes. It
        // destroys itself after .6 seconds.
        Object.Add(spent);
        spent.Position = ((UiObject)Object).ToLocal(textButtonBuyCurrency.Middle) + new Vector2(0, 120);
        Tween.MoveY(spent, spent.Y + 60, .6f).Unscaled().OnDone(spent.Destroy);
    }
}
