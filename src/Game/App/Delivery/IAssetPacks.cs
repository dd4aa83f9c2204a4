namespace Game;

/// <summary>Parts of the game that a store brings after the installation.</summary>
public interface IAssetPacks
{
    bool CoreDownloaded { get; }
    IReadOnlyList<string> CoreNames { get; }

    /// <param name="report">Called for each pack whenever its state changes.</param>
    /// <exception cref="InvalidOperationException">There is no such store on this device.</exception>
    void Download(IReadOnlyList<string> names, Action<AssetPackReport> report);

    /// <summary>Null when the pack isn't there.</summary>
    string? GetPath(string name);

    /// <summary>Asks the player whether the download may cost money.</summary>
    Task<bool> RequestMobileData();
}
