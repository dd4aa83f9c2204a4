using Game;
using Mislaid.Shots;
using Toybox;

namespace Mislaid.Balance.Days;

/// <summary>What a player does at home: opens screens, presses their buttons, and sleeps.</summary>
sealed class HomeHands
{
    const double Glance = .3;

    readonly HeadlessGame _game;
    double _slept;

    public HomeHands(HeadlessGame game)
    {
        _game = game;
        var clock = game.Engine.Clock;
        clock.RealSource = () => clock.UnscaledNow + _slept;
    }

    public static bool IsOpen(string feature) => Globals.PlayerInfo.IsFeatureUnlocked(feature);

    /// <summary>Opens a screen and presses all buttons with these names, also those that come up meanwhile.</summary>
    public void Visit(string screen, params string[] buttons)
    {
        CloseAll();
        if (!_game.WaitUntil(() => UINagivator.Instance!.Push(screen), 5)) throw new ScriptException($"{screen} doesn't open");
        _game.Wait(2 * Glance);
        Press(buttons);
        CloseAll();
    }

    public void Press(params string[] buttons)
    {
        for (var patience = 40; patience > 0; patience--)
        {
            if (All(Scenes.Active.Root).OfType<Button>().FirstOrDefault(button => button.IsInteractable && buttons.Contains(button.Name)) is not { } button) return;
            button.Click();
            _game.Wait(Glance);
            AnswerAndClose();
        }
    }

    /// <summary>Until everything that was granted is shown, and nothing stands open any more.</summary>
    public void CloseAll()
    {
        for (var patience = 200; patience > 0; patience--)
        {
            AnswerAndClose();
            // The store asks for its stars over everything else.
            if (Scenes.FindObject(static o => o.Name == "ServicePopup") is not null) _game.Key("Escape");
            UINagivator.Instance!.PopAllPages();
            _game.Step(3);
            if (UINagivator.Instance.IsClear && Scenes.FindObject(static o => o.Name == "ServicePopup") is null && Globals.PlayerInfo.GetPendingRewardEntries().Count == 0) return;
        }
        throw new ScriptException($"{HomeVisits.Front()?.Name ?? "Something"} stays open");
    }

    public void SleepUntil(DateTime wall)
    {
        var wait = wall - DateTime.SpecifyKind(NetworkTime.TimeNow, DateTimeKind.Unspecified);
        _slept += Math.Max(0, wait.TotalSeconds);
        // The network tells the game the time.
        NetworkTime.AddOffset(wall - DateTime.SpecifyKind(NetworkTime.TimeNow, DateTimeKind.Unspecified));
        _game.Wait(1.5);
    }

    /// <summary>Whoever may choose a present takes the first ones.</summary>
    void AnswerAndClose()
    {
        for (var patience = 60; patience > 0 && UINagivator.Instance!.ModalContainer.Modals.Count > 0; patience--)
        {
            if (Scenes.Find<RewardBundlePlayerChoice>() is { } choice)
            {
                var items = choice.Object.Require<RewardBundleView>();
                foreach (var item in items.Items.Where(static item => item.Object.Active).Take(items.Amount)) item._button.Click();
                ((GameScreen)choice.Object).CloseButton!.Click();
            }
            else UINagivator.Instance.PopAllModals();
            _game.Step(3);
        }
    }

    static IEnumerable<SceneObject> All(SceneObject root) => root.Active ? root.Children.ToArray().SelectMany(All).Prepend(root) : [];
}
