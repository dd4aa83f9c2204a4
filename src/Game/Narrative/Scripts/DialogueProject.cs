namespace Game.DialougeSystem;

/// <summary>All conversations, as their writer has put them down in content/Dialogues.txt. How, is told at its top.</summary>
public sealed class DialogueProject
{
    const string File = "Dialogues";

    readonly Dictionary<string, List<DialogueStep>> _nodes = [];

    /// <param name="fault">Hears of every line that makes no sense and is left out: its number, and why.</param>
    public DialogueProject(string script, Action<int, string> fault)
    {
        List<DialogueStep>? node = null;
        var number = 0;
        foreach (var raw in script.Split('\n'))
        {
            number++;
            var line = raw.Trim();
            if (line == "" || line[0] == '#') continue;
            if (line[0] == '[' && line[^1] == ']')
            {
                if (!_nodes.TryAdd(line[1..^1], node = [])) fault(number, $"{line} has been told already");
                continue;
            }
            try { (node ?? throw new FormatException("it belongs to no conversation")).Add(DialogueStep.Read(line)); }
            catch (FormatException error) { fault(number, $"\"{line}\": {error.Message}"); }
        }
    }

    public IReadOnlyCollection<string> Nodes => _nodes.Keys;

    public IReadOnlyList<DialogueStep>? Find(string node) => _nodes.GetValueOrDefault(node);

    public static DialogueProject Load() => new(Assets.Text(File) ?? "", static (line, fault) => Log.Warning($"[Dialogue] {File}.txt line {line}: {fault}"));
}
