/*
 * Draws one gift of the line and passes taps on to its owner. Build makes the row and its
 * component together, and UpdateInfo stores the gift's state and has Refresh rebuild the row's
 * content from it. The buttons go through TryInteract and then raise an event with this item;
 * claiming and adverts are left to whoever listens. After a counted advert the owner calls
 * InvokeWatchedAdsSuccess.
 */
namespace Game.DailyGift;

/// <summary>A gift in the line. The open one is large; those before it are done, those behind it wait.</summary>
public sealed class DailyGiftUIItem : Component
{
    /// <summary>
    /// Row heights when closed and open, and the knot's X from the row's left edge. The panel
    /// computes its progress bar from the same three, so bar and knots stay aligned.
    /// </summary>
    public const float Low = 156, High = 250, Line = -56;
    const double Pause = .2;

    static readonly Look Lit = static (c, box) =>
    {
        c.Halo(box, Palette.GoldLight, 40, 22);
        c.Block(box, new(SKColors.White, Palette.Hex("FFE9A8"), Palette.Gold), 40, 12);
    };

    readonly UiObject _row;
    readonly int _number;
    /// <summary>
    /// Unscaled time from which taps count again. It belongs to the component and not to a button,
    /// so it outlives the rebuilding in Refresh.
    /// </summary>
    double _interactableTime;

    DailyGiftUIItem(UiObject row, int number) => (_row, _number) = (row, number);

    public event Action<DailyGiftUIItem>? OnWatchAdsEvent, OnFreeClaimedEvent;
    public event Action? OnUseTicketEvent, OnWatchAdsSuccessfulEvent;

    public DailyGiftDisplayData? DisplayData { get; private set; }

    public static DailyGiftUIItem Build(float width, int number)
    {
        var row = new UiObject("Gift") { Size = new(width, Low) };
        var item = new DailyGiftUIItem(row, number);
        row.Add(item);
        return item;
    }

    public void UpdateInfo(DailyGiftDisplayData data)
    {
        DisplayData = data;
        Refresh();
    }

    public void Refresh()
    {
        // Nothing is drawn before the first UpdateInfo.
        if (DisplayData is not { } shown) return;
        var (gift, state, width) = (shown.Data, shown.CurrentState, _row.Width);
        var isClaimed = state == DailyGiftDisplayData.State.Claimed;
        // Claimed and locked rows are both low; they differ in the faded rewards, the action and
        // the knot.
        var isOpen = state is DailyGiftDisplayData.State.Claimable or DailyGiftDisplayData.State.AdsRequire;
        var (height, slot) = isOpen ? (High, 180f) : (Low, 116f);
        // Loops over a copy, so that destroying the children can't disturb the loop. The whole
        // content is made anew because size, look and buttons all depend on the state.
        foreach (var old in _row.Children.ToArray()) old.Destroy();
        (_row.Height, _row.Look) = (height, isOpen ? Lit : Style.Well);

        var rewards = new Row("Rewards", 16) { Anchor = Anchor.Left, X = isOpen ? 28 : 60, Y = isOpen ? 5 : 0, Height = slot, Align = Anchor.Left };
        foreach (var reward in gift.Rewards.Rewards)
        {
            var view = ResourceView.Build(slot);
            rewards.Add(view);
            view.Require<ResourceView>().UpdateInfo(reward.Id, reward.Value);
            view.Alpha = isClaimed ? .45f : 1;
        }
        _row.Add(rewards);
        var text = gift.IsFree() ? Texts.Get("DAILYADS/Free") : Texts.Get(gift.AdsRequire > 1 ? "DAILYADS/Quest_AdsPlural" : "DAILYADS/Quest_AdsSingular", gift.AdsRequire);
        var textStyle = isOpen ? Style.Heading with { Size = 50 } : Style.Quiet with { Size = 38 };
        _row.Add(new Label(text, textStyle with { Align = SKTextAlign.Left }) { Anchor = Anchor.Left, X = isOpen ? 240 : 216, Size = new(260, 76), Wraps = false });
        _row.Add(Action(shown, width));
        _row.Add(Knot(state));
    }

