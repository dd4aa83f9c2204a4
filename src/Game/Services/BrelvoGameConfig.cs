/// <summary>What the publisher can tune from afar, and what counts without a word from there.</summary>
public class BrelvoGameConfig
{
    public int InterAdsStartLevel { get; set; } = 3;
    public int OfferAdsRemovalAtLevel { get; set; } = 4;
    public int AdsRemovalRepeatOfferAfterInterCount { get; set; } = 3;
    public int InterAdsAfterBossStartLevel { get; set; } = 8;
    public int PackCardLifeTimeDiscountActive { get; set; }
    public int PackMidasLifeTimeDiscountActive { get; set; }
    public int PackCardLifeTimeDiscountAfterDays { get; set; } = 7;
    public int PackMidasLifeTimeDiscountAfterDays { get; set; } = 7;
    public int DeveloperMode { get; set; }
}
