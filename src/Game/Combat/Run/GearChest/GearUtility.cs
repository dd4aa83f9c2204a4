namespace Game.Combat;

public static class GearUtility
{
    const float RestOfNewGears = .5f;

    /// <summary>Makes a new gear, which can't be touched yet, and tells it.</summary>
    public static Gear Create(GearData gearData, Unit owner, Action<Gear>? onCreated)
    {
        var gear = gearData.CreateInstance(owner, increaseMastery: true).Require<Gear>();
        PreventGearInteractionIn(gear, RestOfNewGears);
        onCreated?.Invoke(gear);
        return gear;
    }

    /// <param name="seconds">Of game time.</param>
    public static void PreventGearInteractionIn(Gear gear, float seconds)
    {
        gear.SetInteractable(false);
        gear.Run(async () =>
        {
            await Frame.Seconds(seconds);
            gear.SetInteractable(true);
        });
    }
}
