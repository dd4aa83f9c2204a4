using System.Reflection;

namespace Game;

/// <summary>
/// The queue of changed records. A change only queues its record by name; a flush hands all of them to the disk. Flushes
/// come once a minute, at every scene change, when the game is paused and when it closes.
/// </summary>
public class SaveManager
{
    public const string SaveFolder = "PlayerInfo";

    /// <summary>The profile's records in the order of loading.</summary>
    public static readonly string[] AllDataFields =
    [
        PlayerDataFileName.PlayerData,
        PlayerDataFileName.PlayerDataShop,
        PlayerDataFileName.PlayerDataAFK,
        PlayerDataFileName.PlayerDataGears,
        PlayerDataFileName.CombatSaveData,
        PlayerDataFileName.EventDungeonProgress,
        PlayerDataFileName.PlayerDataInventory,
        PlayerDataFileName.PlayerDataResources,
        PlayerDataFileName.PlayerDataQuest,
        PlayerDataFileName.PlayerDataMail,
        PlayerDataFileName.PlayerNewbieEvent,
        PlayerDataFileName.PlayerChainPackEvent,
        PlayerDataFileName.PlayerDataPendingRewards,
    ];

    static readonly FieldInfo[] Records = [.. AllDataFields.Select(name => typeof(PlayerInfo).GetField(name)!)];

    static SaveManager? _instance;

    readonly LocalSaveService _localSaveService;
    readonly List<SaveOrder> _saveOrders = [];
    Task<PlayerInfo>? _reading;

    static SaveManager() => Engine.Changed += static () => _instance = null;

    SaveManager()
    {
        var settings = SaveSettings.Load();
        SaveLoadManager.SaveLoadMethod = new SaveLoadManagerMethodJsonEncrypted(settings);
        _localSaveService = new(SaveFolder, settings);
    }

    /// <summary>One for each running game.</summary>
    public static SaveManager Instance => _instance ??= new();

    /// <summary>Begins to read the files in the background, so that the start needn't wait for them.</summary>
    public void ReadAhead() => _reading ??= Engine.Current.Background.Run(ReadPlayerInfo);

    /// <summary>A profile with what the files hold; new records where there is no file.</summary>
    public PlayerInfo LoadPlayerInfo()
    {
        ReadAhead();
        try
        {
            return _reading!.GetAwaiter().GetResult();
        }
        finally
        {
            _reading = null;
            _localSaveService.WarmUp(Records.Select(record => record.FieldType));
        }
    }

    /// <summary>A record that is queued already keeps its place; if another object has taken over its name since, that one is written.</summary>
    public void AddSaveOrder(string fileName, object objectToSave)
    {
        var order = new SaveOrder(fileName, objectToSave);
        var queued = _saveOrders.FindIndex(order => order.FileName == fileName);
        if (queued < 0) _saveOrders.Add(order);
        else _saveOrders[queued] = order;
    }

    /// <summary>Writes every queued record as it is now, the last one first. What is still being written stays queued.</summary>
    public void ContinueSaveLocal()
    {
        if (Globals.DontSave) return;
        for (var i = _saveOrders.Count - 1; i >= 0; i--)
        {
            var order = _saveOrders[i];
            if (_localSaveService.IsInProgress(order.FileName)) continue;
            _saveOrders.RemoveAt(i);
            Frame.Run(() => Write(order));
        }
    }

    /// <summary>Queues and writes the whole profile.</summary>
    public void SaveImmediately()
    {
        Globals.PlayerInfo.SaveAll();
        ContinueSaveLocal();
    }

    /// <summary>Ends when everything that was queued is on the disk.</summary>
    public async Task Finish()
    {
        while (true)
        {
            ContinueSaveLocal();
            await Frame.Until(_localSaveService.IsCompleteAll);
            if (_saveOrders.Count == 0 || Globals.DontSave) return;
            // Something failed. The disk may need a moment.
            await Frame.RealSeconds(.2);
        }
    }

    /// <summary>Deletes a record's file. The record itself stays, and comes back with its next save.</summary>
    public static void ForceDeleteSave(string fileName) => SaveLoadManager.DeleteSave(fileName + LocalSaveService.Record, SaveFolder);

    /// <summary>Deletes all files of the profile. The one in memory stays, and comes back with its next saves.</summary>
    public static void DeleteLocalSaves() => SaveLoadManager.DeleteSaveFolder(SaveFolder);

    PlayerInfo ReadPlayerInfo()
    {
        var profile = new PlayerInfo();
        foreach (var record in Records) record.SetValue(profile, _localSaveService.LoadObject(record.Name, record.FieldType));
        return profile;
    }

    async Task Write(SaveOrder order)
    {
        var written = await _localSaveService.SaveObjectAsyn(order.FileName, order.ObjectToSave);
        // Unless it was queued anew meanwhile, perhaps with another object.
        if (!written && !_saveOrders.Exists(queued => queued.FileName == order.FileName)) _saveOrders.Add(order);
    }
}
