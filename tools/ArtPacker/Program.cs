using Mislaid.ArtPacker;

var root = AppContext.BaseDirectory;
while (root is not null && !File.Exists(Path.Combine(root, "Mislaid.slnx"))) root = Path.GetDirectoryName(root);
if (root is null) { Console.Error.WriteLine("The art packer works inside the game's repository"); return 1; }
try
{
    var faults = new ArtBuild(root, new(ArtCache.UserFolder)).Run();
    foreach (var fault in faults) Console.Error.WriteLine(fault);
    return faults.Count > 0 ? 1 : 0;
}
catch (ArtException error)
{
    Console.Error.WriteLine($"ArtPacker: error ART2: {error.Message}");
    return 1;
}
