/*
 * Checks the arguments, finds the repository and runs the build, then draws a contact sheet if
 * asked to. Faults go to the error stream and end the run with 1 before any sheet is drawn.
 */
using Mislaid.ArtPacker;

const string usage = """
    Packs the game's art into out/art; the build calls it.
      --sheet FILE.png [PART]  then draws all sprites and landscapes whose key contains PART
    """;

if (args is not ([] or ["--sheet", _] or ["--sheet", _, _])) { Console.Error.WriteLine(usage); return 1; }
if (Repository.Find() is not { } root) { Console.Error.WriteLine("The art packer works inside the game's repository"); return 1; }
try
{
    var build = new ArtBuild(root, new(ArtCache.UserFolder));
    var faults = build.Run();
    foreach (var fault in faults) Console.Error.WriteLine(fault);
    if (faults.Count > 0) return 1;
    if (args.Length > 0) new ContactSheet(build.Output).Write(args[1], args.ElementAtOrDefault(2) ?? "");
    return 0;
}
catch (Exception error) when ((error as AggregateException)?.InnerException is ArtException || error is ArtException)
{
    // Parallel queries wrap what they throw in an AggregateException, so the inner message is
    // preferred.
    Console.Error.WriteLine($"ArtPacker: error ART2: {(error.InnerException ?? error).Message}");
    return 1;
}
