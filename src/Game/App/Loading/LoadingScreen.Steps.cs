namespace Game;

// What must have happened once before any scene can run. Whoever comes later passes through at once.
public partial class LoadingScreen
{
    const double Patience = 5;

    static bool _servicesStarted, _appLoadSent;

    static LoadingScreen() => Engine.Changed += static () =>
    {
        (_servicesStarted, AlreadLoadSaveFile, AssetLoaded, _appLoadSent, InLoading) = (false, false, false, false, false);
        (_current, onFadeEntered, onFadeExited) = (null, null, null);
    };

    /// <summary>Ends when the services have started, however often that takes.</summary>
    /// <param name="onStatus">Hears what the player may read meanwhile: a key of a text or the text itself.</param>
    public static async Task LoadGameServices(Action<string>? onStatus)
    {
        if (_servicesStarted) return;
        onStatus?.Invoke("LOADINGSCREEN/Text_LoadingService");
        await Until(static () => Brelvo.isInitialized, "the publisher's services");
        while (true)
        {
            try
            {
                await CloudServices.Initialize();
                break;
            }
            catch (Exception error) when (error is not OperationCanceledException)
            {
                Log.Error($"Game Services initialization failed: {error.Message}");
            }
            onStatus?.Invoke("LOADINGSCREEN/ServiceError");
            await Frame.RealSeconds(1);
            onStatus?.Invoke("LOADINGSCREEN/ServiceRetry");
            // Not every service needs a network, and many players have none: after a while it is tried all the same.
            var last = Time.UnscaledNow + Patience;
            await Frame.Until(() => NetworkTime.HasInternetConnection || Time.UnscaledNow > last);
        }
        _servicesStarted = true;
    }

    /// <summary>Ends when the player is signed in and the profile stands.</summary>
    public static async Task LoadSave(Action<string>? onStatus)
    {
        if (AlreadLoadSaveFile) return;
        onStatus?.Invoke("LOADINGSCREEN/Text_SigningService");
        await PlayerService.SignIn();
        onStatus?.Invoke("LOADINGSCREEN/Text_LoadingSave");
        await Frame.End();
        Database.Initialize();
        await Frame.End();
        Globals.LoadPlayerInfo();
        AlreadLoadSaveFile = true;
        DialogueManager.SetDialogueDatas(Database.AllDialogueDatas);
        Scenes.Persistent.Add(new SceneObject("AutoSaveWhenPause") { new SaveWhenExitGame() });
    }

    /// <summary>Brings everything up to date that is fetched, and reads the table of screens.</summary>
    public static async Task LoadAddressable()
    {
        if (AssetLoaded) return;
        var downloader = new AddressableDownloader(maxRetries: 3, retryDelayMs: 2000);
        await downloader.ClearOrphanDataAsync();
        await downloader.WaitForFastFollowPacksAsync(null);
        UISystemLoader.Initialize();
        await AssetsManager.Initialize();
        AssetLoaded = true;
    }

    public static void SendAppLoaded()
    {
        if (_appLoadSent) return;
        TrackingServices.SendAppLoaded();
        _appLoadSent = true;
    }

    /// <summary>Prepares the tabs of the home and opens the one with the next chapter.</summary>
    public static Task LoadHomeUi() => LoadHomeUi(null);

    static async Task LoadHomeUi(Action<float>? onProgress)
    {
        await Until(static () => UINagivator.Instance is not null, "the home's navigator");
        await Frame.End();
        var navigator = UINagivator.Instance!;
        var sheets = UISystemLoader.GetPaths(UIType.Sheet, ScreenLocation.Home);
        for (var i = 0; i < sheets.Count; i++)
        {
            await navigator.SheetContainer.Register(sheets[i]);
            onProgress?.Invoke((i + 1f) / sheets.Count);
        }
        navigator.Push(UINameType.Sheet_Battle);
    }

    /// <summary>Whether the player has bought the adverts away. The publisher is told as well.</summary>
    public static bool CheckAdsRemoval1()
    {
        var removed = Globals.PlayerInfo.InAdsRemoval1();
        if (removed) WendleServices.WendleServices.EnablePremium();
        else WendleServices.WendleServices.DisablePremium();
        return removed;
    }

    /// <summary>Waits as long as it takes; after a while the log says for what.</summary>
    static async Task Until(Func<bool> condition, string what)
    {
        if (condition()) return;
        var last = Time.UnscaledNow + Patience;
        await Frame.Until(() => condition() || Time.UnscaledNow > last);
        if (condition()) return;
        Log.Warning($"[Loading] Still waiting for {what}");
        await Frame.Until(condition);
    }
}
