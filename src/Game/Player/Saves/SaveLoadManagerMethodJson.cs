using System.Text;
using Newtonsoft.Json;

namespace Game;

/// <summary>Compact JSON. Lists and records that a constructor made are filled in place; what a file doesn't mention stays as the constructor left it.</summary>
public class SaveLoadManagerMethodJson : ISaveLoadManagerMethod
{
    static readonly UTF8Encoding WithoutMark = new(encoderShouldEmitUTF8Identifier: false);

    // A file never says which types are made from it, nor points to other parts of itself.
    static readonly JsonSerializer Serializer = JsonSerializer.Create(new()
    {
        ContractResolver = new PrivateResolver(),
        TypeNameHandling = TypeNameHandling.None,
        MetadataPropertyHandling = MetadataPropertyHandling.Ignore,
        CheckAdditionalContent = true,
    });

    public byte[] Save(object objectToSave)
    {
        var buffer = new MemoryStream();
        using (var writer = new StreamWriter(buffer, WithoutMark)) Serializer.Serialize(writer, objectToSave);
        return buffer.ToArray();
    }

    public object? Load(Type objectType, byte[] saveFile)
    {
        using var reader = new JsonTextReader(new StreamReader(new MemoryStream(saveFile), Encoding.UTF8));
        return Serializer.Deserialize(reader, objectType);
    }
}
