using System.Numerics;
using Game;
using Game.Combat;
using Game.Data;
using Toybox;

namespace Mislaid.Shots;

/// <summary>Plays a run with the pointer alone: packs what fits, merges what is equal, takes the first trait and fights.</summary>
public sealed class RunPlayer(HeadlessGame game)
{
    const double Patience = 240;

    /// <summary>A page tells how the run ended.</summary>
    public static bool IsOver => Scenes.Find<VictoryPhase>() is not null || Scenes.Find<RevivePopup>() is not null;
    /// <summary>The chest is open and waits for the player.</summary>
    public static bool IsPacking => Globals.IsGameplayNow() && !LoadingScreen.Visible && Scenes.Find<EnterBattleView>() is not null && (WorldUI.Instance?.IsBagReady != false || Globals.Wave == 0) && Gear.DraggingGear is null && !IsPopupOpen;
    /// <summary>Something wants to be read and tapped away, a new gear for example.</summary>
    static bool IsPopupOpen => Scenes.FindObject(static o => o is GameScreen { CloseButton: not null, ActiveInHierarchy: true }) is not null;

    /// <summary>Plays until the shelf of a wave (from 1) waits, or the run is over.</summary>
    public void PlayTo(int wave)
    {
        while (!IsOver && !(IsPacking && Globals.Wave + 1 >= wave)) Play();
    }

    /// <summary>Plays until the cards of a trait offer are dealt, or the run is over.</summary>
    public void PlayToTraits()
    {
        while (!IsOver && !IsOfferingTraits)
        {
            if (IsPacking) Play();
            else if (!game.WaitUntil(() => IsOver || IsPacking || IsPopupOpen || IsOfferingTraits, Patience)) throw new ScriptException($"Nothing happens any more in wave {Globals.Wave + 1}");
            if (IsPopupOpen) ClosePopups();
        }
    }

    /// <summary>One thing after the other: a trait, or packing and the way into the fight.</summary>
    public void Play()
    {
        if (IsPopupOpen) ClosePopups();
        else if (IsPacking)
        {
            Pack();
            Fight();
        }
        else if (FindTrait() is { } card) Tap(card);
        else if (!game.WaitUntil(() => IsOver || IsPacking || IsPopupOpen || FindTrait() is not null, Patience)) throw new ScriptException($"Nothing happens any more in wave {Globals.Wave + 1}");
    }

    public void Pack()
    {
        game.Wait(1.2);
        ClosePopups();
        var tried = new HashSet<Gear>();
        while (CounterDropArea.Instance!.GetAllGears().Find(gear => !tried.Contains(gear)) is { } gear)
        {
            tried.Add(gear);
            var bag = Globals.GetBag(1)!;
            if (bag.ContentDropArea.Gears.Find(other => other.Id == gear.Id && gear.GearData.MergeTo is not null) is { } equal) Drag(gear, equal.Object.WorldPosition);
            else if (FindRoom(gear, bag.ContentDropArea) is { } cells) Drag(gear, bag.ContentDropArea.GetDropWorldPosition(gear, cells));
            else if (Scenes.Find<BagNewSlotManager>()!.BuySlot())
            {
                game.Wait(.6);
                tried.Remove(gear);
            }
        }
    }

    void ClosePopups()
    {
        while (IsPopupOpen)
        {
            game.Key("Escape");
            // Another one may wait for its turn.
            game.Wait(1.2);
        }
    }

    /// <summary>Ends when the fight does, or its hero has fallen.</summary>
    public void Fight()
    {
        BeginFight();
        if (!game.WaitUntil(() => Globals.GamePhase == GamePhase.Prepare || IsOver, Patience)) throw new ScriptException($"Wave {Globals.Wave + 1} doesn't end");
    }

    public void BeginFight()
    {
        game.Tap("Battle");
        game.Wait(.3);
        if (Scenes.FindObject(o => o.Name == "RecycleAndBattle") is not null) game.Tap("RecycleAndBattle");
        if (!game.WaitUntil(() => Globals.GamePhase == GamePhase.Fight, 10)) throw new ScriptException($"Wave {Globals.Wave + 1} doesn't begin");
    }

    static bool IsOfferingTraits => Scenes.Find<RewardPhaseTraitShop>() is { Object.ActiveInHierarchy: true };
    static UiObject? FindTrait() => Scenes.Find<RewardPhaseTraitShop>() is { } shop && shop.IsFinishAnimation() && shop.Items.FirstOrDefault(item => item.Object.ActiveInHierarchy && item.FinishedAnimation) is { } item ? (UiObject)item.Object : null;

    static Vector2Int[]? FindRoom(Gear gear, BagContentDropArea bag)
    {
        foreach (var cell in bag.GetUnlockedPositions().OrderByDescending(cell => cell.Y).ThenBy(cell => cell.X))
        {
            Vector2Int[] cells = [.. gear.PlacementPoints.Select(point => point + cell)];
            if (cells.All(at => bag.IsUnlocked(at) && !bag.TryGetGearAt(at, out _))) return cells;
        }
        return null;
    }

    void Drag(Gear gear, Vector2 to)
    {
        game.Drag(ToDesign(gear.Object.WorldPosition), ToDesign(to), .1);
        game.Wait(.7);
    }

    void Tap(UiObject element)
    {
        game.Tap(element.Middle.X, game.Engine.Screen.Height - element.Middle.Y);
        game.Wait(.5);
    }

    Vector2 ToDesign(Vector2 world)
    {
        var canvas = Camera.Main!.WorldToCanvas(world);
        return new(canvas.X, game.Engine.Screen.Height - canvas.Y);
    }
}