    /// <summary>Two taps in a moment are one.</summary>
    public bool TryInteract()
    {
        // A tap at 10.0 blocks others until 10.2. Both buttons share this limit, and a refused tap
        // doesn't prolong it.
        if (Time.UnscaledNow < _interactableTime) return false;
        _interactableTime = Time.UnscaledNow + Pause;
        return true;
    }

    public void OnFreeClicked()
    {
        if (TryInteract()) OnFreeClaimedEvent?.Invoke(this);
    }

    public void OnAdsClicked()
    {
        if (TryInteract()) OnWatchAdsEvent?.Invoke(this);
    }

    public void InvokeWatchedAdsSuccess(bool ticket)
    {
        // A ticket raises its own event first, then the common one, which is raised for adverts
        // and tickets alike.
        if (ticket) OnUseTicketEvent?.Invoke();
        OnWatchAdsSuccessfulEvent?.Invoke();
    }

    /// <summary>
    /// The first three arms take the claimed and open states, so the last two are reached by locked
    /// gifts only: a free one shows a grey Open, another its advert count. Neither can be pressed.
    /// </summary>
    UiObject Action(DailyGiftDisplayData shown, float width) => shown.CurrentState switch
    {
        DailyGiftDisplayData.State.Claimed => new UiObject("Done", Style.Done) { Anchor = Anchor.Right, X = -90, Size = new(76) },
        DailyGiftDisplayData.State.Claimable => new Button("DAILYADS/Open", Tone.Green) { Name = "Open", Anchor = Anchor.Right, Position = new(-30, 5), Size = new(296, 144), Radius = 46, OnClick = OnFreeClicked },
        DailyGiftDisplayData.State.AdsRequire => new Button(Tone.Gold)
        {
            Name = "Watch", Anchor = Anchor.Right, Position = new(-30, 5), Size = new(264, 136), Radius = 46, OnClick = OnAdsClicked,
            Children = [new Row(spacing: 16) { Y = 5, Children = [new Image("clapper-board", 84), new Label($"{shown.Progress}/{shown.Data.AdsRequire}", Style.Button with { Size = 56 })] }],
        },
        _ when shown.Data.IsFree() => new Button("DAILYADS/Open", Tone.Slate, Style.Caption with { Size = 40 }) { Anchor = Anchor.Right, X = -28, Size = new(200, 92), Radius = 34, Interactable = false },
        _ => new Button(Tone.Slate)
        {
            Name = "Later", Anchor = Anchor.Right, X = -28, Size = new(200, 92), Radius = 34, Interactable = false,
            Children = [new Row(spacing: 12) { Y = 5, Children = [new Image("clapper-board", 58), new Label($"{shown.Progress}/{shown.Data.AdsRequire}", Style.Caption with { Size = 40 })] }],
        },
    };

    /// <summary>The gift's place in the line.</summary>
    UiObject Knot(DailyGiftDisplayData.State state)
    {
        var (isClaimed, isLocked) = (state == DailyGiftDisplayData.State.Claimed, state == DailyGiftDisplayData.State.Locked);
        var tone = isClaimed ? Tone.Green : isLocked ? Tone.Slate : Tone.Gold;
        // The number is seen only on the open gift; a tick or a lock takes its place otherwise.
        UiObject sign = isClaimed ? new UiObject("Tick", static (c, box) => c.TickMark(box.MidX, box.MidY, SKColors.White, 1.4f)) { Size = new(40), Y = 3 }
            : isLocked ? new Image("locked", 40) { Y = 4 }
            : new Label($"{_number}", Style.Button with { Size = 46 }) { Y = 5 };
        // The pivot is the centre and the radius half the height, which gives a circle centred 56
        // left of the row, in the space that the panel's left padding of 128 leaves free.
        return new("Knot", (c, box) => c.Block(box, tone, box.Height / 2, 6, 4, shadow: false)) { Anchor = Anchor.Left, Pivot = new(.5f), X = Line, Size = new(isClaimed || isLocked ? 64 : 84), Children = [sign] };
    }
}
