namespace Game.Combat;

/// <summary>Adds up what a gear has done in the run, whatever it was. Testers see the sum on the gear.</summary>
public class GearLog : Component
{
    static GearLog() => Engine.Changed += static () => ShowsTexts = false;

    GearLogType _latest;

    public required WorldText Text { get; init; }

    /// <summary>Whether gears show their sums.</summary>
    public static bool ShowsTexts { get; set; }

    public float Value { get; private set; }
    public event Action<float>? OnLog;

    public void Log(float value, GearLogType type)
    {
        Value += value;
        _latest = type;
        OnLog?.Invoke(Value);
    }

    /// <summary>Takes over what others did, without telling.</summary>
    public void AddValue(float add) => Value += add;

    /// <summary>From now on each fight counts for itself.</summary>
    public void RegisterResetNextWave() => GamePhaseEvent.Triggered += ResetAtFight;

    public static string FormatStatValue(float value) =>
        value.ToString(value >= 10 || Helper.AlreadyRounded(value) ? "0" : "0.0", Globals.Numbers);

    // Hundreds of hits a second are only written down for who reads them.
    protected override void OnUpdate()
    {
        Text.Object.Active = ShowsTexts;
        if (!ShowsTexts) return;
        Text.Text = FormatStatValue(Value);
        Text.Style = Text.Style with { Color = _latest switch { GearLogType.Heal => new(0, 255, 0), GearLogType.Shield => new(0, 0, 255), _ => SKColors.White } };
    }

    protected override void OnDestroy() => GamePhaseEvent.Triggered -= ResetAtFight;

    void ResetAtFight(GamePhaseEvent happened)
    {
        if (happened.Phase == GamePhase.Fight) Value = 0;
    }
}
