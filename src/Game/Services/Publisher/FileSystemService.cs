namespace BrelvoInternal;

/// <summary>A file of the publisher's services in the player's folder.</summary>
public sealed class FileSystemService(string fileName)
{
    static readonly Lock Writing = new();

    public static string Folder => Engine.Current.Options.DataFolder;
    public string FullPath { get; } = Path.Combine(Folder, fileName);

    /// <summary>Whole or not at all: what stands half written would count as loaded for ever.</summary>
    public void SaveFile(byte[] data)
    {
        try
        {
            lock (Writing)
            {
                var draft = FullPath + ".part";
                File.WriteAllBytes(draft, data);
                File.Move(draft, FullPath, overwrite: true);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Error($"[Publisher] {fileName} was not written: {error.Message}"); }
    }
}
