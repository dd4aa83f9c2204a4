/*
 * Decides for each active milestone whether its rewards stand open on the shelf or are told in a
 * bubble. Each OnRefreshEvent of ProgressPointUI runs Refresh, which takes back the open bubbles
 * and hands out new ones from the pool. A bubble is in exactly one of the two lists,
 * _currentRewardBubbles or _bubblePool. Position and content follow at the end of the frame, when
 * the milestones have been laid out.
 */
namespace Game;

/// <summary>Lays out what the milestones of a bar bring: some of it stands open on the shelf, the rest tells it in a bubble.</summary>
public sealed class SevenDayProgressUI : Component
{
    const float TwoInOnePlace = .7f;

    readonly List<SevenDayProgressRewardBubble> _currentRewardBubbles = [], _bubblePool = [];

    public required ProgressPointUI _progressPointUi { get; init; }
    public required RewardBubbleView _rewardBubbleView { get; init; }
    /// <summary>The open rewards stand on its foot.</summary>
    public required UiObject _rewardBubbleContainer { get; init; }
    public required ResourceReturnUI _resourceReturnUI { get; init; }

    public static List<ResourceRewardData> RewardsOf(ProgressData data) => data.Rewards.ConvertAll(static reward => new ResourceRewardData(reward.Id, reward.Value));

    /// <summary>The rewards that fly here.</summary>
    public void SetProgressTokenId(int tokenId) => _resourceReturnUI.SetCurrencyId(tokenId);

    public void Refresh()
    {
        // Has to come first, so that the loop below can use these bubbles again instead of
        // building more.
        ReturnBubblesToPool();
        foreach (var item in _progressPointUi.GetActiveItems().OfType<SevenDaysProgressItem>())
        {
            var isWrapped = item.Data is SevenDaysProgressData { RewardShown: false };
            // Set to null for open rewards as well, because the same milestone may have been
            // wrapped at the refresh before.
            item.RewardBubbleView = isWrapped ? _rewardBubbleView : null;
            // Milestones whose data is of another type count as open.
            if (!isWrapped) Run(() => UpdateLastRewardPosition(item, GetOrCreateBubble()));
        }
    }

    protected override void OnCreate() => _progressPointUi.OnRefreshEvent += Refresh;

    void ReturnBubblesToPool()
    {
        foreach (var bubble in _currentRewardBubbles) bubble.Object.Active = false;
        _bubblePool.AddRange(_currentRewardBubbles);
        _currentRewardBubbles.Clear();
    }

    SevenDayProgressRewardBubble GetOrCreateBubble()
    {
        SevenDayProgressRewardBubble bubble;
        if (_bubblePool.Count > 0)
        {
            bubble = _bubblePool[^1];
            _bubblePool.RemoveAt(_bubblePool.Count - 1);
        }
        else
        {
            var made = SevenDayProgressRewardBubble.Build();
            _rewardBubbleContainer.Add(made);
            bubble = made.Require<SevenDayProgressRewardBubble>();
        }
        _currentRewardBubbles.Add(bubble);
        return bubble;
    }

    /// <summary>The milestones find their places at the end of the frame.</summary>
    async Task UpdateLastRewardPosition(SevenDaysProgressItem item, SevenDayProgressRewardBubble bubble)
    {
        await Frame.End();
        // During the wait the milestone may have been destroyed or the bubble taken back by
        // another refresh; then there is nothing to place.
        if (!item.Exists() || !_currentRewardBubbles.Contains(bubble)) return;
        var panel = (UiObject)bubble.Object;
        panel.Anchor = Anchor.BottomLeft;
        // The local X is counted from the container's pivot, the position from its left edge. With
        // a width of 1000, a pivot of .5 and a local X of -200 the bubble stands at 300.
        panel.Position = new(_rewardBubbleContainer.ToLocal(item.Place.Middle).X + _rewardBubbleContainer.Pivot.X * _rewardBubbleContainer.Width, 0);
        // Shown just now, so a reused bubble is not seen at its old place.
        panel.Active = true;
        UpdateLastReward(item, bubble);
    }

    static void UpdateLastReward(SevenDaysProgressItem item, SevenDayProgressRewardBubble bubble)
    {
        var panel = (UiObject)bubble.Object;
        var views = bubble.ResourceViews.UpdateInfo(RewardsOf(item.Data!), sort: true);
        foreach (var view in views)
        {
            view.SetStatus(item.IsClaimed() ? ResourcesState.Claimed : ResourcesState.None);
            // A ring is a ring; only what is counted shows a number.
            if (view.Data is EquipmentData) view.ValueText.Text = "";
        }
        // With a ContentScale of 1, one reward stands at full size and two or more at .7, to fit
        // above one milestone. Scale, hits and hop are set in both states, since the bubble may
        // have served another milestone before.
        panel.Scale = new(item.ContentScale * (views.Count > 1 ? TwoInOnePlace : 1));
        // The tap is the milestone's then.
        panel.BlocksHits = !item.IsClaimable();
        SevenDaysProgressItem.Hop(panel, item.IsClaimable());
    }
}
