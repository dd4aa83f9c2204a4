/*
 * Draws one day of a welcome as a tile with its rewards, countdown and claim button. The
 * constructor builds the fixed parts once; Initialize fills them for a state and can run again for
 * another offer, while ShowWait alone renews the countdown in between. _isReady, set first in
 * Initialize, decides the button, the place of the rewards and the colours in OnDraw.
 */
namespace Game.Offers;

/// <summary>What a welcome pays on one of its days.</summary>
public sealed class NewbieDailyItem : UiObject
{
    public const float TileWidth = 262, TileHeight = 330;
    const float Slot = 138;

    readonly Label _day, _wait = new("", Style.Quiet with { Size = 30 }) { Anchor = Anchor.StretchBottom, Y = 26, Wraps = false };
    readonly Row _rewards = new("Rewards", 8);
    readonly Button _take = new("MAIL/Take", Tone.Green) { Name = "Take", Anchor = Anchor.StretchBottom, Margin = new(24, 0, 24, 0), Y = 12, Height = 76, Radius = 28 };
    bool _isReady;

    public NewbieDailyItem(int day) : base($"Day{day}")
    {
        Size = new(TileWidth, TileHeight);
        _day = new(Texts.Get("WEEK/Day", day), Style.Caption with { Size = 40 }) { Anchor = Anchor.StretchTop, Height = 72, Wraps = false };
        foreach (var part in (UiObject[])[_day, _rewards, _wait, _take]) Add(part);
    }

    /// <param name="wait">Seconds until it can be claimed; shown where that is only a matter of time.</param>
    public void Initialize(IReadOnlyList<ResourceRewardData> rewards, ResourcesState state, long wait, Action onClaimReward)
    {
        _isReady = state == ResourcesState.Claimable;
        // Walks a copy, so that destroying a child can't disturb the loop.
        foreach (var old in _rewards.Children.ToArray()) old.Destroy();
        foreach (var reward in rewards)
        {
            // A single reward gets the full 138. Several shrink to 103.5 each, so two take 207 of
            // the tile's 262.
            var slot = ResourceView.Build(rewards.Count > 1 ? Slot * .75f : Slot);
            var view = slot.Require<ResourceView>();
            view.lockObject!.Look = ResourceView.LockAtCorner;
            view.SetStatus(state);
            view.UpdateInfo(reward.Id, reward.Value);
            _rewards.Add(slot);
        }
        (_take.Active, _take.OnClick) = (_isReady, () =>
        {
            // Cleared before the callback: onClaimReward may run Initialize again, and clearing
            // afterwards would wipe the handler it has just set.
            _take.OnClick = null;
            onClaimReward();
        }
        );
        ShowWait(wait);
        Redraw();
    }

    public void ShowWait(long wait)
    {
        _wait.Active = wait > 0;
        _wait.Text = TimeUtils.FormatSmartTimeText(wait);
        // In the middle when nothing stands below.
        _rewards.Rect = new(0, _isReady || wait > 0 ? 90 : 130, TileWidth, Slot);
    }

    protected override void OnDraw(SKCanvas canvas)
    {
        var box = SKRect.Create(Size.X, Size.Y);
        if (_isReady) canvas.Halo(box, Palette.GoldLight, 30, 20);
        canvas.Block(box, Tone.Cream, 30, 10);
        var tone = _isReady ? Tone.Coral : Tone.Sky;
        canvas.Save();
        // The strip is drawn with square corners; this clip gives it the round ones of the tile.
        canvas.ClipRound(new(box.Left, box.Top, box.Right, box.Bottom - 10), 30);
        using (var strip = Paints.Vertical(0, 72, tone.Body.Mix(tone.Light, .35f), tone.Body)) canvas.DrawRect(0, 0, box.Width, 72, strip);
        using (var edge = Paints.Fill(tone.Deep)) canvas.DrawRect(0, 72, box.Width, 6, edge);
        canvas.Restore();
    }
}
