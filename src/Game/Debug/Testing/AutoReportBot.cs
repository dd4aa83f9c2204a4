/*
 * Turns player actions into one report row a wave. StartWave stamps the time and clears the fallen
 * flag; EndWave, if a scenario is running, reads the player's figures, adds a row to Reports and
 * redraws Table. Shield and death come in between through subscriptions made to the player at
 * scene load. ToolMenu empties Reports before a run, and ToolGlobal calls SaveReports after the
 * last scenario, so all scenarios and loops land in one CSV file.
 */
using Game.Combat;

namespace Game.Testing;

/// <summary>Measures every wave of a test run, shows the figures, and writes them into a table when the run is over.</summary>
public sealed class AutoReportBot : Component
{
    const int ShownRows = 12;

    /// <summary>
    /// GetStrDatas must give its values in this order, as table and CSV pair them by position.
    /// ShowTable also relies on CurrentHP being at index 1.
    /// </summary>
    public static readonly string[] Headers = ["Wave", "CurrentHP", "Shielded", "MaxHP", "Attack", "CP", "PlayingTime"];

    /// <summary>
    /// Summed since the scene load or the last EndWave, not since StartWave, so shield gained
    /// between waves counts for the coming one.
    /// </summary>
    float _shieldGained;
    double _startCombatTime;
    /// <summary>Fallen heroes rise for the next wave before this one is over.</summary>
    bool _hasFallen;

    public List<WaveReportData> Reports { get; private set; } = [];
    /// <summary>The latest waves, over the field.</summary>
    public Column Table { get; } = new("Report") { Anchor = Anchor.TopLeft, X = 20, Y = -330, BlocksHits = false };

    public static string ToString(int value) => value.ToString(CultureInfo.InvariantCulture);
    /// <summary>
    /// The invariant culture writes a decimal point; a decimal comma would split one figure into
    /// two CSV fields.
    /// </summary>
    public static string ToString(float value) => value.ToString(CultureInfo.InvariantCulture);

    public static string[] GetStrDatas(WaveReportData data) =>
    [
        ToString(data.Wave), ToString(data.PlayerCurrentHp), ToString(data.PlayerShieldGained), ToString(data.PlayerMaxHealth),
        ToString(data.PlayerAttack), ToString(data.PlayerCp), ToString(data.PlayingTime),
    ];

    /// <summary>One row for each of the first list's: the mean of all lists.</summary>
    public static List<WaveReportData> AverageReport(List<List<WaveReportData>> reports)
    {
        // The first list decides the number of rows, and later rows of a longer list are left out.
        // With no lists Mean is not reached, so it can't divide by zero.
        return reports.Count == 0 ? [] : [.. reports[0].Select((_, i) => new WaveReportData
        {
            Wave = i + 1, PlayerCurrentHp = Mean(i, static row => row.PlayerCurrentHp), PlayerShieldGained = Mean(i, static row => row.PlayerShieldGained),
            PlayerMaxHealth = Mean(i, static row => row.PlayerMaxHealth), PlayerAttack = Mean(i, static row => row.PlayerAttack), PlayerCp = Mean(i, static row => row.PlayerCp),
            PlayingTime = Mean(i, static row => row.PlayingTime),
        })];

        // A list without row i adds nothing yet counts in the divisor: 300 and 100 beside a third,
        // shorter list give 400 / 3, about 133.
        float Mean(int i, Func<WaveReportData, float> figure) => reports.Where(list => i < list.Count).Sum(list => figure(list[i])) / reports.Count;
    }

    public void ClearReports()
    {
        Reports = [];
        ShowTable();
    }

    /// <returns>Where they are.</returns>
    public string SaveReports() => ExportToCSV(TestFolders.Reports, Reports);

    public static string ExportToCSV(string folderPath, List<WaveReportData> reports)
    {
        Directory.CreateDirectory(folderPath);
        // ReportName reads the clock at each call, so the path is built once for writing, log and
        // result.
        var path = Path.Combine(folderPath, TestFolders.ReportName);
        File.WriteAllLines(path,
        [
            string.Join(',', ["ScenarioIndex", "LoopIndex", .. Headers]),
            .. reports.Select(static row => string.Join(',', [ToString(row.ScenarioIndex), ToString(row.Loop), .. GetStrDatas(row)])),
        ]);
        Log.Info($"CSV file written to: {path}");
        ToastNotification.Show(GameMessageType.Toast, $"CSV file written to: {Path.GetFileName(path)}", 2);
        return path;
    }

    protected override void OnCreate()
    {
        Scenes.SceneLoaded += OnSceneLoaded;
        PlayerActionEvent.PlayerActionObserver.Subscribe(action =>
        {
            if (action.EventType == PlayerActionEventType.StartWave) (_startCombatTime, _hasFallen) = (Time.Now, false);
            else if (action.EventType == PlayerActionEventType.EndWave && ToolGlobal.CurrentScenarioIndex >= 0) EndWave();
        }).RegisterTo(DestroyToken);
    }

    protected override void OnDestroy() => Scenes.SceneLoaded -= OnSceneLoaded;

    void OnSceneLoaded(Scene scene)
    {
        _shieldGained = 0;
        Table.Active = scene.Name.Contains("Gameplay");
        if (CheatUI.GetPlayer() is not { } player) return;
        // Both subscriptions end with this player, through its token.
        player.health.BeShieldEvent.Subscribe(gained => _shieldGained += gained.Value).RegisterTo(player.DestroyToken);
        player.health.OnDie.Subscribe(_ => _hasFallen = true).RegisterTo(player.DestroyToken);
    }

    void EndWave()
    {
        if (CheatUI.GetPlayer() is not { } player) return;
        // Globals.Wave 4 is reported as wave 5. The times are subtracted as doubles and only then
        // narrowed, which keeps the difference precise when the clock is high.
        Reports.Add(new()
        {
            ScenarioIndex = ToolGlobal.CurrentScenarioIndex, Loop = ToolGlobal.LoopCounter, CampaginId = Globals.GetCurrentCampaign()!.Id, Wave = Globals.Wave + 1,
            PlayerCurrentHp = _hasFallen ? 0 : player.health.CurrentHP, PlayerShieldGained = _shieldGained, PlayerMaxHealth = player.health.MaxHP, PlayerAttack = player.StatHolder.Get(StatName.Attack).Value,
            PlayerCp = Scenes.Find<BagGeneralStats>(includeInactive: true)?.PlayerCp ?? 0, PlayingTime = (float)(Time.Now - _startCombatTime),
        });
        _shieldGained = 0;
        ShowTable();
    }

    void ShowTable()
    {
        // ToList copies the rows first, since destroying one may change Children during the loop.
        foreach (var row in Table.Children.ToList()) row.Destroy();
        if (Reports.Count == 0) return;
        Table.Add(BuildRow(Headers, static _ => SKColors.White));
        foreach (var wave in Reports.TakeLast(ShownRows)) Table.Add(BuildRow(GetStrDatas(wave), i => i == 1 && wave.PlayerCurrentHp <= 0 ? SKColors.Red : Palette.Cream));
    }

    static Row BuildRow(string[] texts, Func<int, SKColor> color)
    {
        var row = new Row(spacing: 4) { BlocksHits = false };
        for (var i = 0; i < texts.Length; i++) row.Add(new Label(texts[i], Style.Small with { Size = 22, Color = color(i), Outline = 6 }) { Size = new(142, 30), Wraps = false });
        return row;
    }
}
