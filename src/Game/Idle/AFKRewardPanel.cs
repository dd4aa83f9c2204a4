/*
 * Shows the running patrol: time away, gold per hour, the finds and the button that takes them.
 * Build puts the component and its controls into one panel, and the component then writes to those
 * controls. UpdateUI repaints the finds when AFKRewardManager reports new ones, while UpdateTimer
 * runs once a second for the clock, the bar and the button. UpdateClaimable keeps the last answer
 * in _isClaimable, which a press on the button reads.
 */
namespace Game.AFKRewardSystem;

/// <summary>What the patrol has found while the player was away.</summary>
public sealed class AFKRewardPanel : Component
{
    /// <summary>
    /// QuickAFKRewardPanel takes the same width, so that both sheets line up in the page's column.
    /// </summary>
    public const float Width = 980, Height = 1060;
    const float WindowHeight = 460;

    readonly Label _totalTimeText = new("", Style.Number with { Size = 46, Align = SKTextAlign.Left }) { Rect = new(98, 8, 250, 56), Wraps = false };
    readonly Label _descriptionText = new("", Style.Number with { Size = 32, Color = Palette.Lilac, Align = SKTextAlign.Right }) { Rect = new(356, 12, 260, 54), Wraps = false };
    readonly ProgressBar _totalTimeBar = new(Tone.Gold) { Rect = new(96, 68, 524, 20) };
    readonly Label _goldPerTickView = new("", Style.Quiet with { Size = 38 });
    readonly Label _nonclaimableSprite = new("PATROL/Nothing", Style.Quiet with { Size = 38 }) { Anchor = Anchor.StretchMiddle, Margin = new(40, 0, 40, 0), Height = 110 };
    readonly Row _finds = new("Finds", spacing: 20) { Anchor = Anchor.Stretch };
    readonly Button _claimButton = new("", Tone.Green) { Name = "Take", Rect = new(230, 866, 520, 158), Radius = 46 };
    readonly SoundButton _claimSound = new();
    readonly Label _claimableText = new("PATROL/Take", Style.Button with { Size = 72 }) { Y = 6 }, _timeToClaimText = new("", Style.Button with { Size = 44 }) { Y = -32 };
    readonly Badge _afkClaimNotification = new() { Active = false };
    /// <summary>
    /// Holds the one view that Build lays into the row; UpdateInfo is handed this list together
    /// with the finds.
    /// </summary>
    readonly List<ResourceView> _rewardViews = [];
    /// <summary>
    /// As of the last UpdateTimer, so up to a second old when the button is pressed.
    /// </summary>
    bool _isClaimable;

    static AFKRewardManager Patrol => AFKRewardManager.Instance;

    public static UiObject Build(Action close)
    {
        var panel = new AFKRewardPanel();
        var first = ResourceView.Build(160);
        panel._finds.Add(first);
        panel._rewardViews.Add(first.Require<ResourceView>());
        foreach (var part in (UiObject[])[panel._claimableText, panel._timeToClaimText, panel._afkClaimNotification]) panel._claimButton.Add(part);
        panel._claimButton.Add(panel._claimSound);
        panel._claimButton.OnClick = panel.ClaimReward;
        return new Panel("Idle", Style.Sheet)
        {
            Size = new(Width, Height), Components = [panel],
            Children =
            [
                Walk(),
                new Ribbon("HOME/Patrol") { Rect = new(190, -66, 600, 116) },
                new CloseButton(close) { Anchor = Anchor.TopRight, Pivot = Anchor.Center, Position = new(-16, 32) },
                new UiObject("Away", Style.Pill)
                {
                    Rect = new(172, WindowHeight - 36, Width - 316, 104),
                    Children = [new Image("stopwatch", 112) { Anchor = Anchor.Left, Pivot = new(.5f), X = 20 }, panel._totalTimeText, panel._descriptionText, panel._totalTimeBar],
                },
                new Row("Pay", spacing: 12) { Rect = new(40, 552, Width - 80, 60), Children = [new Image("coin", 54), panel._goldPerTickView] },
                new UiObject("Well", Style.Well) { Rect = new(40, 624, Width - 80, 212), Children = [panel._finds, panel._nonclaimableSprite] },
                panel._claimButton,
            ],
        };
    }

    /// <summary>
    /// Paints both halves at once, or the panel would stand blank until the first tick a second
    /// later.
    /// </summary>
    protected override void OnEnable()
    {
        UpdateUI();
        UpdateTimer();
    }

    protected override void OnStart()
    {
        UpdateMaxTime();
        // Both subscriptions end with DestroyToken; otherwise they would go on writing to a panel
        // that is gone.
        Observable.Interval(TimeSpan.FromSeconds(1), Engine.Current.GameTime).Subscribe(_ => UpdateTimer()).RegisterTo(DestroyToken);
        Patrol.OnRewardChanged.Subscribe(_ => UpdateUI()).RegisterTo(DestroyToken);
    }

