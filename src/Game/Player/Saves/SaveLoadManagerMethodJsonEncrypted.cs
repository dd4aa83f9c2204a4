using System.Security.Cryptography;

namespace Game;

/// <summary>The method of every file of the profile: encrypted JSON.</summary>
public class SaveLoadManagerMethodJsonEncrypted(SaveSettings settings) : SaveLoadManagerEncrypter(settings), ISaveLoadManagerMethod
{
    readonly SaveLoadManagerMethodJson _json = new();

    public byte[] Save(object objectToSave) => Encrypt(Serialize(objectToSave));

    /// <summary>The first half of <see cref="Save"/>, for the thread that may change the object. <see cref="SaveLoadManagerEncrypter.Encrypt"/> can follow on any.</summary>
    public byte[] Serialize(object objectToSave) => _json.Save(objectToSave);

    /// <exception cref="CryptographicException">Another key, or a damaged file.</exception>
    public object? Deserialize(Type objectType, byte[] saveFile) => _json.Load(objectType, Decrypt(saveFile));

    public void WarmUp(IEnumerable<Type> types)
    {
        _json.WarmUp(types);
        Encrypt([]);
    }

    public object? Load(Type objectType, byte[] saveFile)
    {
        try
        {
            return Deserialize(objectType, saveFile);
        }
        catch (CryptographicException error)
        {
            Log.Error($"[SaveLoadManager] Encryption key error: {error.Message}");
            return null;
        }
    }
}
