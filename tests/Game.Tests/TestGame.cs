using Game.Tests.Data;

namespace Game.Tests;

/// <summary>
/// A game with small tables, a clock that stands still until it is told otherwise, and a loaded profile. Make it inside
/// the test's method: the runner must not see the engine's thread.
/// </summary>
sealed class TestGame : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("mislaid-test-").FullName;
    readonly Action<RawDataStorage> _fill;
    readonly bool _realContent;

    /// <param name="fill">Adds rows to the tables, or replaces some.</param>
    /// <param name="realContent">Whether the game's art and resources are there; the tables stay small.</param>
    public TestGame(Action<RawDataStorage>? fill = null, bool realContent = false)
    {
        _realContent = realContent;
        _fill = storage =>
        {
            storage.CurrencyRawDatas =
            [
                new() { Id = ResourceId.Gold, Limit = -1 },
                new() { Id = ResourceId.CombatGold, Limit = -1 },
                new() { Id = ResourceId.Gems, Limit = -1, Default = 20 },
                new() { Id = ResourceId.Exp, Limit = -1 },
                new() { Id = ResourceId.Energy, Limit = 30, Default = 30, AutoRefillTime = 5, RefillValue = 1 },
                new() { Id = ResourceId.AdsTicket, Limit = -1 },
            ];
            storage.PlayerExpRawDatas = [new() { Exp = 0 }, new() { Exp = 100 }, new() { Exp = 300 }];
            storage.StatRawDatas = [new() { ID = (int)StatName.Attack, Default_value = 1 }, new() { ID = (int)StatName.MaxEnergyBonus }];
            storage.CampaignRawDatas = [.. Enumerable.Range(1, 5).Select(i => new ExcelCampaignData { ID = 10 + i, Index = i, Level_ID = 100 + i })];
            fill?.Invoke(storage);
        };
        Running = Start();
    }

    /// <summary>What the device's clock showed at the start of the engine.</summary>
    public DateTime Started { get; private set; } = new(2026, 3, 5, 12, 0, 0, DateTimeKind.Local);
    public TestEngine Running { get; private set; }
    public PlayerInfo Profile => Globals.PlayerInfo;
    public string SaveFolder => Path.Combine(_folder, "DOVizo", "PlayerInfo");
    public string FileOf(string record) => Path.Combine(SaveFolder, record + ".dat");
    public List<string> Errors => Running.Errors;

    public void Step(int frames = 1, double seconds = .02) => Running.Step(frames, seconds);

    /// <summary>Lets time pass outside the game's own seconds, as if it had slept.</summary>
    public void Travel(TimeSpan time) => NetworkTime.AddOffset(time);

    /// <summary>Closes the game as a player does, and starts it again.</summary>
    /// <param name="away">How long it was closed.</param>
    public void Restart(TimeSpan away = default)
    {
        Wait(SaveManager.Instance.Finish());
        Kill(away);
    }

    /// <summary>Ends it without a last word.</summary>
    public void Kill(TimeSpan away = default)
    {
        Started = NetworkTime.TimeNow + away;
        Running.Dispose();
        Running = Start();
    }

    public T Wait<T>(Task<T> work)
    {
        Wait((Task)work);
        return work.Result;
    }

    public void Wait(Task work)
    {
        for (var i = 0; i < 1000 && !work.IsCompleted; i++) Step();
        Assert.True(work.IsCompletedSuccessfully, work.Exception?.ToString() ?? "It never ended");
    }

    public void Dispose()
    {
        Running.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    TestEngine Start()
    {
        var game = new TestEngine(_folder, _realContent);
        game.Engine.Clock.RealSource = () => game.Engine.Clock.UnscaledNow;
        game.Engine.Clock.DeviceSource = () => Started;
        try
        {
            TestDatabase.Build(_fill);
            NetworkTime.IsNetworkReachable = static () => false;
            NetworkTime.RuntimeLoad();
            Globals.LoadPlayerInfo();
            return game;
        }
        catch
        {
            // Or every test after this one would fail as well.
            game.Dispose();
            throw;
        }
    }
}
