/*
 * Sets up an engine on the real content with a temporary data folder, a fixed seed and the network
 * reported unreachable. Disposing it also deletes the folder, so nothing saved outlives a
 * benchmark.
 */
using Game;
using Toybox;

namespace Mislaid.Bench;

/// <summary>An engine without window and player, over the game's real content.</summary>
sealed class BenchEngine : IDisposable
{
    readonly string _data = Directory.CreateTempSubdirectory("mislaid-bench-").FullName;

    public BenchEngine()
    {
        Engine = new(new() { ContentFolders = ContentFolders.Find(), DataFolder = _data, Seed = 1 });
        NetworkTime.IsNetworkReachable = static () => false;
    }

    public Engine Engine { get; }

    public void StartWithLargeProfile()
    {
        NetworkTime.RuntimeLoad();
        Globals.LoadPlayerInfo();
        LargeProfile.Fill(Globals.PlayerInfo);
    }

    public void FinishSaves()
    {
        // The engine must be stepped while waiting, or a save that needs frames to go on would
        // never complete.
        var saving = SaveManager.Instance.Finish();
        while (!saving.IsCompleted) Engine.Step(.01);
    }

    public void Dispose()
    {
        Engine.Dispose();
        Directory.Delete(_data, recursive: true);
    }
}
