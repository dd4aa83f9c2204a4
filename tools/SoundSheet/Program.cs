/*
 * Makes the clips of the recipe book, prints their figures and saves their pictures as PNG files.
 * Each group goes through the synthesiser into ClipPictures, which are listed and then drawn
 * together on one Sheet. A clip with a song also gets a picture of its score, the loudness of each
 * part and a list of its clashes. The exit code is 2 without a folder, 1 if the book had errors
 * and 0 otherwise.
 */
using Mislaid.SoundSheet;
using SkiaSharp;
using Toybox;
using Toybox.Synth;

// Shows sounds to the eye: for each group of clips a picture of waves and spectra, for each tune its notes as well.
if (args is not [var output, ..])
{
    Console.Error.WriteLine("Usage: SoundSheet <folder for pictures> [part of a clip's or group's name]");
    return 2;
}

var content = new ContentRoot(ContentFolders.Find());
var wanted = args.ElementAtOrDefault(1) ?? "";
var book = new RecipeBook(content.FindFiles("sounds", ".json"));
// Errors don't stop the run: what could be read is still drawn, and the exit code tells of them at
// the end.
foreach (var error in book.Errors)
    Console.Error.WriteLine(error);

Directory.CreateDirectory(output);
// Before anything is drawn, since the pictures read Sheet.Typeface when they make their fonts.
if (content.Folders.SelectMany(folder => Directory.EnumerateFiles(folder, "*.ttf", SearchOption.AllDirectories)).FirstOrDefault() is { } font)
    Sheet.Typeface = SKTypeface.FromFile(font);
var synthesiser = new Synthesiser(book.Instruments);
foreach (var group in book.Entries.Where(pair => pair.Key.Contains(wanted) || pair.Value.Group.Contains(wanted)).GroupBy(pair => pair.Value.Group))
{
    // Clips are made in parallel by one shared synthesiser; AsOrdered keeps them in the book's
    // order on the sheet.
    var clips = group.AsParallel().AsOrdered()
        .Select(pair => new ClipPicture(pair.Key, synthesiser.Make(pair.Value.Recipe, pair.Value.Loudness))).ToArray();
    Console.WriteLine($"{group.Key} ({group.First().Value.Loudness} LUFS)");
    foreach (var clip in clips)
        Console.WriteLine("  " + clip);
    Save(Sheet.Draw(clips), group.Key);

    foreach (var (name, entry) in group.Where(pair => pair.Value.Recipe.Song is not null))
    {
        var score = new Score(entry.Recipe.Song!);
        Save(ScorePicture.Draw(score), name);
        foreach (var part in entry.Recipe.Song!.Parts.Keys.AsParallel().AsOrdered().Select(part => $"{part,-12} {LoudnessOf(part, entry.Recipe),6:0.0} LUFS"))
            Console.WriteLine($"  {name}: {part}");
        foreach (var clash in Harmony.Clashes(score))
            Console.WriteLine($"  {name}: {clash}");
    }
}
return book.Errors.Count == 0 ? 0 : 1;

// One part alone, to balance it against the others; only the differences count.
double LoudnessOf(string part, Recipe recipe)
{
    // Builds new dictionaries and leaves the recipe as it is, because other threads are reading it
    // for their own parts.
    var sections = recipe.Song!.Sections.ToDictionary(section => section.Key, section =>
        section.Value.Where(bars => bars.Key == part || bars.Key is "chords" or "like").ToDictionary());
    var tape = synthesiser.Render(recipe with { Song = recipe.Song with { Sections = sections } }, out _);
    return Loudness.Of(tape.Left.AsSpan(0, tape.Length), tape.Right.AsSpan(0, tape.Length));
}

void Save(SKBitmap picture, string name)
{
    using var file = File.Create(Path.Combine(output, name + ".png"));
    picture.Encode(file, SKEncodedImageFormat.Png, 100);
}
