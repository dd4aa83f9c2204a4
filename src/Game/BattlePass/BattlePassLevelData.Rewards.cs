/*
 * Splits a level's price text into currency and amount, and picks the reward id that belongs to a
 * track's name.
 */
using Game.BattlePass;

namespace Game.Data;

public partial struct BattlePassLevelData
{
    /// <summary>Fills the last two columns from the price, "id|amount".</summary>
    public void CachePurchaseValue()
    {
        // "7|250" gives type 7 and value 250; "x|250" falls back to gems and "7|x" to 0. Without
        // exactly two parts both columns stay as they were. This is a struct, so a call on a copy
        // leaves the stored row unchanged.
        var parts = Level_Price.Split('|');
        if (parts.Length != 2) return;
        CurrencyTypePurchaseLevel = int.TryParse(parts[0], CultureInfo.InvariantCulture, out var type) ? type : ResourceId.Gems;
        CurrencyValuePurchaseLevel = int.TryParse(parts[1], CultureInfo.InvariantCulture, out var value) ? value : 0;
    }

    /// <param name="trackType">As the season's events call it.</param>
    public readonly int RewardIdOf(string trackType) => trackType switch
    {
        BattlePassTracking.TrackTypeFree => Free_Reward_ID,
        BattlePassTracking.TrackTypePremium => Premium_Reward_ID,
        BattlePassTracking.TrackTypeLuxury => Luxury_Reward_ID,
        BattlePassTracking.TrackTypeExtra => Extra_Reward_ID,
        _ => -1,
    };
}
