using System.Reflection;

namespace Game;

/// <summary>
/// The queue of changed records. A change only queues its record by name; a flush hands all of them to the disk. Flushes
/// come once a minute, at every scene change, when the game is paused and when it closes.
/// </summary>
public class SaveManager
{
    public const string SaveFolder = "PlayerInfo";

    const double SecondAttempt = 2;

    /// <summary>The profile's records in the order of loading.</summary>
    public static readonly string[] AllDataFields =
    [
        PlayerDataFileName.PlayerData, PlayerDataFileName.PlayerDataShop, PlayerDataFileName.PlayerDataAFK, PlayerDataFileName.PlayerDataGears, PlayerDataFileName.CombatSaveData,
        PlayerDataFileName.EventDungeonProgress, PlayerDataFileName.PlayerDataInventory, PlayerDataFileName.PlayerDataResources, PlayerDataFileName.PlayerDataQuest, PlayerDataFileName.PlayerDataMail,
        PlayerDataFileName.PlayerNewbieEvent, PlayerDataFileName.PlayerChainPackEvent, PlayerDataFileName.PlayerDataPendingRewards, PlayerDataFileName.PlayerDataSeason,
    ];

    static readonly FieldInfo[] Records = [.. AllDataFields.Select(name => typeof(PlayerInfo).GetField(name)!)];

    static SaveManager? _instance;

    readonly LocalSaveService _localSaveService;
    readonly List<SaveOrder> _saveOrders = [];
    Task<PlayerInfo>? _reading;
    bool _isFlushing, _isFlushDue, _areCopiesDue;
    // Since the last save that worked.
    int _failures;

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
            if (_localSaveService.Damaged.Count > 0)
                Frame.Run(async () =>
                {
                    // Not under the news of the day.
                    await Frame.Until(static () => Globals.IsGameplayNow() || PostHomeOpenScreens.IsQuiet);
                    await TellPlayer("POPUP/SaveDamaged", _localSaveService.Damaged.ContainsValue(false) ? "POPUP/SaveLost" : "POPUP/SaveRestored", static () => true);
                });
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

    /// <summary>Writes every queued record as it is now: all of them count, or none. While an earlier flush is still being written, this one follows it.</summary>
    public void ContinueSaveLocal()
    {
        _isFlushDue = true;
        if (!_isFlushing) Frame.Run(Flush);
    }

    /// <summary>Queues every record of a profile.</summary>
    public void AddAll(PlayerInfo profile)
    {
        foreach (var record in Records) AddSaveOrder(record.Name, record.GetValue(profile)!);
    }

    /// <summary>Queues and writes the whole profile.</summary>
    public void SaveImmediately()
    {
        Globals.PlayerInfo.SaveAll();
        ContinueSaveLocal();
    }

    /// <summary>The same, and keeps it also as the copy that takes the place of damaged files.</summary>
    public void SaveWithCopies()
    {
        _areCopiesDue = true;
        SaveImmediately();
    }

    /// <summary>Ends when everything that was queued is on the disk.</summary>
    public async Task Finish()
    {
        while (true)
        {
            ContinueSaveLocal();
            await Frame.Until(() => !_isFlushing);
            if (_saveOrders.Count == 0 || Globals.DontSave) return;
            // Something failed. The disk may need a moment.
            await Frame.RealSeconds(.2);
        }
    }

    /// <summary>Deletes a record's file. The record itself stays, and comes back with its next save.</summary>
    public static void ForceDeleteSave(string fileName) => Instance._localSaveService.Delete(fileName);

    /// <summary>Deletes all files of the profile. The one in memory stays, and comes back with its next saves.</summary>
    public static void DeleteLocalSaves() => SaveLoadManager.DeleteSaveFolder(SaveFolder);

    PlayerInfo ReadPlayerInfo()
    {
        _localSaveService.FinishLastSave();
        var profile = new PlayerInfo();
        foreach (var record in Records) record.SetValue(profile, _localSaveService.LoadObject(record.Name, record.FieldType));
        return profile;
    }

    async Task Flush()
    {
        _isFlushing = true;
        while (_isFlushDue && _saveOrders.Count > 0 && !Globals.DontSave)
        {
            var withCopies = _areCopiesDue;
            (_isFlushDue, _areCopiesDue) = (false, false);
            SaveOrder[] orders = [.. _saveOrders];
            _saveOrders.Clear();
            try
            {
                await _localSaveService.SaveObjectsAsyn(orders, withCopies);
                _failures = 0;
            }
            catch (Exception error)
            {
                _areCopiesDue |= withCopies;
                // Those that were queued anew meanwhile may have another object.
                _saveOrders.AddRange(orders.Where(order => !_saveOrders.Exists(queued => queued.FileName == order.FileName)).ToList());
                OnFailed(error);
                break;
            }
        }
        (_isFlushDue, _isFlushing) = (false, false);
    }

    // A disk may be busy for a moment. Who can't save at the second attempt either has to know it.
    void OnFailed(Exception error)
    {
        _failures++;
        if (_failures == 1)
        {
            Log.Error($"[LOCALSAVE] The profile couldn't be saved: {error.Message}");
            Frame.Run(async () =>
            {
                await Frame.RealSeconds(SecondAttempt);
                ContinueSaveLocal();
            });
        }
        else if (_failures == 2) Frame.Run(() => TellPlayer("POPUP/NotSaved", "POPUP/NotSavedText", () => _failures > 0));
    }

    static async Task TellPlayer(string title, string text, Func<bool> isTrue)
    {
        await Frame.Until(() => !isTrue() || !LoadingScreen.Visible && UINagivator.Instance is { ModalContainer.IsInTransition: false });
        if (isTrue()) UINagivator.Instance!.Push<ModalInfoPage>(UINameType.Modal_Infopage, 0, page => page.UpdateInfo(title, text));
    }
}
