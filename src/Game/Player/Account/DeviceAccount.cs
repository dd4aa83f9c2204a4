namespace WendleServices;

/// <summary>One player for each device, who is always at home: no network is needed.</summary>
public sealed class DeviceAccount : IPlayerAccount
{
    const string Key = "player_id";

    public bool IsSignedIn => Preferences.Has(Key);
    public string PlayerId => Preferences.GetText(Key);

    public Task SignInAnonymously()
    {
        Preferences.Set(Key, Guid.NewGuid().ToString("N"));
        return Task.CompletedTask;
    }
}
