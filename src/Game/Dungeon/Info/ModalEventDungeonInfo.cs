/*
 * Hosts the layout of one dungeon in a popup. Show leaves the dungeon in static fields and pushes
 * the screen by its name; OnStart picks it up there, so the fields must be set before the push.
 * ShowLayout then loads the dungeon's own layout or builds the standard one, and gives it the
 * data. TriggerRefresh reaches an open popup through a static event, and IsDelayBeginGame blocks
 * taps in the layout as well as closing.
 */
namespace Game.EventDungeon;

/// <summary>Opens one dungeon, to choose a level and to fight it. What it shows belongs to the dungeon's layout.</summary>
public sealed class ModalEventDungeonInfo : Component
{
    const float PauseAfterBuy = .5f;

    readonly UiObject layoutPlaceHolder = new("Layout") { Size = new(Screen.Width, EventDungeonInfoLayout.Height) };
    EventDungeonInfoLayout? currentLayout;

    /// <summary>
    /// Statics outlive the engine they were set under, so they are emptied when it changes.
    /// </summary>
    static ModalEventDungeonInfo() => Engine.Changed += static () => (EventDungeon, allowedChangeDifficult, IsDelayBeginGame, onTriggerRefresh) = (null, false, false, null);

    static event Action? onTriggerRefresh;

    /// <summary>What opens next.</summary>
    public static EventDungeonUnlockViewState? EventDungeon { get; private set; }
    static bool allowedChangeDifficult;

    /// <summary>A ticket was just bought: a second tap isn't meant for what has taken the button's place.</summary>
    public static bool IsDelayBeginGame { get; private set; }

    public static GameScreen Build()
    {
        var modal = new ModalEventDungeonInfo();
        var close = new CloseButton(modal.Close) { Anchor = Anchor.TopRight, Pivot = Anchor.Center, Position = new(-78, -60) };
        // Above whatever the layout brings.
        modal.layoutPlaceHolder.Add(new Group("Content"));
        // Has to come second: ShowLayout takes Children[0] as the place for the content.
        modal.layoutPlaceHolder.Add(close);
        return new Popup(nameof(UINameType.Modal_EventDungeonInfo), modal.layoutPlaceHolder) { CloseButton = close, ClosesOutside = true, Components = [modal] };
    }

    public static void AssignViewState(EventDungeonUnlockViewState dungeon, bool canChangeDifficult) => (EventDungeon, allowedChangeDifficult) = (dungeon, canChangeDifficult);

    public static void Show(EventDungeonUnlockViewState dungeon, bool canChangeDifficult)
    {
        AssignViewState(dungeon, canChangeDifficult);
        UINagivator.Instance?.Push(UINameType.Modal_EventDungeonInfo);
    }

    public static void TriggerRefresh() => onTriggerRefresh?.Invoke();

    /// <summary>
    /// Static and bound to no popup, so it doesn't need the one that started it to stay open.
    /// </summary>
    public static void TriggerDelayBeginGame() => Frame.Run(static async () =>
    {
        IsDelayBeginGame = true;
        await Frame.Seconds(PauseAfterBuy);
        IsDelayBeginGame = false;
    });

    protected override void OnCreate() => onTriggerRefresh += UpdateData;

    protected override void OnStart()
    {
        if (EventDungeon is { } dungeon) Run(() => ShowLayout(dungeon, allowedChangeDifficult));
        else Log.Warning("view state is null");
    }

    protected override void OnDestroy() => onTriggerRefresh -= UpdateData;

    async Task ShowLayout(EventDungeonUnlockViewState dungeon, bool canChangeDifficult)
    {
        dungeon.Open();
        var progress = Globals.PlayerInfo.CreateNewEventDungeonProgressData(dungeon);
        EventDungeonInfoLayout? template = null;
        // Unreadable layout data is logged and leaves template null, which leads to the standard
        // layout below. Other exceptions, cancellation among them, end the method.
        try { template = await dungeon.GetDungeonInfoLayout(DestroyToken); }
        catch (InvalidDataException error) { Log.Error(error, $"The layout of dungeon {dungeon.item.Dungeon_ID}"); }
        var layout = template?.Object.Copy(layoutPlaceHolder.Children[0]) ?? EventDungeonInfoLayout.Build();
        // A fresh Build has no parent yet, while a copy may already have been placed by Copy.
        if (layout.Parent is null) layoutPlaceHolder.Children[0].Add(layout);
        currentLayout = layout.Require<EventDungeonInfoLayout>();
        currentLayout.SetData(dungeon, progress, canChangeDifficult);
    }

    /// <summary>
    /// Does nothing while the layout is still loading; SetData refreshes it anyway.
    /// </summary>
    void UpdateData() => currentLayout?.Refresh();

    void Close()
    {
        // A tap meant for the buy button shouldn't close the popup either.
        if (!IsDelayBeginGame) UINagivator.Instance?.Close(this);
    }
}
