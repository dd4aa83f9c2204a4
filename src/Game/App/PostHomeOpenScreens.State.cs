/*
 * Keeps three requests for the home in static properties, so callers can set them without holding
 * an instance. Each stays set until it is overwritten or the engine changes.
 */
namespace Game;

// What others ask the home to show next time.
public partial class PostHomeOpenScreens
{
    /// <summary>
    /// Statics outlive an engine, so a request from the last one would otherwise show up in the
    /// next.
    /// </summary>
    static PostHomeOpenScreens() => Engine.Changed += static () => (ShouldOfferAdsRemoval, ShouldShowRatingPopup, ChapterPackOffer) = (false, false, ChapterPackOfferLogic.None);

    internal static bool ShouldOfferAdsRemoval { get; set; }
    internal static bool ShouldShowRatingPopup { get; set; }
    /// <summary>Which chapter pack to offer.</summary>
    internal static ChapterPackOfferLogic ChapterPackOffer { get; set; }

    public static void SetShouldOfferAdsRemoval() => ShouldOfferAdsRemoval = true;
    public static void SetShowRatingPopup() => ShouldShowRatingPopup = true;
    public static void SetShouldOfferChapterPack(ChapterPackOfferLogic logic) => ChapterPackOffer = logic;
}
