using Game.Combat;

namespace Game;

// Follows the run, and leads gears to their places.
public sealed partial class FTUECanvasManager
{
    const float IdleTime = 3, NudgeEvery = 1.4f, EndOfWaveDelay = .5f, NewGearDelay = 1;

    bool _nudges;
    double _nudgeTime;

    static WorldUI World => WorldUI.Instance!;
    static CounterDropArea Shelf => CounterDropArea.Instance!;
    static BagContentDropArea Content => Globals.GetBag(1)!.ContentDropArea;
    internal static RewardPhase RewardPhase => Scenes.Find<RewardPhase>(includeInactive: true)!;

    /// <summary>Nothing is in the hand, and nothing on the shelf has a place in the bag.</summary>
    static bool IsShelfClear => Gear.DraggingGear is null && Shelf.GetAllGears().TrueForAll(static gear => FindAim(gear) is null);

    // ---- the run ----

    public static async Task WaitForCombatEnd()
    {
        await Frame.Until(static () => FightPhase.Instance is { InCombat: true });
        await Frame.Until(static () => FightPhase.Instance is not { InCombat: true });
    }

    /// <summary>The bag is open, and its shelf is filled.</summary>
    public static async Task WaitForEndOfWave()
    {
        await Frame.Until(static () => !LoadingScreen.Visible && RewardPhase.CurrentPhase == RewardPhase.Phase.Gear && World.IsBagReady && Shelf.GetAllGears().Count > 0);
        await Frame.Seconds(EndOfWaveDelay);
    }

    /// <summary>Traits are offered, or there are none before this wave.</summary>
    public static async Task WaitBuffShown() => await Frame.Until(static () => RewardPhase.TraitShop.Object.Active || RewardPhase.CurrentPhase == RewardPhase.Phase.Gear);
    public static async Task WaitBuffEnd() => await Frame.Until(static () => !RewardPhase.TraitShop.Object.Active);

    /// <summary>Gears that the player has never met are introduced first.</summary>
    public static async Task WaitForNewGears()
    {
        await Frame.Seconds(NewGearDelay);
        await Frame.Until(static () => NewGearAppearCheck.CurrentNewGearAppearCheck is null && Scenes.Find<GearIntroPopup>() is null && Gear.DraggingGear is null);
    }

    // ---- questions ----

    /// <summary>Equal gears on the shelf: the first ones in its order, or none.</summary>
    public static List<Gear> FindSameIdGears() => Shelf.GetAllGears().GroupBy(static gear => gear.Id).FirstOrDefault(static same => same.Count() > 1)?.ToList() ?? [];

    /// <summary>On the shelf first, then in the bag.</summary>
    public static List<Gear> FindAvailableGears(int id) => [.. Shelf.FindGearsWithID(id), .. Content.Gears.FindAll(gear => gear.Id == id)];

    /// <summary>Where it would merge, or else where there is room for it.</summary>
    static DragAim? FindAim(Gear gear)
    {
        if (gear.IsDestroyed) return null;
        if (Content.Gears.Find(other => other != gear && gear.CanMerged(other)) is { } twin) return Onto(gear, twin);
        foreach (var cell in Content.GetUnlockedPositions().OrderBy(static cell => cell.Y).ThenBy(static cell => cell.X))
        {
            Vector2Int[] cells = [.. gear.PlacementPoints.Select(point => point + cell)];
            if (cells.All(static at => Content.IsUnlocked(at) && !Content.TryGetGearAt(at, out _))) return new(gear, Content.GetDropWorldPosition(gear, cells), gear.BagCell);
        }
        return null;
    }

    static DragAim Onto(Gear gear, Gear twin) => new(gear, twin.Object.WorldPosition, twin.Object.WorldScale.X, gear.MergeTo);

    // ---- guidance ----

    /// <summary>Ends when it lies in the bag, or can't.</summary>
    public async Task ForceMoveGearToBag(Gear gear)
    {
        Hand.Pull(() => FindAim(gear));
        await Frame.Until(() => gear.IsDestroyed || gear.InBag || (Gear.DraggingGear is null && FindAim(gear) is null));
        Hand.Hide();
    }

    /// <summary>Ends when both have become one, or one of them something else.</summary>
    public async Task WaitUntil2ItemsMerged(Gear first, Gear second, Action<bool>? onGearDragging = null)
    {
        // What lies in the bag stays there.
        var (target, source) = second.InBag ? (second, first) : (first, second);
        Hand.Pull(() => target.IsDestroyed || source.IsDestroyed ? null : Onto(source, target));
        var wasDragging = false;
        await Frame.Until(() =>
        {
            var isDragging = Gear.DraggingGear is not null;
            if (isDragging != wasDragging) onGearDragging?.Invoke(wasDragging = isDragging);
            return target.IsDestroyed || source.IsDestroyed;
        });
        Hand.Hide();
    }

    /// <summary>Leads everything that has a place into the bag.</summary>
    async Task EmptyShelf()
    {
        while (!IsShelfClear)
        {
            if (Shelf.GetAllGears().Find(static gear => FindAim(gear) is not null) is { } next) await ForceMoveGearToBag(next);
            else await Frame.Next();
        }
    }

    /// <summary>Waits for the same, and only reminds who does nothing.</summary>
    async Task WaitForEmptyShelf()
    {
        HighlightItemWhenIdle(true);
        await Frame.Until(static () => IsShelfClear);
        HighlightItemWhenIdle(false);
    }

    /// <summary>One button takes all traits, and costs nothing this once.</summary>
    public void OfferAllTraits(TraitShopRerollView buttons) => _withheld.Take(
        () =>
        {
            Globals.OverrideTakeAllBuffCost = new(ResourceId.Gems, 0);
            buttons.SetTakeAllPrice(Globals.OverrideTakeAllBuffCost);
            buttons.ActiveButtons(false);
            buttons.ActiveTakeAllPlainTextButton(true);
        },
        () =>
        {
            Globals.OverrideTakeAllBuffCost = null;
            buttons.ActiveTakeAllPlainTextButton(false);
            buttons.ActiveButtons(true);
        });

    public void HighlightItemWhenIdle(bool on) => (_nudges, _nudgeTime) = (on, Time.UnscaledNow + IdleTime);

    void NudgeIdleShelf()
    {
        if (Input.Held) _nudgeTime = Time.UnscaledNow + IdleTime;
        if (!_nudges || Time.UnscaledNow < _nudgeTime) return;
        _nudgeTime = Time.UnscaledNow + NudgeEvery;
        foreach (var gear in Shelf.GetAllGears()) gear.Look.Nod(1.4f);
    }
}
