/// <summary>Starts the publisher's services, once, when the program starts.</summary>
public static class BrelvoApp
{
    static BrelvoApp() => Engine.Changed += static () => (notificationsEnabled, purchasesEnabled, appKey) = (true, false, "");

    public static bool notificationsEnabled = true;
    public static bool purchasesEnabled;

    /// <summary>Comes from the program's settings and belongs in no log.</summary>
    public static string appKey = "";

    public static void init() => Brelvo.init(new() { appKey = appKey });
}
