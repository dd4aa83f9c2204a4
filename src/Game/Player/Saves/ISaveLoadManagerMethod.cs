namespace Game;

/// <summary>How an object becomes the content of a file, and back.</summary>
public interface ISaveLoadManagerMethod
{
    byte[] Save(object objectToSave);
    /// <summary>Null when the file isn't one of this method.</summary>
    object? Load(Type objectType, byte[] saveFile);
}
