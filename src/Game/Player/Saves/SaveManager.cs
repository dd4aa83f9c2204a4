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

    static SaveManager? _instance;

    readonly Engine _engine = Engine.Current;
    readonly LocalSaveService _localSaveService = new(SaveFolder, SaveSettings.Load());
    readonly List<SaveOrder> _saveOrders = [];

    /// <summary>One for each running game.</summary>
    public static SaveManager Instance => _instance?._engine == Engine.Current ? _instance : _instance = new();

    /// <summary>A profile with what the files hold; new records where there is no file.</summary>
    public PlayerInfo LoadPlayerInfo()
    {
        var profile = new PlayerInfo();
        foreach (var name in AllDataFields)
        {
            var record = typeof(PlayerInfo).GetField(name, BindingFlags.Public | BindingFlags.Instance)!;
            record.SetValue(profile, _localSaveService.LoadObject(name, record.FieldType));
        }
        return profile;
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

    async Task Write(SaveOrder order)
    {
        var written = await _localSaveService.SaveObjectAsyn(order.FileName, order.ObjectToSave);
        // Unless it was queued anew meanwhile, perhaps with another object.
        if (!written && !_saveOrders.Exists(queued => queued.FileName == order.FileName)) _saveOrders.Add(order);
    }
}
