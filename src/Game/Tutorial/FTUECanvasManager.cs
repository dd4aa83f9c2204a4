using Game.Combat;
using Game.Talent;

namespace Game;

/// <summary>
/// Teaches new players: one in the home, one in the run. One lesson is given at a time. It ends by itself, by a tap on "Skip"
/// or when the player goes to battle, and then everything that it hid or locked comes back. That comes back, too, when the
/// player gets no further, or when the window loses the focus: nobody is ever stuck in a lesson.
/// </summary>
public sealed partial class FTUECanvasManager : Component
{
    /// <summary>Real seconds without progress.</summary>
    const float Patience = 20;
    /// <summary>Who taps so often beside what is shown, or insists on the battle so often, knows better.</summary>
    public const int Insists = 3;

    readonly Hint _textBox;
    readonly Panel _shield = new("Shield") { Anchor = Anchor.Stretch, Active = false };
    Work? _lesson;
    Withheld _withheld = new();
    double _progressTime;
    int _misses;
    bool _isSkipped, _goesToBattle;

    FTUECanvasManager()
    {
        _textBox = new(Skip);
        _shield.Look = (c, box) =>
        {
            if (_isDark) Style.Dim(c, box);
        };
        ObjHighlighter.Missed += () =>
        {
            if (WaitsForTap) return;
            if (++_misses >= Insists) Skip();
            else ObjHighlighter.CloseIn();
        };
    }

    static FTUECanvasManager() => Engine.Changed += static () => (Instance, IsSilent) = (null, false);

    /// <summary>That of the scene which is played, or null.</summary>
    public static FTUECanvasManager? Instance { get; private set; }
    /// <summary>For tests and tools that play without being taught.</summary>
    public static bool IsSilent { get; set; }

    /// <summary>The first run is guided.</summary>
    public bool IsTutorial { get; private set; }
    public bool IsTeaching => _lesson is not null;
    /// <summary>What the hand shows, for those who play by it.</summary>
    public GuideHand Hand { get; } = new();
    /// <summary>A line stands in the dark, and any tap goes on.</summary>
    public bool WaitsForTap { get; private set; }
    public UIObjectHighlighter ObjHighlighter { get; } = new();

    bool _checkGameTutorialOnStart { get; init; }

    /// <summary>For the run: over the bag and below all that opens.</summary>
    public static Canvas BuildForRun() => Build(new() { _checkGameTutorialOnStart = true }, order: 3);
    /// <summary>For the home: over all its screens.</summary>
    public static Canvas BuildForHome() => Build(new(), order: 2);

    static Canvas Build(FTUECanvasManager manager, int order) => new("Guide", order) { Components = [manager], Children = [manager._shield, manager.ObjHighlighter, manager._textBox, manager.Hand] };

    /// <summary>Begins when no other lesson is given, and ends with the lesson, whatever ended that.</summary>
    public async Task Teach(Func<Task> lesson)
    {
        while (IsTeaching) await Frame.Next();
        (_withheld, _misses, _isSkipped, _goesToBattle) = (new(), 0, false, false);
        NoteProgress();
        _lesson = Run(lesson);
        var running = _lesson;
        await Frame.Until(() => running.IsDone);
        EndLesson();
    }

    /// <summary>The player knows this.</summary>
    public void Skip()
    {
        _isSkipped = IsTeaching;
        _lesson?.Stop();
    }

    protected override void OnCreate()
    {
        Instance = this;
        TalentGlobal.onUpgradeTalent += OnTalentUpgraded;
        Ui.Back += OnBack;
        PlayerActionEvent.PlayerActionObserver.Subscribe(OnAction).RegisterTo(DestroyToken);
    }

    protected override void OnStart()
    {
        if (IsSilent) return;
        if (_checkGameTutorialOnStart) CheckGameTutorialOnStart();
        else
        {
            CheckHomeTutorial();
            FollowUnlocks();
        }
    }

    protected override void OnUpdate()
    {
        FadeTextBox();
        if (!IsTeaching) return;
        // The opening plays in front of the first lesson.
        if (LoadingScreen.Visible) NoteProgress();
        NudgeIdleShelf();
        if (ObjHighlighter.Active) FollowLight();
        if (Engine.Current.Input.Lost || Time.UnscaledNow - _progressTime > Patience) _withheld.GiveBack();
    }

    protected override void OnDestroy()
    {
        TalentGlobal.onUpgradeTalent -= OnTalentUpgraded;
        Ui.Back -= OnBack;
        IsTutorial = false;
        if (Instance == this) Instance = null;
    }

    void EndLesson()
    {
        _lesson = null;
        _withheld.GiveBack();
        HideAids();
    }

    void HideAids()
    {
        ToggleBackground(BGType.Off);
        SetTextBox(TutorialStep.None);
        Hand.Hide();
        ObjHighlighter.Hide();
        ObjHighlighter.ClearAllItems();
        _nudges = false;
    }

    /// <summary>Escape leads out of the dark.</summary>
    void OnBack()
    {
        if (ObjHighlighter.Active || _shield.Active) Skip();
    }

    void NoteProgress() => _progressTime = Time.UnscaledNow;

    void OnAction(PlayerActionEventData action)
    {
        NoteProgress();
        if (action.EventType != PlayerActionEventType.StartBattle) return;
        _goesToBattle = true;
        Skip();
    }
}
