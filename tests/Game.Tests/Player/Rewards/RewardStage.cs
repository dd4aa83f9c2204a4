/*
 * Sets up a game with a home scene, its currencies, packs and bundles, and gives the tests short
 * ways to restart, change scenes, let frames pass and close popups. The constructor fills the
 * tables through the callback handed to TestGame, and Begin then registers the screens and opens
 * the home. Restart goes through Forget, the game's own restart and Begin, in that order. The load
 * flag and the screen configuration are static, so Dispose resets them for whatever test comes
 * next.
 */
namespace Game.Tests.Player.Rewards;

/// <summary>A home with the game's own screens, where rewards are shown; and what there is to win.</summary>
sealed class RewardStage : IDisposable
{
    public const int Pack = 900, EmptyPack = 901, RandomBundle = 2001, UniqueBundle = 2002, ChoiceBundle = 2003, Unknown = 777;

    public RewardStage()
    {
        Game = new(storage =>
        {
            foreach (var currency in storage.CurrencyRawDatas!) currency.Icon = "coin";
            storage.CurrencyRawDatas!.First(currency => currency.Id == ResourceId.Gems).Rarity = "Epic";
            // The empty pack holds 1000 gold, so a gift made in spite of its chance of 0 would
            // show at once in any sum.
            storage.RewardRawDatas = [Reward(Pack, ResourceId.Gems, 2), Reward(EmptyPack, ResourceId.Gold, 1000, chances: "0")];
            storage.RewardBundleRawDatas = [Bundle(RandomBundle, "Random"), Bundle(UniqueBundle, "RandomUnique"), Bundle(ChoiceBundle, "PlayerChoice")];
        });
        Begin();
    }

    public TestGame Game { get; }
    public SceneObject Canvas => Scenes.FindObject(static found => found is Canvas)!;

    public void Dispose()
    {
        Forget();
        Game.Dispose();
        UISystemLoader.ReloadConfig(new([]));
    }

    /// <summary>The program ends and starts again, and is at home.</summary>
    public void Restart()
    {
        Forget();
        Game.Restart();
        Begin();
    }

    /// <summary>To another scene, or home again.</summary>
    public void GoTo(string scene)
    {
        Scenes.Unload(Scenes.Active);
        Scenes.Open(scene);
        // The new scene gets two frames before the end of the fade is announced to it.
        Game.Step(2);
        LoadingScreen.RaiseFadeExited();
    }

    public void Settle(int frames = 40) => Game.Step(frames);

    /// <summary>Presses the top popup's button when everything has appeared.</summary>
    public void ClosePopup()
    {
        // The last modal is the topmost. There must be one, and it must be a reward popup, or this
        // throws.
        UINagivator.Instance!.ModalContainer.Modals[^1].Require<RewardReceivedPopup>().HidePopup();
        Settle();
    }

    public int Owned(int resource) => Game.Profile.GetOwnedResourceValue(resource);

    void Begin()
    {
        Features.Register();
        UISystemLoader.Initialize();
        UISystemLoader.ReloadConfig(new([.. new[] { "Modal_RewardReceivePopup", "Modal_RewardBundlePlayerChoice" }.Select(name => new UIInfo(name, name, UIType.Modal))]));
        Scenes.Register("Home", static () => new SceneObject("Home") { new Canvas("Canvas") { new UINagivator { SaveOnDestroy = false } } });
        // Without a Canvas or a navigator no popup can open here, which is what the tests about
        // waiting rely on.
        Scenes.Register("Elsewhere", static () => new SceneObject("Elsewhere"));
        Scenes.Open("Home");
        LoadingScreen.AlreadLoadSaveFile = true;
        // Read only for its effect: after a restart the manager has to be there to bring back
        // promised rewards, even if the test doesn't touch it.
        _ = RewardManager.Instance;
    }

    static ExcelRewardData Reward(int id, int resource, int amount, string chances = "1") => new() { ID = id, Chances = chances, ReceivedNumber = "-1", Reward = [resource, amount] };

    /// <summary>
    /// Equal weights and amounts of 1, 10 and 100 let a sum tell which packs were drawn: 110 can
    /// only be the second and the third.
    /// </summary>
    static ExcelRewardBundleData Bundle(int id, string claimLogic) => new()
    {
        Id = id, Icon = "bundle", Rarity = "Rare", ClaimLogic = claimLogic, REWARD = ["101|1", "101|10", "101|100"], WEIGHT = [1, 1, 1],
    };

    static void Forget() => LoadingScreen.AlreadLoadSaveFile = false;
}
