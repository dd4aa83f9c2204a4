using Mislaid.ContentCheck;

// Checks the folder "content" and says what to mend. The exit code is 1 when there is something.
// With --mend it first sorts the list of sounds and adds new languages to theirs.

var player = Directory.CreateTempSubdirectory("mislaid-check-").FullName;
List<string> findings;
string[] translations;
var options = new EngineOptions { ContentFolders = ContentFolders.Find(), DataFolder = player };
// What is mended is read anew for the check.
if (args is ["--mend"])
    using (new Engine(options)) Mender.Mend(options.ContentFolders[0]);
using (new Engine(options))
{
    findings = ContentChecker.Check();
    translations = findings.Count == 0 ? [.. Translations.Summaries()] : [];
}
Directory.Delete(player, recursive: true);

foreach (var finding in findings) Console.Error.WriteLine(finding);
foreach (var translation in translations) Console.WriteLine(translation);
Console.WriteLine(findings.Count == 0
    ? "The content is in order."
    : $"{findings.Count} findings. Most tables are made by tools/Tables: change the facts there, then run: dotnet run --project tools/Tables");
return findings.Count == 0 ? 0 : 1;
