/*
 * Shows one dungeon as a tappable banner with its name, level, tickets, rewards and boss. SetData
 * binds the dungeon and leaves the banner at scale zero, and PlayActiveFeedback must follow to
 * make it visible. After that RenderView redraws the whole banner whenever tickets change or
 * TriggerRefreshAllItems is called. A tap opens the info dialog, or tells why the dungeon is
 * locked.
 */
namespace Game.EventDungeon;

/// <summary>The banner of a dungeon in the list: where the player stands there, and what the next level pays.</summary>
public sealed class PageEventDungeonListItem : Component
{
    /// <summary>Caves of gold lie in another light.</summary>
    static readonly SKColor GoldShade = Palette.Hex("6B3A10");
    const float Width = 1004, Height = 336, FactHeight = 52, KeeperHeight = 300, Pop = .26f;

    readonly DungeonPicture imageBanner = new() { Rect = new(12, 12, Width - 24, Height - 36), HasText = true };
    readonly Label textName = new("", Style.Caption with { Size = 46, Align = SKTextAlign.Left }) { Rect = new(38, 26, 680, 64), Wraps = false };
    readonly Row facts = new("Facts", spacing: 44) { Align = Anchor.Left };
    readonly DungeonRewards contentReward = new(108) { Rect = new(38, 176, 600, 112), Align = Anchor.Left };
    readonly Stage keeper = new("Keeper") { Rect = new(640, 0, 340, Height - 44) };
    readonly Badge notification = new() { Active = false };

    /// <summary>
    /// The event is static and would otherwise carry handlers of old items over into the next
    /// engine.
    /// </summary>
    static PageEventDungeonListItem() => Engine.Changed += static () => onTriggerRefreshItem = null;

    /// <summary>A new day has brought tickets.</summary>
    static event Action? onTriggerRefreshItem;

    /// <summary>
    /// Null until SetData has run; the event and click handlers do nothing before that.
    /// </summary>
    public EventDungeonUnlockViewState? ViewState { get; private set; }

    public static UiObject Build()
    {
        var item = new PageEventDungeonListItem();
        return new Button
        {
            Name = "Dungeon", Size = new(Width, Height), Look = static (c, box) => c.Block(box, Tone.Cream, 44, 12), OnClick = item.OnItemClicked, Components = [item],
            Children = [item.imageBanner, item.keeper, item.textName, item.facts, item.contentReward, item.notification],
        };
    }

    public static void TriggerRefreshAllItems() => onTriggerRefreshItem?.Invoke();

    public void SetData(EventDungeonUnlockViewState data)
    {
        ViewState = data;
        Object.Name = $"Dungeon_{data.item.Dungeon_ID}";
        // Hidden until its turn comes in the list, when PlayActiveFeedback sets the scale.
        Object.Scale = Vector2.Zero;
        if (data.GetEventType() == EventDungeonType.Type_1) imageBanner.Shade = GoldShade;
        // Not awaited, so the texts and rewards are drawn without waiting for the picture.
        _ = imageBanner.Show(data.LoadBannerInfo());
        RenderView(data);
    }

    public void PlayActiveFeedback()
    {
        // Grows from 0.7 to full size in 0.26 seconds, overshooting a little on the way; unscaled
        // time keeps it running when the game's time is slowed or stopped.
        Object.Scale = new(.7f);
        Tween.Scale(Object, 1, Pop).Ease(Ease.OutBack).Unscaled();
    }

    protected override void OnCreate()
    {
        // Both events are static and hold on to the item, so OnDestroy has to take off the same
        // two handlers.
        EventDungeonUnlockViewState.onTicketsChanged += OnTicketChanged;
        onTriggerRefreshItem += OnTriggerRefresh;
    }

    protected override void OnDestroy()
    {
        EventDungeonUnlockViewState.onTicketsChanged -= OnTicketChanged;
        onTriggerRefreshItem -= OnTriggerRefresh;
    }

    void RenderView(EventDungeonUnlockViewState data)
    {
        var isUnlocked = data.IsUnlocked();
        textName.Text = data.item.Display_Name;
        imageBanner.IsLocked = !isUnlocked;
        contentReward.Alpha = isUnlocked ? 1 : .6f;
        // The level may be null. The rewards then stay as they were, the level's name is left out
        // and no boss is built.
        var level = data.GetLevel(data.GetCurrentLevel());
        if (level is not null) contentReward.Show(level);
        ShowFacts(data, level);
        ShowKeeper(DungeonPicture.KeepersOf(level)?.Boss, isHidden: !isUnlocked);
        DungeonCall.Show(notification, data);
    }

    void ShowFacts(EventDungeonUnlockViewState data, EventDungeonViewState? level)
    {
        // Rows are rebuilt on each redraw, so the old notes go first. The loop runs over a copy,
        // which destroying a child cannot disturb.
        foreach (var old in facts.Children.ToArray()) old.Destroy();
        var isUnlocked = data.IsUnlocked();
        facts.Rect = new(isUnlocked ? 38 : 58, 98, 660, 56);
        // A locked dungeon shows the reason alone, without level or tickets.
        if (!isUnlocked)
        {
            facts.Add(new Note(data.GetLockedContent(), FactHeight, "locked"));
            return;
        }
        if (level is not null) facts.Add(new Note(level.LevelName, FactHeight));
        // Without a progress record nothing has been spent yet, so the daily number stands in for
        // the remaining one.
        var tickets = data.Progress is null ? data.GetDailyTickets() : data.GetRemainTickets();
        facts.Add(new Note(tickets.ToString(CultureInfo.InvariantCulture), FactHeight, data.GetTicketCurrencyData()?.IconName ?? ""));
    }

    void ShowKeeper(MonsterData? monster, bool isHidden)
    {
        foreach (var old in keeper.Children.ToArray()) old.Destroy();
        if (monster is not null) keeper.Add(Actor.Build(monster.ModelPath, KeeperHeight, 0, isHidden: isHidden));
    }

    /// <summary>
    /// Redraws for the own dungeon and for any other with the same Ticket_ID: if two dungeons use
    /// ticket 7, spending one in the first updates the number on both banners.
    /// </summary>
    void OnTicketChanged(EventDungeonUnlockViewState changed)
    {
        // Some share their tickets.
        if (ViewState is { } own && (changed == own || changed.item.Ticket_ID == own.item.Ticket_ID)) RenderView(own);
    }

    void OnTriggerRefresh()
    {
        if (ViewState is { } own) RenderView(own);
    }

    void OnItemClicked()
    {
        if (ViewState is not { } dungeon) return;
        if (dungeon.IsUnlocked()) ModalEventDungeonInfo.Show(dungeon, canChangeDifficult: true);
        else ToastNotification.Show(GameMessageType.Toast, dungeon.GetLockedContent(), 2);
    }
}
