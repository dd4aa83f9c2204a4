/*
 * Builds a subscription card that can also sell a lifetime card for less during a limited time,
 * and pays out its daily bonus. Build first decides whether the discount holds; that settles which
 * pack is on sale and whether the card shows a time label or an old price with a countdown. The
 * countdown calls the same onClaimed callback at its end as a claim does, so that callback must
 * suit both. DailyBonus feeds the display and is asked again by Claim before anything is paid.
 */
namespace Game.Shop;

/// <summary>A card that works for a month or for good, with what it brings each day.</summary>
static class SubscriptionPackItem
{
    // So many days before its end a card asks to be renewed.
    const int LastDays = 5;

    public static UiObject Build(ShopPackData pack, Action<ShopPackData, Button> buy, Action onClaimed)
    {
        var player = Globals.PlayerInfo;
        var left = player.GetSubcriptionRemainDuration(pack.SubscriptionId);
        // Three things must hold: no time left on the card, an active discounted pack in the
        // database, and an offer still running under the full-price pack's id. Otherwise the card
        // sells the pack itself.
        var isCheaper = left == TimeSpan.Zero && DiscountOf(pack) is { IsActive: true } && player.GetLifeTimeDiscountRemain(pack.Id) > TimeSpan.Zero;
        // Just the offer cell takes the discounted pack; duration, old price, bonus and claim go
        // on using the full-price one.
        var cell = ShopCells.Offer(isCheaper ? DiscountOf(pack)! : pack, buy);
        cell.Height = 300;
        var isForever = pack.DurationInDays > 3650;
        var isBought = isForever && left > TimeSpan.Zero;
        var time = left > TimeSpan.Zero ? isForever ? Texts.Get("SHOP/Forever") : Texts.Get("SHOP/DaysLeft", Math.Ceiling(left.TotalDays)) : isForever ? Texts.Get("SHOP/ForGood") : Texts.Get("SHOP/ForDays", pack.DurationInDays);
        // Below five days the label turns coral: 4.9 days reads as 5 in coral, while exactly 5
        // keeps the usual colour. Once a card is bought for good its buy button is hidden, and the
        // label moves up.
        if (!isCheaper) cell.Add(new Label(time, Style.Small with { Size = 32, Color = left > TimeSpan.Zero && left.TotalDays < LastDays ? Palette.Coral : Style.Small.Color }) { Anchor = Anchor.TopRight, Position = new(-28, isBought ? -48 : -126), Size = new(212, 44), Wraps = false });
        if (isBought && cell.Find("Buy") is Button buyAgain) buyAgain.Active = false;
        if (isCheaper)
        {
            var old = ShopCells.OldPrice(IAPManager.GetPriceString(pack.IapProductId), 40);
            (old.Anchor, old.Pivot, old.Position) = (Anchor.TopRight, new(.5f), new(-140, -152));
            cell.Add(old);
            cell.Add(new Note("", 48) { Anchor = Anchor.BottomRight, Pivot = new(.5f), Position = new(-140, 84), Components = [new Countdown(pack, onClaimed)] });
        }
        if (pack.DailyBonus.Rewards.Count == 0) return cell;

        var (bonus, isReady) = DailyBonus(pack);
        cell.Add(new Label("SHOP/EachDay", Style.Quiet with { Size = 32, Align = SKTextAlign.Left }) { Rect = new(186, 198, 150, 60), Wraps = false });
        // DailyBonus keeps the order of the pack's rewards, so index i also finds the value for a
        // single day: 50 a day with 3 days due gives 150, which is more and turns gold.
        foreach (var (i, reward) in bonus.Index())
        {
            var slot = ResourceView.Build(108);
            slot.Rect = new(352 + i * 124, 174, 108, 108);
            cell.Add(slot);
            slot.Require<ResourceView>().UpdateInfo(reward.Id, reward.Value);
            // Days that were missed are paid today.
            if (isReady && reward.Value > pack.DailyBonus.Rewards[i].Value) slot.Require<ResourceView>().ValueText.Color = Palette.GoldLight;
            slot.Require<ResourceView>().SetStatus(left > TimeSpan.Zero && !isReady ? ResourcesState.Claimed : ResourcesState.None);
        }
        if (isReady) cell.Add(new Button("MAIL/Take", Tone.Green) { Name = "Daily", Anchor = Anchor.BottomRight, Position = new(-28, 30), Size = new(240, 96), Radius = 32, OnClick = () => Claim(pack, onClaimed), Children = [new Badge()] });
        return cell;
    }

    /// <summary>The same card for less; null for those that never are.</summary>
    static ShopPackData? DiscountOf(ShopPackData pack) => Database.AllShopPacks.GetValueOrDefault(pack.Id switch
    {
        GlobalConfigs.PackIdCardLifeTime => GlobalConfigs.PackIdCardLifeTimeDiscount,
        GlobalConfigs.PackIdMidasLifeTime => GlobalConfigs.PackIdMidasLifeTimeDiscount,
        _ => 0,
    });

    /// <summary>Days that were missed add up, but only so many.</summary>
    public static (List<ResourceRewardData> Rewards, bool IsReady) DailyBonus(ShopPackData pack)
    {
        var player = Globals.PlayerInfo;
        var days = 0;
        var isReady = player.IsSubscribed(pack.SubscriptionId) && player.IsSubscriptionDailyClaimable(pack.SubscriptionId, out _, out days);
        var times = Math.Clamp(days, 1, GlobalConfigs.SubscriptionCapMaxStackDailyClaim);
        return (pack.DailyBonus.Rewards.Select(reward => new ResourceRewardData(reward.Id, reward.Value * times)).ToList(), isReady);
    }

    public static void Claim(ShopPackData pack, Action onClaimed)
    {
        var (rewards, isReady) = DailyBonus(pack);
        if (!isReady) return;
        // Dated before the reward is given and the callback runs, so whatever onClaimed redraws
        // already finds the new claim time.
        Globals.PlayerInfo.SetSubscriptionDailyClaimTimeNow(pack.SubscriptionId);
        RewardManager.Instance.Reward(rewards, null, pack.GetPlacement() + "_daily", claim: true, showRewardPopup: true);
        onClaimed();
    }

    /// <summary>Until the card costs what it did before.</summary>
    sealed class Countdown(ShopPackData pack, Action onEnd) : Component
    {
        /// <summary>
        /// This component must sit on a Note, because it casts its object to one to write the time.
        /// </summary>
        protected override void OnEnable() => RunWhileActive(async () =>
        {
            // The time left is asked afresh on each pass rather than counted down, so slow frames
            // add no error. If the offer is already over, onEnd runs without any wait.
            while (Globals.PlayerInfo.GetLifeTimeDiscountRemain(pack.Id) is var left && left > TimeSpan.Zero)
            {
                ((Note)Object).Text = TimeUtils.FormatSecondAsTime_HHMMSS((int)left.TotalSeconds);
                await Frame.RealSeconds(1);
            }
            onEnd();
        });
    }
}
