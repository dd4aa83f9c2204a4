namespace Game;

// What others ask the home to show next time.
public partial class PostHomeOpenScreens
{
    static PostHomeOpenScreens() => Engine.Changed += static () => ShouldOfferAdsRemoval = false;

    internal static bool ShouldOfferAdsRemoval { get; set; }

    public static void SetShouldOfferAdsRemoval() => ShouldOfferAdsRemoval = true;
}
