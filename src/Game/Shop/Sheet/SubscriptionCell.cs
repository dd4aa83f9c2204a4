/*
 * Builds the shop card of a subscription pack and pays out its daily bonus. Build starts from the
 * common offer cell, adds a time label, then a slot for each bonus reward and, when a claim is
 * due, a green button that leads to Claim. DailyBonus is the one source of amounts and readiness:
 * Build shows what it returns, and Claim asks it again before paying.
 */
namespace Game.Shop;

/// <summary>A card that works for a month or for good, with what it brings each day.</summary>
static class SubscriptionCell
{
    public static UiObject Build(ShopPackData pack, Action<ShopPackData, Button> buy, Action onClaimed)
    {
        var player = Globals.PlayerInfo;
        var left = player.GetSubcriptionRemainDuration(pack.SubscriptionId);
        var cell = ShopCells.Offer(pack, buy);
        cell.Height = 300;
        // More than 3650 days counts as lasting for good: 3650 still shows a number of days, 3651
        // doesn't.
        var isForever = pack.DurationInDays > 3650;
        var time = left > TimeSpan.Zero ? isForever ? Texts.Get("SHOP/Forever") : Texts.Get("SHOP/DaysLeft", Math.Ceiling(left.TotalDays)) : isForever ? Texts.Get("SHOP/ForGood") : Texts.Get("SHOP/ForDays", pack.DurationInDays);
        cell.Add(new Label(time, Style.Small with { Size = 32 }) { Anchor = Anchor.TopRight, Position = new(-28, -126), Size = new(212, 44), Wraps = false });
        // A running card that lasts for good loses its buy button; a shorter one keeps it, since
        // buying again adds days.
        if (left > TimeSpan.Zero && isForever && cell.Find("Buy") is Button bought) bought.Active = false;
        if (pack.DailyBonus.Rewards.Count == 0) return cell;

        var (bonus, isReady) = DailyBonus(pack);
        cell.Add(new Label("SHOP/EachDay", Style.Quiet with { Size = 32, Align = SKTextAlign.Left }) { Rect = new(186, 188, 150, 60), Wraps = false });
        foreach (var (i, reward) in bonus.Index())
        {
            var slot = ResourceView.Build(108);
            slot.Rect = new(340 + i * 124, 164, 108, 108);
            cell.Add(slot);
            slot.Require<ResourceView>().UpdateInfo(reward.Id, reward.Value);
            slot.Require<ResourceView>().SetStatus(left > TimeSpan.Zero && !isReady ? ResourcesState.Claimed : ResourcesState.None);
        }
        if (isReady) cell.Add(new Button("MAIL/Take", Tone.Green) { Name = "Daily", Anchor = Anchor.BottomRight, Position = new(-28, 30), Size = new(240, 96), Radius = 32, OnClick = () => Claim(pack, onClaimed), Children = [new Badge()] });
        return cell;
    }

    /// <summary>Days that were missed add up, but only so many.</summary>
    public static (List<ResourceRewardData> Rewards, bool IsReady) DailyBonus(ShopPackData pack)
    {
        var player = Globals.PlayerInfo;
        var days = 0;
        var isReady = player.IsSubscribed(pack.SubscriptionId) && player.IsSubscriptionDailyClaimable(pack.SubscriptionId, out _, out days);
        // Without a subscription days stays 0, and the clamp lifts it to 1, so the card still
        // shows a single day's bonus. With 3 days due, a reward of 50 becomes 150 if the cap
        // allows 3.
        var times = Math.Clamp(days, 1, GlobalConfigs.SubscriptionCapMaxStackDailyClaim);
        return (pack.DailyBonus.Rewards.Select(reward => new ResourceRewardData(reward.Id, reward.Value * times)).ToList(), isReady);
    }

    public static void Claim(ShopPackData pack, Action onClaimed)
    {
        var (rewards, isReady) = DailyBonus(pack);
        if (!isReady) return;
        // The amounts are already worked out here, so dating the claim can't change what is paid.
        Globals.PlayerInfo.SetSubscriptionDailyClaimTimeNow(pack.SubscriptionId);
        RewardManager.Instance.Reward(rewards, null, pack.GetPlacement() + "_daily", claim: true, showRewardPopup: true);
        onClaimed();
    }
}
