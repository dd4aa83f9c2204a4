using Toybox;

/// <summary>An engine with an empty data folder that a test steps by hand, and what it logged.</summary>
sealed class TestEngine : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("mislaid-test-").FullName;

    /// <param name="realContent">Whether the game's own content is there as well: its art, fonts and tables.</param>
    public TestEngine(string? dataFolder = null, bool realContent = false)
    {
        DataFolder = dataFolder ?? Path.Combine(_folder, "data");
        Directory.CreateDirectory(DataFolder);
        Content = Directory.CreateDirectory(Path.Combine(_folder, "content")).FullName;
        Log.Written += Note;
        Engine = new(new() { ContentFolders = realContent ? [Content, .. ContentFolders.Find()] : [Content], DataFolder = DataFolder });
    }

    public Engine Engine { get; }
    public string Content { get; }
    public string DataFolder { get; }
    public List<string> Errors { get; } = [];
    public SceneObject Root => Scenes.Persistent.Root;

    public void Step(int frames = 1, double seconds = .02)
    {
        for (var i = 0; i < frames; i++)
        {
            Engine.Step(seconds);
            // What is done in the background must not come by chance.
            Engine.Background.Finish();
        }
    }

    public void Dispose()
    {
        Engine.Dispose();
        Log.Written -= Note;
        Directory.Delete(_folder, recursive: true);
    }

    void Note(LogLevel level, string text)
    {
        if (level == LogLevel.Error) Errors.Add(text);
    }
}
