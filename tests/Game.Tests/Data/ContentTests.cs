/*
 * Builds the game's own tables from the content folders and fails if a single cell is reported.
 */
namespace Game.Tests.Data;

public sealed class ContentTests
{
    [Fact]
    public void The_games_own_tables_build_and_lose_nothing()
    {
        var folder = Directory.CreateTempSubdirectory("mislaid-test-").FullName;
        using var game = new Engine(new() { ContentFolders = ContentFolders.Find(), DataFolder = folder });
        var reports = new List<string>();
        Database.Forget();

        Database.Initialize((table, row, column, problem) => reports.Add($"{table} {row} {column}: {problem}"));
        // Comes before the check, so that reports don't leave the tables behind.
        Database.Forget();

        Assert.Empty(reports);
    }
}
