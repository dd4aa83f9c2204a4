namespace Game;

/// <summary>Where save files lie; reads, writes and deletes single ones. The profile writes through <see cref="LocalSaveService"/>.</summary>
public static class SaveLoadManager
{
    /// <summary>For all files that are read and written here. The save manager sets the one of the profile.</summary>
    public static ISaveLoadManagerMethod SaveLoadMethod { get; set; } = new SaveLoadManagerMethodJsonEncrypted(new());

    static string SaveRoot => Engine.Current.Options.DataFolder + "/DOVizo";

    public static string DetermineSavePath(string folderName) => $"{SaveRoot}/{PlainName(folderName)}/";

    public static void Save(object saveObject, string fileName, string folderName) =>
        AtomicFile.Write(DetermineSavePath(folderName) + PlainName(fileName), SaveLoadMethod.Save(saveObject));

    /// <summary>Null when there is no such file, or when it isn't one of the method.</summary>
    public static object? Load(Type objectType, string fileName, string folderName)
    {
        var path = DetermineSavePath(folderName) + PlainName(fileName);
        return File.Exists(path) ? SaveLoadMethod.Load(objectType, File.ReadAllBytes(path)) : null;
    }

    /// <summary>Also deletes a companion of the same name with the ending ".meta".</summary>
    public static void DeleteSave(string fileName, string folderName)
    {
        var path = DetermineSavePath(folderName) + PlainName(fileName);
        if (!Directory.Exists(DetermineSavePath(folderName))) return;
        File.Delete(path);
        File.Delete(path + ".meta");
    }

    public static void DeleteSaveFolder(string folderName) => DeleteFolder(DetermineSavePath(folderName).TrimEnd('/'));
    public static void DeleteAllSaveFiles() => DeleteFolder(SaveRoot);

    static void DeleteFolder(string path)
    {
        if (!Directory.Exists(path)) return;
        // Links are deleted, never followed.
        var files = new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint };
        foreach (var file in Directory.EnumerateFiles(path, "*", files)) File.SetAttributes(file, FileAttributes.Normal);
        Directory.Delete(path, recursive: true);
        File.Delete(path + ".meta");
    }

    // A name with a path in it could reach files that are none of ours.
    static string PlainName(string name) =>
        name is "" or "." or ".." || name.AsSpan().ContainsAny('/', '\\', ':') ? throw new ArgumentException($"'{name}' is no plain name") : name;
}
