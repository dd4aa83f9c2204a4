namespace Game;

/// <summary>Where save files lie, and how they are deleted.</summary>
public static class SaveLoadManager
{
    static string SaveRoot => Engine.Current.Options.DataFolder + "/DOVizo";

    public static string DetermineSavePath(string folderName) => $"{SaveRoot}/{PlainName(folderName)}/";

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
