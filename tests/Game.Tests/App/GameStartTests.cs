/*
 * Starts the whole game without a window and checks that it draws, quits early and copes with
 * damaged content. Damage writes one broken file into a temporary folder, which is handed to
 * HeadlessGame as content. A file the game can do without must only be named in the errors, while
 * a broken table must be named to the player on the loading screen.
 */
using Mislaid.Shots;

namespace Game.Tests.App;

public sealed class GameStartTests : IDisposable
{
    readonly string _content = Directory.CreateTempSubdirectory("mislaid-test-").FullName;

    public void Dispose() => Directory.Delete(_content, recursive: true);

    [Fact]
    public void The_game_starts_and_draws_its_first_scene()
    {
        using var game = new HeadlessGame();
        game.Wait(1);
        using var picture = SKBitmap.FromImage(game.Draw());

        Assert.Empty(game.Errors);
        // A blank or plain picture would have only a few colours.
        Assert.InRange(picture.Pixels.Distinct().Count(), 100, int.MaxValue);
    }

    [Fact]
    public void Whoever_leaves_before_there_is_a_profile_leaves_no_error()
    {
        using var game = new HeadlessGame(begin: static () => GameStart.Begin("SpriteGallery"));
        game.Wait(4);

        // Pausing and quitting come while no profile exists yet, so neither may rely on one.
        game.Engine.Pause(true);
        game.Engine.Quit();

        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData("Particles/Petals.json", "{ \"Duration\": ")]
    [InlineData("services.json", "{ \"adverts\": ")]
    [InlineData("sprites.txt", "page small-0.png 20")]
    [InlineData("fonts/Baloo2.ttf", "torn")]
    [InlineData("texts/en/TITLE.json", "{ \"TITLE/Begin\"")]
    public void A_damaged_file_that_nobody_needs_is_named_and_stops_no_start(string file, string text)
    {
        // The file must be there before the game is made, since some content is read during the
        // start.
        Damage(file, text);
        using var game = new HeadlessGame(content: _content);
        Assert.True(game.WaitUntil(() => Globals.IsHomeNow() && !LoadingScreen.Visible, seconds: 20), string.Join('\n', game.Errors));
        // Asks for a text and draws, so that content read only on use is also touched before the
        // errors are checked.
        _ = Texts.Get("TITLE/Begin");
        game.Draw().Dispose();

        Assert.Contains(game.Errors, error => error.Contains(Path.GetFileNameWithoutExtension(file)));
    }

    [Fact]
    public void A_cut_table_is_named_to_the_player()
    {
        Damage("ExcelData/BuffConfig.json", "[{ \"ID\": ");
        using var game = new HeadlessGame(content: _content);
        Label? told = null;
        // The search runs again until the label turns up, and the assignment inside the condition
        // keeps it for the next check.
        Assert.True(game.WaitUntil(() => (told = Scenes.FindObject(o => o is Label { Text: "LOADINGSCREEN/Failed_Text" }) as Label) is not null));
        Assert.Contains("BuffConfig", told!.ShownText);
    }

    void Damage(string file, string text)
    {
        var path = Path.Combine(_content, file);
        // The folder starts empty, so the subfolders of the path have to be made first.
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
