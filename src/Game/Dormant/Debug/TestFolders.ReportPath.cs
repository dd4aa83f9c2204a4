namespace Game.Testing;

static partial class TestFolders
{
    /// <summary>For a report that lies with the others of its scenario.</summary>
    public static string GetReportPath() => Path.Combine(Reports, ToolGlobal.ScenarioName, ReportName);
}
