using Mislaid.ContentCheck.Rules;

namespace Mislaid.ContentCheck;

/// <summary>Checks the content of the running engine: that nothing gets lost, that every name leads somewhere, and that the rules hold which the game relies on.</summary>
static class ContentChecker
{
    /// <param name="change">For tests: breaks the tables after they were read.</param>
    /// <returns>One line for each finding: where it is and what to do.</returns>
    public static List<string> Check(Action<RawDataStorage>? change = null)
    {
        var findings = new List<string>();
        void Report(string table, int row, string column, string problem) =>
            findings.Add($"{table}{(row > 0 ? $" row {row}" : "")}{(column != "" ? $", {column}" : "")}: {problem}");

        var tables = new RawDataStorage(Report);
        Database.Forget();
        try
        {
            tables.Initialize();
            change?.Invoke(tables);
            Database.Build(tables);
        }
        catch (InvalidDataException error) { findings.Add($"{error.Message} The game does not start like this."); }
        // The rules may rely on cells that can be read.
        if (findings.Count > 0) return findings;

        Features.Register();
        var game = new GameContent(tables, Report);
        new SkillRules(game).Check();
        new MonsterRules(game).Check();
        new GearRules(game).Check();
        new WaveRules(game).Check();
        new FirstChapterRules(game).Check();
        new ChapterRules(game).Check();
        new DungeonRules(game).Check();
        new ResourceRules(game).Check();
        new EquipmentRules(game).Check();
        new ShopRules(game).Check();
        new SeasonRules(game).Check();
        new DailyRules(game).Check();
        new DialogueRules(game, Report).Check();
        var texts = new TextRules(Report);
        texts.Check();
        new ResourceFileRules(game, Report).Check();
        new CodeRules(game, texts.Keys, Report).Check();
        return findings;
    }
}
