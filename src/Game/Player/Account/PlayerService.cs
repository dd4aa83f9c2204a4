/*
 * Holds the account in use and signs it in. SignIn ends at once if a player is known; otherwise it
 * tries until one is, and after a failure waits a second and then for the internet.
 */
namespace WendleServices;

public static class PlayerService
{
    /// <summary>
    /// A change of engine drops any account set before.
    /// </summary>
    static PlayerService() => Engine.Changed += static () => Account = new DeviceAccount();

    public static IPlayerAccount Account { get; set; } = new DeviceAccount();

    public static string PlayerId => Account.PlayerId;

    /// <summary>Ends when the player is signed in, however long that takes.</summary>
    public static async Task SignIn()
    {
        while (!Account.IsSignedIn)
        {
            try
            {
                await Account.SignInAnonymously();
                Log.Info($"Signed in, player id: {PlayerId}");
            }
            catch (Exception error)
            {
                Log.Error($"Sign in fail: {error.Message}");
                await Frame.RealSeconds(1);
                await NetworkTime.WaitInternet();
            }
        }
    }
}