    public void UpdateUI()
    {
        // Without a patrol there is no rate to show, so the page closes itself instead of standing
        // there with a rate of zero.
        if (Patrol.CurrentPatrolData is null)
        {
            Log.Error("AFKRewardPanel: No Patrol Data");
            UINagivator.Instance?.PopPage();
            return;
        }
        // With a find every 5 minutes there are 12 an hour, so 10 gold per find reads as 120. The
        // cast drops any fraction.
        _goldPerTickView.Text = Texts.Get("PATROL/PerHour", (int)Patrol.GetGoldPerHour());
        var finds = Globals.PlayerInfo.GetAFKRewards();
        _rewardViews.UpdateInfo(finds);
        // Only the visibility is decided here; UpdateTimer chooses which text the empty well
        // shows.
        _nonclaimableSprite.Active = finds.Count == 0;
    }

    public void UpdateTimer()
    {
        // The time away stops growing at the longest duration, while the wait shrinks to zero and
        // never goes below it.
        var (away, most, wait) = (Patrol.GetAFKTime(), Patrol.GetMaxAfkDuration(), Patrol.GetTimeToClaimReward());
        _totalTimeText.Text = Helper.FormatTime(away);
        // The longest duration is zero when the player lacks the stat, and dividing by it would
        // give no usable value. Otherwise 2 of 8 hours fill the bar to 0.25.
        _totalTimeBar.Value = most > TimeSpan.Zero ? (float)(away / most) : 0;
        // The shortest wait must be over and the network time known; AFKRewardManager.ClaimReward
        // does nothing without the latter.
        UpdateClaimable(wait <= TimeSpan.Zero && AFKRewardManager.IsTimeKnown, wait);
        _nonclaimableSprite.Text = AFKRewardManager.IsTimeKnown ? "PATROL/Nothing" : "PATROL/Offline";
        UpdateMaxTime();
    }

    /// <summary>
    /// Shows at most one decimal: 8 hours read as 8, and 8.5 as 8.5.
    /// </summary>
    public void UpdateMaxTime() => _descriptionText.Text = Texts.Get("PATROL/OfHours", Patrol.GetMaxAfkDuration().TotalHours.ToString("0.#", Globals.Numbers));

    public void UpdateClaimable(bool state, TimeSpan timeToClaim)
    {
        _isClaimable = state;
        _claimButton.Tone = state ? Tone.Green : Tone.Slate;
        _claimSound.Negative = !state;
        // The countdown shows only for a wait. A button that is grey for want of the true time has
        // none.
        _timeToClaimText.Active = timeToClaim > TimeSpan.Zero;
        // Waiting, it says what for.
        (_claimableText.Y, _claimableText.Scale) = _timeToClaimText.Active ? (28, new(.8f)) : (6, Vector2.One);
        // The format has no hours, so the wait must stay below one. The default is 20 minutes, and
        // 19 minutes 5 seconds read as 19:05.
        _timeToClaimText.Text = timeToClaim.ToString(@"mm\:ss", CultureInfo.InvariantCulture);
        // Stricter than the button: finds that can be taken get the badge only when the time is
        // full, or when they hold equipment or at least 1000 gold.
        _afkClaimNotification.Active = Patrol.ShouldClaimAFK();
    }

    public void ClaimReward()
    {
        if (!_isClaimable)
        {
            // With no countdown, the time must be unknown. An empty well says so already, so the
            // toast is needed only when finds cover that text.
            if (!_timeToClaimText.Active && !_nonclaimableSprite.Active) ToastNotification.Show(GameMessageType.Toast, "PATROL/Offline", 2);
            return;
        }
        // This counts outstanding finds, pays out and restarts the patrol. Both updates must
        // follow it, to empty the well and start the new countdown.
        Patrol.ClaimReward();
        UpdateUI();
        UpdateTimer();
    }

    static UiObject Walk()
    {
        // Progress counts from 1 and may pass the last chapter: with 10 chapters, progress 1 gives
        // index 0, and progress 11 is capped to give index 9. It must be at least 1 here.
        var chapter = Database.AllCampaigns[Math.Min(Globals.PlayerInfo.GetMainCampaignProgress(), Database.AllCampaigns.Count) - 1];
        var window = new Group("Walk") { Clips = true, ClipRadius = 32 };
        Landscape.LayBehind(window, $"strip-{chapter.BackgroundPath}", 250);
        var hero = HeroModel.Build(3, walks: true);
        hero.Position = new(-1.2f, .64f);
        var stage = new Stage("Hero") { Anchor = Anchor.Stretch, Pivot = Anchor.Bottom, Children = [hero] };
        // The chapter's first keeper joins the hero; a chapter without keepers shows the hero
        // alone.
        if (chapter.GetKeepers().FirstOrDefault() is { } keeper) stage.Add(Actor.Build(keeper.ModelPath, 150, 300, 150));
        window.Add(stage);
        return new("Frame", static (c, box) =>
        {
            using var ink = Paints.Fill(Palette.Plum);
            // The border reaches 3 beyond the window, so its radius is the window's 32 plus 3,
            // which keeps the corners parallel.
            c.DrawRoundRect(box.Grow(3), 35, 35, ink);
        })
        { Rect = new(16, 16, Width - 32, WindowHeight), Children = [window] };
    }
}
