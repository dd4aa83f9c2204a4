namespace Game.Combat;

/// <summary>How the parts of a bag hear of each other. The scene calls it before any of them starts.</summary>
public static class BagConnections
{
    /// <param name="saved">Has the first word when there is one; if it fails, the fresh bag is built.</param>
    public static void Connect(Bag bag, BagLayoutManager layouts, BagNewSlotManager slots, GameplayBagInitializer fresh, GameplayBagSaveInitializer? saved)
    {
        layouts.OnLayoutCreatedEvent += bag.SetLayout;
        Connect(bag, slots, fresh);
        if (saved is null) return;
        Connect(bag, slots, saved);
        fresh.Object.Active = false;
        saved.OnFailed += () => fresh.Object.Active = true;
    }

    static void Connect(Bag bag, BagNewSlotManager slots, GameplayBagInitializer initializer)
    {
        initializer.OnCreateSquareEvent += bag.AddSquare;
        initializer.OnCreateNewSlotEvent += slots.AddNewSlots;
        initializer.OnCompleted += bag.Initialize;
        initializer.OnCompleted += slots.Initialize;
    }
}
