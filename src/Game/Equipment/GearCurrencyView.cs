namespace Game;

/// <summary>A price for dark strips: what the player has, and what it takes. What is short is red.</summary>
static class CostLabel
{
    public static Row Build(ResourceRequireData cost) => new(12)
    {
        Children =
        [
            new Image(Database.GetResource<ResourceEntityHasVisual>(cost.Id)?.IconName, 60),
            new Label($"{LargeNumberFormatterFloat.Format(cost.Owned.Value)}/{LargeNumberFormatterFloat.Format(cost.Value)}", Style.Number with { Size = 42, Color = cost.IsEnough ? SKColors.White : Palette.CoralLight }),
        ],
    };
}
