/*
 * Shows one day of the login calendar and pays out its reward. Build makes the button and attaches
 * this component to it; the calendar then calls SwitchState, which stores the state, refills the
 * reward slots and sets size, badge and claim button. Paper reads the same state when it draws. A
 * tap ends in CheckforReward, which shows a toast unless the day is ready, and otherwise records
 * the claim, pays out and switches the leaf to taken.
 */
namespace Game;

/// <summary>A leaf of the login calendar. Only the one that can be taken stands out.</summary>
public sealed class DayRewardUI : Component
{
    public const float Width = 280, Height = 330;
    const float Head = 76, Slot = 176, SlotOfToday = 136;

    readonly Button _leaf;
    readonly Row _rewards = new(spacing: 10);
    readonly Button _claimButton = new("WEEK/Take", Tone.Green) { Name = "Take", Anchor = Anchor.StretchBottom, Margin = new(20, 0, 20, 0), Y = 6, Height = 86, Radius = 36 };
    readonly Badge _canClaimnNotification = new();
    readonly Tone _head;
    readonly bool _isLast;

    DayRewardUI(DailyRewardSO day, Button leaf, bool isLast)
    {
        (dailyReward, _leaf, _isLast, _head) = (day, leaf, isLast, isLast ? Tone.Gold : Tone.Sky);
        // The claim button is active only on a ready day, but the leaf itself takes taps in every
        // state, which is how a closed or taken day comes to answer with a toast.
        leaf.OnClick = _claimButton.OnClick = CheckforReward;
    }

    public DailyRewardSO dailyReward { get; }

    public static UiObject Build(DailyRewardSO day, UiRect place, bool isLast)
    {
        var leaf = new Button { Name = $"Day{day.dayCondition}", Rect = place, Overhang = 110 };
        var ui = new DayRewardUI(day, leaf, isLast);
        leaf.Add(ui);
        if (isLast)
        {
            leaf.Add(new Stage("Hero") { Rect = new(500, 0, 380, Height - 16), Children = [Actor.Build(Heroes.Picture("-dressed"), 350, 10)] });
            // The last day must hold at least one reward, since its first one names the leaf. An
            // id without a visual resource gives an empty name.
            var name = Database.GetResource<ResourceEntityHasVisual>(day.reward[0].itemID)?.NameKey ?? "";
            leaf.Add(new Label(name, Style.Heading with { Size = 42, Align = SKTextAlign.Left }) { Rect = new(264, 110, 270, 160) });
        }
        leaf.Add(new Label(Texts.Get("WEEK/Day", day.dayCondition), Style.Caption with { Size = 42 }) { Rect = new(0, 12, Width, 62), Wraps = false });
        foreach (var part in (UiObject[])[ui._rewards, ui._claimButton, ui._canClaimnNotification]) leaf.Add(part);
        return leaf;
    }

    public DailyRewardUIState CurrentState { get; private set; }

    public void SwitchState(DailyRewardUIState state)
    {
        CurrentState = state;
        var isReady = state == DailyRewardUIState.AbleToReceive;
        _leaf.Look = (c, box) => Paper(c, box);
        _leaf.Scale = new(isReady && !_isLast ? 1.08f : 1);
        // Enlarged to 1.08, a leaf is about 302 wide instead of 280 and has a halo, so it has to
        // lie above its neighbours. The last leaf keeps its scale.
        if (isReady) _leaf.MoveToFront();
        _claimButton.Active = _canClaimnNotification.Active = isReady;
        var size = isReady ? SlotOfToday : Slot;
        // The row ends at 92 + 136 = 228 on a ready day and at 112 + 176 = 288 otherwise. The
        // smaller slots leave the bottom of the 330 high leaf to the claim button.
        _rewards.Rect = new(0, isReady ? 92 : 112, Width, size);
        // Walks over a copy, so that destroying a slot can't change the list under the loop.
        foreach (var old in _rewards.Children.ToArray()) old.Destroy();
        foreach (var reward in dailyReward.Rewards)
        {
            // A reward that can't be shown is logged and left out of the row, while the others
            // still appear. CheckforReward hands on the full list all the same.
            if (!reward.IsVisualAvailable(out var visual))
            {
                Log.Error($"DailyRewardManager: Reward item not found: {reward.Id}");
                continue;
            }
            var slot = ResourceView.Build(size);
            _rewards.Add(slot);
            var view = slot.Require<ResourceView>();
            view.UpdateInfo(visual, reward.Value);
            // A hat is a hat; only what is counted shows a number.
            if (visual is EquipmentData) view.ValueText.Text = "";
            view.SetStatus(state == DailyRewardUIState.AlreadyReceive ? ResourcesState.Claimed : ResourcesState.None);
        }
    }

    /// <summary>A tap on the leaf.</summary>
    public void CheckforReward()
    {
        if (CurrentState != DailyRewardUIState.AbleToReceive)
        {
            ToastNotification.Show(GameMessageType.Toast, CurrentState == DailyRewardUIState.AlreadyReceive ? "WEEK/Taken" : "WEEK/Later", 1);
            return;
        }
        var player = Globals.PlayerInfo;
        // Day and time are recorded before the payout, so whatever runs during it already finds
        // the new count. Both calls belong together: the first moves the calendar on, the second
        // closes it for today.
        player.IncreaseDailyLoginDay();
        player.UpdateDailyLoginLastClaimedTime();
        RewardManager.Instance.Reward(dailyReward.Rewards, null, "daily_login", claim: true, showRewardPopup: true);
        // The check at the top looks only at CurrentState, so this switch is what keeps a second
        // tap from claiming again.
        SwitchState(DailyRewardUIState.AlreadyReceive);
        ToastNotification.HideToast();
    }

    // A leaf of a calendar: two holes in a coloured head.
    void Paper(SKCanvas c, SKRect box)
    {
        var isReady = CurrentState == DailyRewardUIState.AbleToReceive;
        if (isReady) c.Halo(box, Palette.GoldLight, 30, 20);
        var tone = isReady ? Tone.Coral : CurrentState == DailyRewardUIState.AlreadyReceive ? Tone.Green : _head;
        c.Block(box, Tone.Cream, 30, 10);
        c.Save();
        // The head is drawn as plain rectangles; the clip gives them the round corners of the
        // block and stops 10 short of its bottom.
        c.ClipRound(new(box.Left, box.Top, box.Right, box.Bottom - 10), 30);
        using (var strip = Paints.Vertical(0, Head, tone.Body.Mix(tone.Light, .35f), tone.Body)) c.DrawRect(0, 0, box.Width, Head, strip);
        using (var edge = Paints.Fill(tone.Deep)) c.DrawRect(0, Head, box.Width, 6, edge);
        c.Restore();
        using var hole = Paints.Fill(Palette.Plum);
        c.DrawCircle(34, 38, 10, hole);
        c.DrawCircle(box.Right - 34, 38, 10, hole);
    }
}
