namespace WendleServices;

public static class WendleServices
{
    public static void ShowRatingPopup()
    {
        Log.Info("Show Rating Popup");
        Brelvo.showRateAppPopup();
    }

    public static void EnablePremium() => Brelvo.enablePremium();
    public static void DisablePremium() => Brelvo.disablePremium();
    public static bool HasAdsRemoval1() => Brelvo.isPremium;

    // ---- contexts of events ----

    public static string CostToJson(int id, int amount) => $$"""{"resource_id":{{id}},"amount":{{amount}}}""";
    public static string CostToJson<T>(IEnumerable<T> values, Func<T, (int id, int amount)> parse) =>
        $"[{string.Join(',', values.Select(value => { var (id, amount) = parse(value); return CostToJson(id, amount); }))}]";

    /// <param name="m">The mode: <see cref="TrackingServices.MODE_CONTEXT_MAIN"/>, or the dungeons' with an id.</param>
    /// <param name="l">The chapter, or the dungeon's level.</param>
    /// <param name="ch">The chunk.</param>
    public static string GetEvtModeContext(string m, int l, int ch) => $$"""{"m":"{{m}}","l":{{l}},"ch":{{ch}}}""";
}
