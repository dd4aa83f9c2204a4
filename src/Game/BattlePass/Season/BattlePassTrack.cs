namespace Game.BattlePass;

/// <summary>One of a season's tracks of rewards.</summary>
/// <param name="Type">As the season's events call it.</param>
/// <param name="Name">What the player reads.</param>
public sealed record BattlePassTrack(string Type, string Name, Tone Tone)
{
    public static readonly BattlePassTrack Free = new(BattlePassTracking.TrackTypeFree, "BATTLEPASS/Free", Tone.Cream);
    public static readonly BattlePassTrack Premium = new(BattlePassTracking.TrackTypePremium, "BATTLEPASS/Premium", Tone.Gold);
    public static readonly BattlePassTrack Luxury = new(BattlePassTracking.TrackTypeLuxury, "BATTLEPASS/Luxury", Tone.Rarity(3));

    public static BattlePassTrack[] Of(BattlePassBundleData season) => season.Is_Luxury ? [Free, Premium, Luxury] : [Free, Premium];

    public bool IsOwned(BattlePassPayload payload) => this == Free || (this == Premium ? payload.HasPremiumPurchased : payload.HasLuxuryPurchased);

    public bool IsClaimed(BattlePassPayload payload, int level) =>
        this == Free ? payload.HasFreeClaimed(level) : this == Premium ? payload.HasPremiumClaimed(level) : payload.HasLuxuryClaimed(level);

    /// <summary>Only notes the claim.</summary>
    public void Claim(BattlePassPayload payload, int level)
    {
        if (this == Free) payload.ClaimFree(level);
        else if (this == Premium) payload.ClaimPremium(level);
        else payload.ClaimLuxury(level);
    }

    /// <summary>The season has it from now on.</summary>
    public void Purchase(BattlePassPayload payload)
    {
        if (this == Premium) payload.PurchasePremium();
        else if (this == Luxury) payload.PurchaseLuxury();
    }

    /// <summary>What the store sells it as; null for the free one.</summary>
    public ShopPackData? PackOf(BattlePassBundleData season) =>
        Database.AllShopPacks.GetValueOrDefault(this == Premium ? season.Buy_Shop_ID : this == Luxury ? season.Luxury_Buy_Shop_ID : 0);
}
