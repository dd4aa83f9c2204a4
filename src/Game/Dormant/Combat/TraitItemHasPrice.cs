/*
 * Build hangs a price tag on the card, Initialize fills it from the buff, and Take charges the
 * combat gold before it runs the base class's Take.
 */
namespace Game.Combat;

/// <summary>A trait for a shop in which they cost the run's gold.</summary>
public sealed class TraitItemHasPrice : TraitItem
{
    readonly PriceTag _price = new(46) { Anchor = Anchor.Bottom, Y = 20 };

    static OwnedResourceEntity Gold => Globals.PlayerInfo.CombatGold;

    public static UiObject Build(Action<TraitItem> onGet)
    {
        var item = new TraitItemHasPrice { OnGetCallback = onGet };
        item.Card.Add(item._price);
        return item.Place();
    }

    public override void Initialize(BuffData buffData, Unit player)
    {
        base.Initialize(buffData, player);
        _price.Show(new(ResourceId.CombatGold, buffData.Price));
    }

    public override void Take()
    {
        // Gold equal to the price is enough; with less, nothing is charged or taken.
        if (Gold.Value < BuffData.Price) return;
        Globals.PlayerInfo.ReceiveResource(ResourceId.CombatGold, -BuffData.Price, Globals.RewardPlacement);
        base.Take();
        Object.Active = false;
    }

    /// <summary>
    /// Compared anew in each late update, so spending gold elsewhere dims the card too.
    /// </summary>
    protected override void OnLateUpdate() => _price.Alpha = Gold.Value >= BuffData.Price ? 1 : .5f;
}
