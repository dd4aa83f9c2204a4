using Mislaid.Tables;
using Mislaid.Tables.Combat;
using Mislaid.Tables.Meta;

// Writes the tables, texts and sprite lists that follow from the facts in this folder.
// With --check nothing is written; the exit code tells whether the committed files are current.

var files = new ContentFiles();
CombatContent.AddTo(files);
MetaContent.AddTo(files);

var content = ContentFolder.Find();
if (!args.Contains("--check"))
{
    Console.WriteLine($"{files.WriteTo(content)} of {files.Count} content files changed.");
    return 0;
}

var stale = files.FindStale(content);
foreach (var path in stale)
    Console.Error.WriteLine($"content/{path} is not what tools/Tables makes. Change the facts there, then run: dotnet run --project tools/Tables");
return stale.Count == 0 ? 0 : 1;
