/// <summary>Starts the publisher's services, once, when the program starts.</summary>
public static class BrelvoApp
{
    public static bool notificationsEnabled = true;
    public static bool purchasesEnabled;

    /// <summary>Comes from the program's settings and belongs in no log.</summary>
    public static string appKey = "";

    public static void init() => Brelvo.init(new() { appKey = appKey });
}
