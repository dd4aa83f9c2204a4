namespace Game;

public class CurrencyData : ResourceEntityHasVisual
{
    /// <summary>Where the refill stops. Other gains may go beyond it.</summary>
    public int Limit { get; init; }
    /// <summary>What a player owns of it at first.</summary>
    public int Default { get; init; }
    /// <summary>Minutes for each unit.</summary>
    public int AutoRefillTime { get; init; }
    public int RefillValue { get; init; }

    public bool Refillable => RefillValue > 0 && AutoRefillTime > 0;

    public int GetLimit() => Id == ResourceId.Energy ? Limit + IResourceProfile.Current.GetStat(StatName.MaxEnergyBonus).IntValue : Limit;
}
