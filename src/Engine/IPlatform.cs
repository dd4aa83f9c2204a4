namespace Toybox;

/// <summary>What the game may ask of the machine it runs on. Everything else goes through the engine.</summary>
public interface IPlatform
{
    /// <summary>Opens an http(s) address in the player's browser. Other schemes are refused.</summary>
    bool OpenAddress(string address);
    /// <summary>Shows the system's own page for networks. False where there is none.</summary>
    bool OpenNetworkSettings();
    string Clipboard { get; set; }
    /// <summary>Asks the program to close; saves come first.</summary>
    void RequestQuit();
    /// <summary>Keeps screen savers away while something is worth watching.</summary>
    bool KeepsScreenAwake { get; set; }
    /// <summary>Gives back what a scene has left behind. That takes the time of some frames, so it belongs where nobody sees them.</summary>
    void ReleaseMemory();
}
