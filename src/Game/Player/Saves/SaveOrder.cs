namespace Game;

/// <param name="ObjectToSave">The living record: it is written as it is at the flush.</param>
public readonly record struct SaveOrder(string FileName, object ObjectToSave);
