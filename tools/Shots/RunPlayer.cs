using Game;
using Game.Combat;
using Toybox;

namespace Mislaid.Shots;

/// <summary>Plays a run without thinking: packs what fits, merges what is equal, takes the first trait and fights.</summary>
public sealed class RunPlayer(HeadlessGame game)
{
    const double Patience = 240;

    readonly RunHands _hands = new(game);

    static bool IsOfferingTraits => Scenes.Find<RewardPhaseTraitShop>() is { Object.ActiveInHierarchy: true };
    static bool IsOver => RunHands.IsOver || RunHands.IsDown;

    /// <summary>Plays until the shelf of a wave (from 1) waits, or the run is over.</summary>
    public void PlayTo(int wave)
    {
        while (!IsOver && !(RunHands.IsPacking && Globals.Wave + 1 >= wave)) Play();
    }

    /// <summary>Plays until the cards of a trait offer are dealt, or the run is over.</summary>
    public void PlayToTraits()
    {
        while (!IsOver && !IsOfferingTraits)
        {
            if (RunHands.IsPacking) Play();
            else if (!game.WaitUntil(() => IsOver || RunHands.IsPacking || RunHands.IsPopupOpen || IsOfferingTraits, Patience)) throw new ScriptException($"Nothing happens any more in wave {Globals.Wave + 1}");
            if (RunHands.IsPopupOpen) _hands.ClosePopups();
        }
    }

    /// <summary>One thing after the other: a trait, or packing and the way into the fight.</summary>
    public void Play()
    {
        if (RunHands.IsPopupOpen) _hands.ClosePopups();
        else if (RunHands.IsPacking)
        {
            Pack();
            Fight();
        }
        else if (RunHands.Traits is [var trait, ..]) _hands.Take(trait);
        else if (!game.WaitUntil(() => IsOver || RunHands.IsPacking || RunHands.IsPopupOpen || RunHands.Traits.Count > 0, Patience)) throw new ScriptException($"Nothing happens any more in wave {Globals.Wave + 1}");
    }

    public void Pack()
    {
        game.Wait(1.2);
        _hands.ClosePopups();
        var tried = new HashSet<Gear>();
        while (CounterDropArea.Instance!.GetAllGears().Find(gear => !tried.Contains(gear)) is { } gear)
        {
            tried.Add(gear);
            var bag = Globals.GetBag(1)!;
            if (bag.ContentDropArea.Gears.Find(other => other.Id == gear.Id && gear.GearData.MergeTo is not null) is { } equal) _hands.Merge(gear, equal);
            else if (FindRoom(gear, bag.ContentDropArea) is { } cells) _hands.Put(gear, cells);
            else if (Scenes.Find<BagNewSlotManager>()!.BuySlot())
            {
                game.Wait(.6);
                tried.Remove(gear);
            }
        }
    }

    /// <summary>Ends when the fight does, or its hero has fallen.</summary>
    public void Fight()
    {
        _hands.GoToBattle();
        if (!game.WaitUntil(() => Globals.GamePhase == GamePhase.Prepare || IsOver, Patience)) throw new ScriptException($"Wave {Globals.Wave + 1} doesn't end");
    }

    static Vector2Int[]? FindRoom(Gear gear, BagContentDropArea bag)
    {
        foreach (var cell in bag.GetUnlockedPositions().OrderByDescending(cell => cell.Y).ThenBy(cell => cell.X))
        {
            Vector2Int[] cells = [.. gear.PlacementPoints.Select(point => point + cell)];
            if (cells.All(at => bag.IsUnlocked(at) && !bag.TryGetGearAt(at, out _))) return cells;
        }
        return null;
    }
}
