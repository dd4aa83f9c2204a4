namespace Game;

/// <summary>A price for dark strips: what the player has, and what it takes. What is short is red.</summary>
sealed class GearCurrencyView : Row
{
    readonly Image Icon = new(null, 60);
    readonly Label amount = new("", Style.Number with { Size = 42 });

    public GearCurrencyView(ResourceRequireData cost) : base("Cost", 12)
    {
        Add(Icon);
        Add(amount);
        Init(cost.Id, cost.Owned.Value, cost.Value);
    }

    public void Init(int id, int currentResourceValue, int value)
    {
        Icon.Key = Database.GetResource<ResourceEntityHasVisual>(id)?.IconName;
        var owned = LargeNumberFormatterFloat.Format(currentResourceValue);
        if (currentResourceValue < value) owned = $"<color={Palette.CoralLight}>{owned}</color>";
        amount.Text = $"{owned}/{LargeNumberFormatterFloat.Format(value)}";
    }
}
