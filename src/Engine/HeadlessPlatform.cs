namespace Toybox;

/// <summary>A machine without window, browser or clipboard of its own: for tests, tools and pictures.</summary>
public sealed class HeadlessPlatform : IPlatform
{
    public string? OpenedAddress { get; private set; }
    public string Clipboard { get; set; } = "";
    public bool QuitRequested { get; private set; }
    public bool KeepsScreenAwake { get; set; }

    public bool OpenAddress(string address)
    {
        OpenedAddress = address;
        return true;
    }

    public bool OpenNetworkSettings() => false;

    public void RequestQuit() => QuitRequested = true;
    public void ReleaseMemory() { }
}
