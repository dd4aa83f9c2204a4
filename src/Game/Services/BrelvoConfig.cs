/// <summary>What the publisher's services are started with.</summary>
public class BrelvoConfig
{
    public const string LanguageKey = "bv_override_language";

    public string appKey = "";
    public BrelvoLanguage overrideSystemLanguage = (BrelvoLanguage)Preferences.GetInt(LanguageKey);
    public int overrideAnalyticSegment = -1;
    /// <summary>Where the publisher's own overlays stand: above everything of the game.</summary>
    public int canvasSortingOrder = 10_000;
}
