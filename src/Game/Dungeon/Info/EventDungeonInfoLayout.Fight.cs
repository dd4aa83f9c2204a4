/*
 * Offers a sweep and a fight for the selected level. BuildFight wires the buttons once, before
 * there is data; UpdateButtonStates then sets their look, width and visibility whenever the level
 * or the ticket count changes. The click handlers check the conditions again and tell the player
 * what is lacking. A sweep takes its ticket and grants the rewards here, while a fight is handed
 * to EventDungeonStart and takes no ticket here.
 */
namespace Game.EventDungeon;

// The ways into a level, and past it.
public sealed partial class EventDungeonInfoLayout
{
    readonly Button buttonSweep = new(Tone.Gold) { Name = "Sweep", Radius = 46, Cooldown = .3f };
    readonly Button buttonChallenge = new(Tone.Green) { Name = "Challenge", Radius = 46, Cooldown = .3f };
    readonly Label textSweepLevel = new("", Style.Caption with { Size = 34 }) { Wraps = false };
    readonly Label textChallengeBlocker = new("", Style.Caption with { Size = 32 }) { Anchor = Anchor.StretchBottom, Margin = new(24, 0), Height = 50, Y = 34 };
    readonly Image ticketOfSweep = new(null, 62), ticketOfChallenge = new(null, 62);
    readonly Row challengePrice;
    /// <summary>
    /// Set while a start is awaited, so that a second tap doesn't begin another one.
    /// </summary>
    bool _isStarting;

    /// <summary>
    /// A field initializer can't refer to another instance field, so the row that holds
    /// ticketOfChallenge is made here.
    /// </summary>
    EventDungeonInfoLayout() => challengePrice = Line(-40, ticketOfChallenge, new Label("1", Style.Cost));

    /// <summary>A tutorial points at it.</summary>
    public Button ButtonChallenge => buttonChallenge;

    /// <summary>
    /// With nextLevel 3, levels 1 to 3 may be played.
    /// </summary>
    public bool CanPlayThisLevel(EventDungeonViewState? level) => level is not null && currentProgress.nextLevel >= level.item.Dungeon_Level;

    public bool GetSweepCondition(EventDungeonViewState? level) =>
        level is not null && ViewState.item.Can_Sweep && (currentProgress.unlockedLevel >= level.item.Dungeon_Level || currentProgress.isCompleted);

    /// <summary>The selected level if it is won; at the newest one, the last that was.</summary>
    public EventDungeonViewState? GetLevelToSweep()
    {
        // With unlockedLevel 2 and nextLevel 3, selecting 2 gives 2, and selecting 3 falls back to
        // 2. At level 1 of a new dungeon neither qualifies, and the result is null.
        var selected = GetSelectingLevel();
        if (GetSweepCondition(selected)) return selected;
        var previous = GetPreviousLevel();
        return currentProgress.nextLevel == selectingLevel && GetSweepCondition(previous) ? previous : null;
    }

    /// <summary>Its rewards at once, for a ticket.</summary>
    public void SweepLevel(EventDungeonViewState? level)
    {
        if (ModalEventDungeonInfo.IsDelayBeginGame || level is null || !GetSweepCondition(level)) return;
        if (ViewState.GetRemainTickets() <= 0)
        {
            Tell("ED/NoTicket");
            return;
        }
        // In one frame, so that price and gain are saved together.
        ViewState.ReduceTicket();
        // What the player has paid for comes also when this closes.
        Frame.Run(() => level.ClaimRewards(CancellationToken.None));
        Globals.PlayerInfo.ReportDungeonResult(level.item.Dungeon_ID, level.item.Dungeon_Level, isWon: true);
    }

    Row BuildFight()
    {
        buttonSweep.Add(Word("ED/Sweep", 62, 36, isLoud: false));
        buttonSweep.Add(Line(-40, textSweepLevel, ticketOfSweep, new Label("1", Style.Cost)));
        buttonChallenge.Add(Word("ED/Challenge", 78, 32));
        buttonChallenge.Add(challengePrice);
        buttonChallenge.Add(textChallengeBlocker);
        buttonSweep.OnClick = () => SweepLevel(GetLevelToSweep());
        buttonChallenge.OnClick = Challenge;
        return new("Fight", spacing: Gap) { Rect = new(Left, Foot, Width, ButtonHeight), Children = [buttonSweep, buttonChallenge] };
    }

    void UpdateButtonStates()
    {
        // Without a matching level the buttons keep their last state.
        if (GetSelectingLevel() is not { } level) return;
        var (hasTicket, isOpen) = (ViewState.GetRemainTickets() > 0, level.IsChapterUnlocked());
        // Null without a ticket too, which hides the sweep and leaves the full width to the
        // challenge.
        var toSweep = hasTicket ? GetLevelToSweep() : null;
        buttonSweep.Active = toSweep is not null;
        textSweepLevel.Text = toSweep?.LevelName ?? "";
        // Without a ticket on an open chapter this hides, and the shop takes its place. On a
        // closed chapter it stays, in slate, to show the unlock condition.
        buttonChallenge.Active = hasTicket || !isOpen;
        buttonChallenge.Tone = hasTicket && isOpen ? Tone.Green : Tone.Slate;
        (challengePrice.Active, textChallengeBlocker.Active) = (isOpen, !isOpen);
        if (!isOpen) textChallengeBlocker.Text = level.GetChapterUnlockContent();
        buttonSweep.Size = new(392, ButtonHeight);
        // Beside the sweep 944 - 392 - 30 = 522 remain.
        buttonChallenge.Size = new(toSweep is null ? Width : Width - 392 - Gap, ButtonHeight);
        UpdateShop(isOffered: !hasTicket && isOpen);
    }

    void Challenge()
    {
        if (ModalEventDungeonInfo.IsDelayBeginGame || _isStarting || GetSelectingLevel() is not { } level) return;
        // The first obstacle is the one told: level, then chapter, then ticket.
        if (!CanPlayThisLevel(level)) Tell("ED/LevelLocked");
        else if (!level.IsChapterUnlocked()) Tell(level.GetChapterUnlockContent());
        else if (ViewState.GetRemainTickets() <= 0) Tell("ED/NoTicket");
        else Run(() => StartRun(level));
    }

    async Task StartRun(EventDungeonViewState level)
    {
        _isStarting = true;
        // The flag falls also when the start throws or is cancelled; otherwise the button would
        // stay dead.
        try
        {
            if (!await EventDungeonStart.Start(level, DestroyToken)) Tell("ED/NotNow");
        }
        finally { _isStarting = false; }
    }

    static void Tell(string text) => ToastNotification.Show(GameMessageType.Toast, text, 2);

    static Label Word(string text, float size, float y, bool isLoud = true) => new(text, Style.Button with { Size = size, Lower = isLoud ? Palette.TitleOnGreen : null }) { Y = y, Wraps = false };
    static Row Line(float y, params UiObject[] parts) => new("Line", 12) { Y = y, Children = parts };
}
