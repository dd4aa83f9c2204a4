/*
 * Shows one dungeon as a card with picture, level, buff and rewards, above a row of buttons. Build
 * makes the objects without data, and SetData must follow before Refresh or a tap, since ViewState
 * is null until then. From there selectingLevel drives the view: the arrows change it through
 * Select, and UpdateLevelSelectionView redraws the card from it. Ticket changes arrive through a
 * static event at UpdateTicketCount. Both paths end in UpdateButtonStates, which decides between
 * fight, sweep and shop.
 */
namespace Game.EventDungeon;

/// <summary>One dungeon: choose a level, fight it, or sweep one that is won. Without tickets, two ways to get one.</summary>
public sealed partial class EventDungeonInfoLayout : Component
{
    public const float Height = 1390;

    const float Width = 944, Left = (Screen.Width - Width) / 2, Top = 72, CardHeight = 1040, PictureHeight = 560, ArrowTop = 270;
    /// <summary>
    /// Foot is 72 + 1040 + 84 = 1196, so the buttons end at 1376, just within Height. Whoever
    /// changes one of these has to check the sum.
    /// </summary>
    const float Foot = Top + CardHeight + 84, ButtonHeight = 180, Gap = 30;

    readonly Ribbon textTitle = new("") { Rect = new(112, -66, 720, 120) };
    readonly DungeonPicture imageBanner = new() { Rect = new(16, 16, Width - 32, PictureHeight) };
    readonly Stage keepers = new("Keepers") { Anchor = Anchor.Stretch, Pivot = Anchor.Bottom };
    readonly Label textDifficult = new("", Style.Number with { Size = 46, Color = Palette.GoldLight }) { Y = 3, Wraps = false };
    readonly Label textBuffDescription = new("", Style.Body with { Size = 38 }) { Rect = new(50, 640, Width - 100, 96) };
    readonly DungeonRewards rewardLayout = new(148) { Anchor = Anchor.Stretch, Margin = new(12, 0) };
    readonly Button buttonPreviousDifficult = Arrow("Previous", -42, 180), buttonNextDifficult = Arrow("Next", Width - 42, 0);
    readonly UiObject tickets = new("Tickets") { Rect = new(0, CardHeight - 42, Width, 76) };

    /// <summary>
    /// Must be sorted by Dungeon_Level, lowest first: the first and the last entry serve as the
    /// limits for Select and the arrows.
    /// </summary>
    List<EventDungeonViewState> levels = [];
    EventDungeonProgressData currentProgress = new();
    /// <summary>
    /// A Dungeon_Level, not an index into levels.
    /// </summary>
    int selectingLevel;
    bool allowedChangeDifficult;

    public EventDungeonUnlockViewState ViewState { get; private set; } = null!;

    public static UiObject Build()
    {
        var layout = new EventDungeonInfoLayout();
        layout.imageBanner.Add(layout.keepers);
        // The handlers read selectingLevel at the tap, so they can be wired before there is data.
        layout.buttonPreviousDifficult.OnClick = () => layout.Select(layout.selectingLevel - 1);
        layout.buttonNextDifficult.OnClick = () => layout.Select(layout.selectingLevel + 1);
        return new Group("Dungeon")
        {
            Components = [layout],
            Children =
            [
                new Panel("Card", Style.Sheet)
                {
                    Rect = new(Left, Top, Width, CardHeight),
                    Children =
                    [
                        layout.imageBanner, layout.textTitle,
                        new UiObject("Level", Style.Pill) { Rect = new(Width / 2 - 150, PictureHeight - 22, 300, 76), Children = [layout.textDifficult] },
                        layout.textBuffDescription, new UiObject("Well", Style.Well) { Rect = new(40, 752, Width - 80, 216), Children = [layout.rewardLayout] },
                        layout.tickets, layout.buttonPreviousDifficult, layout.buttonNextDifficult,
                    ],
                },
                layout.BuildFight(), layout.BuildShop(),
            ],
        };
    }

    public void SetData(EventDungeonUnlockViewState viewState, EventDungeonProgressData progress, bool canChangeDifficult)
    {
        (ViewState, currentProgress, allowedChangeDifficult) = (viewState, progress, canChangeDifficult);
        // Levels and progress are taken over here; Refresh doesn't fetch them again, so new ones
        // need another SetData.
        levels = [.. viewState.GetLevels()];
        selectingLevel = viewState.GetCurrentLevel();
        foreach (var icon in (Image[])[ticketOfSweep, ticketOfChallenge, ticketForAdvert, ticketForGems]) icon.Key = viewState.GetTicketCurrencyData()?.IconName;
        // Not awaited: the rest of the card appears while the picture still loads.
        _ = imageBanner.Show(viewState.LoadInfoFrame());
        Refresh();
    }

