using System.Numerics;
using Game;
using Game.Combat;
using Game.Data;
using Game.EventDungeon;
using Toybox;

namespace Mislaid.Shots;

/// <summary>What a player does in a run, with the pointer alone.</summary>
public sealed class RunHands(HeadlessGame game)
{
    // A gear slides under the finger before it follows it closely, and needs a moment to come to rest.
    const double Way = .45, Rest = .3;

    /// <summary>A page tells how the run ended.</summary>
    public static bool IsOver => Scenes.Find<VictoryPhase>() is not null;
    /// <summary>She is down, and somebody offers a hand.</summary>
    public static bool IsDown => Scenes.Find<RevivePopup>() is not null;
    /// <summary>The chest is open and waits for the player.</summary>
    public static bool IsPacking => (Globals.IsGameplayNow() || Globals.IsDungeonGameplayNow()) && !LoadingScreen.Visible && Scenes.Find<EnterBattleView>() is not null && (WorldUI.Instance?.IsBagReady != false || Globals.Wave == 0) && Gear.DraggingGear is null && !IsPopupOpen;
    /// <summary>A lesson has begun, and may hide the way into the fight.</summary>
    static bool IsTaught => !LoadingScreen.Visible && FTUECanvasManager.Instance is { IsTeaching: true };
    /// <summary>Something wants to be read and tapped away, a new gear for example.</summary>
    public static bool IsPopupOpen => Scenes.FindObject(static o => o is GameScreen { CloseButton: not null, ActiveInHierarchy: true }) is not null;
    /// <summary>The traits on offer, once all cards lie open.</summary>
    public static List<TraitItem> Traits => Scenes.Find<RewardPhaseTraitShop>() is { } shop && shop.IsFinishAnimation() ? [.. shop.Items.Where(static item => item.Object.ActiveInHierarchy && item.FinishedAnimation)] : [];

    /// <param name="wave">From 1.</param>
    public void Begin(int chapter, int wave = 1)
    {
        // The way home from the last run may not be over.
        game.WaitUntil(static () => Scenes.Find<AdditiveSceneLoader>() is null, 30);
        Globals.SetCampaign(Database.AllCampaigns[chapter - 1], wave - 1, isContinuing: false);
        Globals.ProgressResource = Globals.PlayerInfo.GetMainCampaignProgressEntity();
        AdditiveSceneLoader.LoadScene("Gameplay", LoadingSceneSettings.Default);
        if (!game.WaitUntil(() => IsPacking || Traits.Count > 0 || IsTaught, 30)) throw new ScriptException($"The run of chapter {chapter} didn't begin");
    }

    public void BeginDungeon(int id, int level)
    {
        var dungeon = Database.GetEventDungeonUnlockViewState(id)?.GetLevel(level) ?? throw new ScriptException($"There is no level {level} of dungeon {id}");
        Globals.PlayerInfo.CreateNewEventDungeonProgressData(Database.GetEventDungeonUnlockViewState(id)!);
        Frame.Run(() => EventDungeonStart.Start(dungeon, CancellationToken.None));
        if (!game.WaitUntil(static () => Globals.IsDungeonGameplayNow() && !LoadingScreen.Visible, 30)) throw new ScriptException($"Dungeon {id} didn't begin");
    }

    public void ClosePopups()
    {
        // The last page may ask for a choice that nobody makes here.
        while (IsPopupOpen && !IsOver)
        {
            game.Key("Escape");
            // Another one may wait for its turn.
            game.Wait(1.2);
        }
    }

    public void Take(TraitItem trait) => Tap((UiObject)trait.Object);

    /// <summary>Puts a gear into these cells of the bag. False when it came to lie elsewhere.</summary>
    public bool Put(Gear gear, Vector2Int[] cells)
    {
        var bag = Globals.GetBag(1)!.ContentDropArea;
        Drag(gear, bag.GetDropWorldPosition(gear, cells));
        return bag.TryGetGearAt(cells[0], out var item) && item == gear;
    }

    /// <summary>Drops a gear on an equal one. False when both are still there.</summary>
    public bool Merge(Gear gear, Gear into)
    {
        Drag(gear, into.Object.WorldPosition);
        return gear.IsDestroyed;
    }

    public void PutOnShelf(Gear gear) => Drag(gear, CounterDropArea.Instance!.GetContainerCenter());

    public void Reroll() => Press("Reroll", "RecycleAndReroll");

    /// <summary>To whoever asks whether one is sure, for example to go without a weapon.</summary>
    public bool SayYes()
    {
        if (Scenes.Find<ConfirmationPopup>() is null) return false;
        game.Tap("POPUP/Continue");
        return true;
    }

    /// <summary>Ends when the fight has begun.</summary>
    public void GoToBattle()
    {
        Press("Battle", "RecycleAndBattle");
        game.Wait(.3);
        SayYes();
        if (!game.WaitUntil(static () => Globals.GamePhase == GamePhase.Fight, 10)) throw new ScriptException($"The fight of wave {Globals.Wave + 1} doesn't begin");
    }

    /// <summary>A button asks once more where leftovers would go to the bin.</summary>
    void Press(string button, string sure)
    {
        Tap(button);
        game.Wait(.3);
        if (!IsAsking()) return;
        // It wants to be read first.
        game.Wait(.5);
        ClosePopups();
        if (IsAsking()) Tap(sure);
        // Whoever was held up is asked anew.
        else Press(button, sure);

        bool IsAsking() => Scenes.FindObject(o => o.Name == sure && o.ActiveInHierarchy) is not null;
    }

    /// <summary>Something may open in the very moment of the tap.</summary>
    void Tap(string button)
    {
        ClosePopups();
        try { game.Tap(button); }
        catch (ScriptException)
        {
            game.Wait(1);
            ClosePopups();
            game.Tap(button);
        }
    }

    public void Tap(UiObject element)
    {
        game.Tap(element.Middle.X, game.Engine.Screen.Height - element.Middle.Y);
        game.Wait(.1);
    }

    /// <summary>To a place in the world, by its middle.</summary>
    public void Drag(Gear gear, Vector2 to)
    {
        ClosePopups();
        if (gear.IsDestroyed) return;
        game.Drag(ToDesign(gear.Object.WorldPosition), ToDesign(to - gear.Draggable.ExternalOffset), Way);
        game.Wait(Rest);
    }

    Vector2 ToDesign(Vector2 world)
    {
        var canvas = Camera.Main!.WorldToCanvas(world);
        return new(canvas.X, game.Engine.Screen.Height - canvas.Y);
    }
}
