namespace Game;

public static partial class Helper
{
    public static float SumOf(IEnumerable<IStatHolder> statHolders, StatName statName, Stat.GetValueCustomDelegate? filter = null) =>
        statHolders.Sum(holder => holder.GetValue(statName, filter));

    /// <summary>Reads an effect that changes a stat: which one, how, and by how much.</summary>
    public static void GetStatFromEffectParam(EffectParams effectParams, out int id, out ModificationType modificationType, out float value)
    {
        id = (int)effectParams.GetFloat(0);
        modificationType = (ModificationType)(int)effectParams.GetFloat(1);
        value = effectParams.GetFloat(2);
    }

    public static bool IsValid([NotNullWhen(true)] OwnedResourceEntity? resource) => resource is { ResourceId: > 0 };
    public static bool IsValid([NotNullWhen(true)] OwnedItemEntity? resource) => resource is { ItemId: > 0 };

    /// <summary>So close to a whole number that decimals would only disturb.</summary>
    public static bool AlreadyRounded(float value) => MathF.Abs(value - MathF.Round(value)) < .1f;

    /// <summary>The colours of a rarity.</summary>
    public static Tone GetRarityInfo(Rarity rarity) => Tone.Rarity((int)rarity);
}