    public void Refresh()
    {
        // Passes its own ViewState to get through the filter that sorts out other dungeons.
        UpdateTicketCount(ViewState);
        UpdateLevelSelectionView();
    }

    /// <summary>
    /// Null when no level has that number, as for the one before the lowest.
    /// </summary>
    public EventDungeonViewState? GetSelectingLevel() => levels.Find(level => level.item.Dungeon_Level == selectingLevel);
    public EventDungeonViewState? GetPreviousLevel() => levels.Find(level => level.item.Dungeon_Level == selectingLevel - 1);

    protected override void OnCreate() => EventDungeonUnlockViewState.onTicketsChanged += UpdateTicketCount;
    /// <summary>
    /// The event is static and would otherwise keep a destroyed layout alive and go on calling it.
    /// </summary>
    protected override void OnDestroy() => EventDungeonUnlockViewState.onTicketsChanged -= UpdateTicketCount;

    /// <summary>Every level up to the newest one.</summary>
    void Select(int level)
    {
        if (ModalEventDungeonInfo.IsDelayBeginGame || levels.Count == 0) return;
        // With levels 1 to 5, a 6 becomes 5. Progress isn't checked here; the Next arrow hides at
        // the newest level, and Challenge checks once more.
        selectingLevel = Math.Clamp(level, levels[0].item.Dungeon_Level, levels[^1].item.Dungeon_Level);
        UpdateLevelSelectionView();
    }

    void UpdateTicketCount(EventDungeonUnlockViewState changed)
    {
        // The event tells of other dungeons too. Before SetData ViewState is null, so a change
        // that comes early is dropped here as well.
        if (changed != ViewState) return;
        // Walks a copy, as destroying a child may change the list of children.
        foreach (var old in tickets.Children.ToArray()) old.Destroy();
        var count = ViewState.GetRemainTickets();
        tickets.Add(new Note(count.ToString(CultureInfo.InvariantCulture), 76, ViewState.GetTicketCurrencyData()?.IconName ?? "", count > 0 ? null : Palette.CoralLight));
        UpdateButtonStates();
    }

    void UpdateLevelSelectionView()
    {
        // The card keeps what it showed before, buttons included.
        if (GetSelectingLevel() is not { } level)
        {
            Log.Error("levels data is invalid");
            return;
        }
        textTitle.Text = ViewState.item.Display_Name;
        textBuffDescription.Text = level.item.Buff_Description;
        textDifficult.Text = level.LevelName.ToUpperInvariant();
        buttonPreviousDifficult.Active = allowedChangeDifficult && selectingLevel != levels[0].item.Dungeon_Level;
        // With nextLevel 3 the arrow shows at levels 1 and 2 and goes at 3, even if there are
        // more.
        buttonNextDifficult.Active = allowedChangeDifficult && selectingLevel != levels[^1].item.Dungeon_Level && selectingLevel < currentProgress.nextLevel;
        rewardLayout.Show(level);
        ShowKeepers(level);
        UpdateButtonStates();
    }

    /// <summary>The hero before those who wait there.</summary>
    void ShowKeepers(EventDungeonViewState level)
    {
        foreach (var old in keepers.Children.ToArray()) old.Destroy();
        // Without known keepers the hero stands alone.
        if (DungeonPicture.KeepersOf(level) is { } waiting)
        {
            keepers.Add(Actor.Build(waiting.Boss.ModelPath, 370, 150, 70));
            keepers.Add(Actor.Build(waiting.Other.ModelPath, 150, 366, 44));
        }
        keepers.Add(Actor.Build(Heroes.Picture("-armed"), 336, -240, 44));
    }

    /// <summary>
    /// One drawing serves both sides, turned by 180 degrees for Previous. At x -42 and 902, with a
    /// width of 84, the buttons are centred on the card's edges at 0 and 944.
    /// </summary>
    static Button Arrow(string name, float x, float turn) => new(Tone.Gold)
    {
        Name = name, Rect = new(x, ArrowTop, 84, 92), Radius = 30, Sound = "UI_Tab",
        Children = [new UiObject("Arrow", (c, box) => c.Arrow(box.MidX, box.MidY, turn)) { Size = new(60), Y = 5 }],
    };
}
