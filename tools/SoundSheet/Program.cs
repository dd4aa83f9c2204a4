using Mislaid.SoundSheet;
using SkiaSharp;
using Toybox;
using Toybox.Synth;

// Shows sounds to the eye: for each group of clips a picture of waves and spectra, for each tune its notes as well.
if (args is not [var content, var output, ..])
{
    Console.Error.WriteLine("Usage: SoundSheet <folder with recipes> <folder for pictures> [part of a clip's or group's name]");
    return 2;
}

var wanted = args.ElementAtOrDefault(2) ?? "";
var book = new RecipeBook(Directory.GetFiles(content, "*.json").Order());
foreach (var error in book.Errors)
    Console.Error.WriteLine(error);

Directory.CreateDirectory(output);
var synthesiser = new Synthesiser(book.Instruments);
foreach (var group in book.Entries.Where(pair => pair.Key.Contains(wanted) || pair.Value.Group.Contains(wanted)).GroupBy(pair => pair.Value.Group))
{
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
        foreach (var clash in Harmony.Clashes(score))
            Console.WriteLine($"  {name}: {clash}");
    }
}
return book.Errors.Count == 0 ? 0 : 1;

void Save(SKBitmap picture, string name)
{
    using var file = File.Create(Path.Combine(output, name + ".png"));
    picture.Encode(file, SKEncodedImageFormat.Png, 100);
}
