/*
 * Turns the home's button into a sign of the season. Refresh chooses between two faces: a running
 * season shows its level in a ring, otherwise there is a lock and, if a later season is known, a
 * countdown. It runs once a second while the component is enabled, and at once when the event
 * entry reports a change to the pass. OnCreate hangs the parts on the button and wraps its click,
 * so a locked button shows a message instead of opening the page.
 */
namespace Game.BattlePass;

/// <summary>The season on the home's button: its level, what can be claimed, or how long until the next one.</summary>
public sealed class BattlePassHomeMenu : Component
{
    readonly UiObject lockObject = new Image("locked", 50) { Name = "Locked", Anchor = Anchor.TopRight, Pivot = new(.5f), Position = new(-6, -8) };
    readonly UiObject stageObject;
    readonly Label textStage = new("", Style.Number with { Size = 28, Color = Palette.GoldLight }) { Y = 1, Wraps = false };
    readonly Label textTimeRemain = new("", Style.Caption with { Size = Style.SmallestText }) { Anchor = Anchor.Bottom, Y = -48, Wraps = false };

    static BattlePassHomeMenu() => Engine.Changed += static () => Instance = null;

    /// <summary>
    /// How full the ring was when last drawn, from 0 to 1. DrawStage reads it, so it must be set
    /// before a redraw.
    /// </summary>
    float _filled;

    public BattlePassHomeMenu() => stageObject = new("Stage", DrawStage) { Anchor = Anchor.TopLeft, Pivot = new(.5f), Position = new(10, -8), Size = new(62), Children = [textStage] };

    /// <summary>That of the home, or null.</summary>
    public static BattlePassHomeMenu? Instance { get; private set; }

    public required UiObject notifyObject { get; init; }
    /// <summary>Where the season's banner flies to.</summary>
    public UiObject Icon => (UiObject)Object;

    public void Refresh()
    {
        // A season that has ended still has a payload, but counts as not running. When this is
        // true the payload isn't null, which the call of Show below depends on.
        var isRunning = BattlePassService.TryGetPayload(out var payload) && !payload.IsSessionEnded;
        (lockObject.Active, stageObject.Active, textTimeRemain.Active) = (!isRunning, isRunning, false);
        notifyObject.Active = isRunning && (BattlePassService.CanClaimAnyStage() || BattlePassService.CanClaimAnyQuest() || BattlePassService.CanClaimChest());
        if (isRunning) Show(BattlePassCurrencyView.Current(payload!));
        else ShowCountdown();
    }

    protected override void OnCreate()
    {
        Instance = this;
        var button = (Button)Object;
        foreach (var part in (UiObject[])[lockObject, stageObject, textTimeRemain]) button.Add(part);
        // The button's own action is kept and wrapped, so it must be set before this component is
        // created. The lock is read at each tap and not here, since a season can begin or end
        // while the button stands.
        var open = button.OnClick;
        button.OnClick = () => (lockObject.Active ? BattlePassLockMessage.Show : open!)();
        if (EventEntry.Instance is { } entry) entry.OnRefreshEvent += OnRefresh;
    }

    // Quests go on also where nobody tells of them.
    protected override void OnEnable() => RunWhileActive(async () =>
    {
        while (true)
        {
            Refresh();
            await Frame.RealSeconds(1);
        }
    });

    protected override void OnDestroy()
    {
        // A newer home button may have registered itself already and must keep its place.
        if (Instance == this) Instance = null;
        if (EventEntry.Instance is { } entry) entry.OnRefreshEvent -= OnRefresh;
    }

    void OnRefresh(string eventId)
    {
        if (eventId == EventIds.BattlePass) Refresh();
    }

    void Show(BattlePassCurrencyView.State state)
    {
        // A level of 0 or less stands for a finished track and reads as the maximum.
        textStage.Text = state.Level > 0 ? $"{state.Level}" : GlobalConfigs.MAX;
        // Refresh comes every second, so the ring is drawn again only if its fill has changed. The
        // text above is set regardless, as the level can change while the fill stays equal.
        if (_filled == state.Fill) return;
        _filled = state.Fill;
        stageObject.Redraw();
    }

    /// <summary>A ring that closes as the level is filled.</summary>
    void DrawStage(SKCanvas c, SKRect box)
    {
        using (var plum = Paints.Fill(Palette.Plum)) c.DrawCircle(box.MidX, box.MidY, box.Width / 2, plum);
        using (var rest = Paints.Stroke(SKColors.White.Fade(.2f), 6)) c.DrawCircle(box.MidX, box.MidY, box.Width / 2 - 7, rest);
        using var gold = Paints.Stroke(Palette.Gold, 6);
        // Shrinks the box to the radius of the pale ring, 62 / 2 - 7 = 24, so that gold lies
        // exactly over it.
        box.Inflate(-7, -7);
        // Starts at the top and runs clockwise: a fill of .25 gives 90 degrees and ends at the
        // right.
        c.DrawArc(box, -90, 360 * _filled, useCenter: false, gold);
    }

    void ShowCountdown()
    {
        var now = TimeUtils.ToUnix(EventService.Now());
        // The latest start in the table. An empty table gives 0, which counts as past, so no
        // countdown appears.
        var next = Database.AllBattlePassBundleData.Select(static season => season.Start_Time).DefaultIfEmpty().Max();
        // Refresh has switched the text off already, so leaving here keeps it hidden.
        if (next <= now) return;
        textTimeRemain.Active = true;
        textTimeRemain.Text = TimeUtils.FormatTimeSpan000000(next - now);
        if (next - now <= 1) EventEntry.Instance?.ForceRefreshEvent(EventIds.BattlePass);
    }
}
