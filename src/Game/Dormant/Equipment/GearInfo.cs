/*
 * Keeps a gear's data and the player's entry for it as a pair: the public overloads store both and
 * switch the object on before they call the abstract UpdateGearInfo, which can therefore rely on
 * them.
 */
namespace Game;

/// <summary>A card that shows a gear of the player's.</summary>
public abstract class GearInfo : Component
{
    public GearData? Data { get; private set; }
    public OwnedItemEntity? OwnedGear { get; private set; }

    public void UpdateGearInfo(GearData data, OwnedItemEntity owned)
    {
        (Data, OwnedGear, Object.Active) = (data, owned, true);
        UpdateGearInfo();
    }

    public void UpdateGearInfo(GearInfo other)
    {
        // A card that lacks either value is ignored, and this one stays as it was.
        if (other is { Data: { } data, OwnedGear: { } owned }) UpdateGearInfo(data, owned);
    }

    protected abstract void UpdateGearInfo();

    public virtual void Clear() => (Data, OwnedGear, Object.Active) = (null, null, false);
}
