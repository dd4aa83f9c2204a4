/*
 * Steps the fight's speed through x1, x2 and x3 on a tap, no further than the level that Globals
 * allows. OnStart takes the stored level and hands its speed to the fight, DoSpeed moves on from
 * there, and OnDestroy stores the result.
 */
namespace Game.Combat;

/// <summary>How fast fights go. The player's choice holds for later runs.</summary>
public class CombatSpeedButton : Component
{
    const int ChapterUnlock = 1, X3Level = 2;
    static readonly float[] Levels = [1, 2, 3];

    int _currentLevel;
    bool _isHighlighted;

    public float TimeSpeed => Levels[_currentLevel];

    static int Max => Globals.MaxCombatSpeedLevel.IntValue;
    Button Button => (Button)Object;

    public static Button Build()
    {
        var speed = new CombatSpeedButton();
        return new("x1", Tone.Sky, Style.Button with { Size = 80 }) { Name = "Speed", Rect = new(800, 100, 168, 156), Radius = 42, Components = [speed], OnClick = speed.Click };
    }

    public void DoSpeed()
    {
        _currentLevel++;
        if (_currentLevel == X3Level && Max < X3Level) ToastNotification.Show(GameMessageType.Toast, "BATTLE/X3SpeedToast", 2);
        // With Max at 1 the levels go 0, 1, 0: the attempt at 2 shows the toast and wraps round.
        // With Max at 2, level 3 lies past the table and wraps.
        if (_currentLevel >= Levels.Length || _currentLevel > Max) _currentLevel = 0;
        FightPhase.Instance?.SetCombatTimeScale(TimeSpeed);
        _isHighlighted = false;
        ShowLevel();
    }

    /// <summary>
    /// Without a ProgressResource the chapter counts as reached.
    /// </summary>
    public bool Unlocked() => Globals.IsEventDungeonCampaign || (Globals.ProgressResource?.Value ?? ChapterUnlock) >= ChapterUnlock;

    public void DoNotifyNotUnlocked() => Log.Info($"Need reach chapter {ChapterUnlock}");

    protected override void OnStart()
    {
        if (Globals.CombatSpeedLevel > Max) Globals.CombatSpeedLevel = Max;
        // Guards the index into Levels: a stored 3 or -1 becomes 0.
        _currentLevel = Globals.CombatSpeedLevel < Levels.Length ? Math.Max(0, Globals.CombatSpeedLevel) : 0;
        FightPhase.Instance?.SetCombatTimeScaleNotUpdate(TimeSpeed);
        _isHighlighted = Globals.CombatSpeedLevel == 0 && Globals.PlayerInfo.GetMainCampaignProgress() == ChapterUnlock && Globals.Campaign?.Index == ChapterUnlock;
        // Pulses without end until the first change of speed, when ShowLevel kills it and restores
        // the scale.
        if (_isHighlighted) Tween.Scale(Object, 1.06f, .5f).Ease(Ease.InOutSine).Loops(-1, backAndForth: true).Unscaled().Id(this);
        ShowLevel();
    }

    /// <summary>
    /// Taps change only the local level; the player's setting is written here.
    /// </summary>
    protected override void OnDestroy() => Globals.CombatSpeedLevel = _currentLevel;

    void Click()
    {
        if (Unlocked()) DoSpeed();
        else DoNotifyNotUnlocked();
    }

    void ShowLevel()
    {
        if (!_isHighlighted)
        {
            Tween.Kill(this);
            Object.Scale = Vector2.One;
        }
        Button.Label!.Text = string.Create(Globals.Numbers, $"x{TimeSpeed:0.#}");
    }
}
