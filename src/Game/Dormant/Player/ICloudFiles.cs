namespace WendleServices;

/// <summary>The player's files on a server. Each operation throws when it doesn't succeed.</summary>
public interface ICloudFiles
{
    Task<byte[]> Load(string fileName);
    Task Save(string fileName, byte[] content);
    Task Delete(string fileName);
}
