/*
 * Turns what the player gains, spends and improves into Brelvo events and keeps no state of its
 * own. Gold, gems and energy come as one signed amount: its sign picks the income or the outcome
 * event, the size is sent without the sign, and zero sends nothing. Gears work otherwise: the
 * caller picks the direction by the method, and the gear's id becomes part of the event's name, so
 * gear 12 gives "gear_12_income".
 */
namespace WendleServices;

// What the player gains, spends and improves.
public static partial class TrackingServices
{
    /// <summary>Gold.</summary>
    /// <param name="amount">What was added, or taken when it is negative.</param>
    public static void SendSoftCurrency(long amount, long total, string placement)
    {
        // An amount of -30 that leaves a total of 70 is sent as an outcome of 30 with the total
        // 70.
        if (amount > 0) Brelvo.trackSoftIncome(amount, total, placement);
        else if (amount < 0) Brelvo.trackSoftOutcome(-amount, total, placement);
    }

    /// <summary>Gems.</summary>
    public static void SendHardCurrency(long amount, long total, string placement)
    {
        if (amount > 0) Brelvo.trackHardIncome(amount, total, placement);
        else if (amount < 0) Brelvo.trackHardOutcome(-amount, total, placement);
    }

    public static void SendEnergy(long amount, long total, string placement)
    {
        // Here the direction is in the event's name: 5 gives "energy_income" with 5, and -5 gives
        // "energy_outcome" with 5.
        if (amount != 0) Brelvo.trackEvent(amount > 0 ? "energy_income" : "energy_outcome", Math.Abs(amount), total, placement);
    }

    /// <summary>
    /// The cost is passed on as the text that it is, so the caller has to build it as JSON first.
    /// </summary>
    public static void SendEquipmentUpgraded(int level, string equipmentId, string costJson) => Brelvo.trackEvent("equipment_upgraded", level, equipmentId, costJson);
    public static void SendEquipmentFused(string newEquipmentId, string consumedItemsJson) => Brelvo.trackEvent("equipment_fused", newEquipmentId, consumedItemsJson);
    public static void SendEquipmentEquipped(string equipmentId, string slot) => Brelvo.trackEvent("equipment_equipped", equipmentId, slot);
    public static void SendEquipmentUnequipped(string equipmentId, string slot) => Brelvo.trackEvent("equipment_unequipped", equipmentId, slot);

    public static void SendTalentUpgraded(int level, string talentId, string costJson) => Brelvo.trackEvent("talent_upgraded", level, talentId, costJson);
    public static void SendSpecialTalentUpgraded(int level, string talentId, string costJson) => Brelvo.trackEvent("special_talent_upgraded", level, talentId, costJson);

    /// <param name="source">One of the GEAR_SOURCE names.</param>
    /// <param name="gearContext">Not sent.</param>
    public static void SendGearIncome(int gearId, int amountChange, int currentAmount, string source, string gearContext) =>
        Brelvo.trackEvent($"gear_{gearId}_income", amountChange, currentAmount, source);
    /// <param name="source">One of the GEAR_SOURCE names.</param>
    /// <param name="gearContext">Not sent.</param>
    public static void SendGearOutcome(int gearId, int amountChange, int currentAmount, string source, string gearContext) =>
        Brelvo.trackEvent($"gear_{gearId}_outcome", amountChange, currentAmount, source);
}
