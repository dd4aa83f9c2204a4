using System.Security.Cryptography;
using System.Text;

namespace Game;

/// <summary>Locks files with AES. The key and the first block's mask come from the settings alone, so the same content always gives the same file.</summary>
public abstract class SaveLoadManagerEncrypter(SaveSettings settings)
{
    const int Rounds = 1000, KeySize = 32, MaskSize = 16;

    readonly Lazy<byte[]> _secret = new(() => Rfc2898DeriveBytes.Pbkdf2(
        Encoding.UTF8.GetBytes(settings.EncryptionKey), Encoding.ASCII.GetBytes(settings.SaltText), Rounds, HashAlgorithmName.SHA1, KeySize + MaskSize));

    public byte[] Encrypt(byte[] content)
    {
        using var aes = CreateAes();
        return aes.EncryptCbc(content, Mask);
    }

    /// <exception cref="CryptographicException">Another key, or a damaged file.</exception>
    public byte[] Decrypt(byte[] file)
    {
        using var aes = CreateAes();
        return aes.DecryptCbc(file, Mask);
    }

    ReadOnlySpan<byte> Mask => _secret.Value.AsSpan(KeySize);

    Aes CreateAes()
    {
        var aes = Aes.Create();
        aes.Key = _secret.Value[..KeySize];
        return aes;
    }
}
