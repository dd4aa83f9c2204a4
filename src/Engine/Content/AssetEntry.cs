/*
 * Holds one asset's claims, error and load, which starts when Loading is first read.
 */
namespace Toybox;

sealed class AssetEntry(string key, Func<AssetEntry, Task<object?>> load)
{
    Task<object?>? _loading;

    public string Key => key;
    public int Claims { get; set; }
    public string? Error { get; set; }
    public Task<object?> Loading => _loading ??= load(this);
}
