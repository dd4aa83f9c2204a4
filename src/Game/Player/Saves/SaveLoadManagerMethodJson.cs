using System.Collections;
using System.Runtime.CompilerServices;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Game;

/// <summary>Compact JSON. Lists and records that a constructor made are filled in place; what a file doesn't mention stays as the constructor left it.</summary>
public class SaveLoadManagerMethodJson : ISaveLoadManagerMethod
{
    // Long enough for the runtime to compile the loops over lists for good.
    const int LongList = 3000;

    static readonly UTF8Encoding WithoutMark = new(encoderShouldEmitUTF8Identifier: false);

    // One wrong bit in an encrypted file makes noise of a whole block, which is hardly ever a text. Put up with, it would pass for a name or a value.
    static readonly UTF8Encoding Strict = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    // A file never says which types are made from it, nor points to other parts of itself.
    static readonly JsonSerializerSettings Settings = new()
    {
        ContractResolver = new PrivateResolver(),
        TypeNameHandling = TypeNameHandling.None,
        MetadataPropertyHandling = MetadataPropertyHandling.Ignore,
        CheckAdditionalContent = true,
    };

    static readonly JsonSerializer Serializer = JsonSerializer.Create(Settings);

    public byte[] Save(object objectToSave)
    {
        var buffer = new MemoryStream();
        using (var writer = new StreamWriter(buffer, WithoutMark)) Serializer.Serialize(writer, objectToSave);
        return buffer.ToArray();
    }

    /// <summary>Writes one of everything that these types hold, for nobody. The first time costs milliseconds that no frame has; any thread may do it.</summary>
    public void WarmUp(IEnumerable<Type> types)
    {
        var known = new HashSet<Type>();
        var left = new Stack<Type>(types);
        while (left.TryPop(out var type))
        {
            if (!known.Add(type)) continue;
            var contract = Serializer.ContractResolver.ResolveContract(type);
            if (contract is JsonArrayContract { CollectionItemType: { } item }) left.Push(item);
            if (contract is JsonObjectContract record)
                foreach (var member in record.Properties)
                    if (!member.Ignored) left.Push(member.PropertyType!);
            Save(Sample(contract));
        }
    }

    /// <summary>A null says nothing: a member keeps what the constructor gave it, and lists have none. So nobody has to expect one.</summary>
    public object? Load(Type objectType, byte[] saveFile)
    {
        using var reader = new JsonTextReader(new StreamReader(new MemoryStream(saveFile), Strict));
        var serializer = JsonSerializer.Create(Settings);
        serializer.NullValueHandling = NullValueHandling.Ignore;
        // Where a number should stand in a list.
        serializer.Error += (_, fault) => fault.ErrorContext.Handled = reader.TokenType == JsonToken.Null && fault.ErrorContext.Error is JsonSerializationException;
        return serializer.Deserialize(reader, objectType);
    }

    static object Sample(JsonContract contract)
    {
        var type = contract.UnderlyingType;
        if (type == typeof(string)) return "-";
        if (type.IsArray) return Array.CreateInstance(type.GetElementType()!, 1);
        var sample = contract.DefaultCreator?.Invoke() ?? RuntimeHelpers.GetUninitializedObject(type);
        if (sample is IList list && contract is JsonArrayContract { CollectionItemType: { } item })
            for (var i = 0; i < LongList; i++) list.Add(RuntimeHelpers.GetUninitializedObject(item));
        return sample;
    }
}
