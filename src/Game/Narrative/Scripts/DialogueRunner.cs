namespace Game.DialougeSystem;

/// <summary>Plays one conversation at a time; a new one takes the place of the last.</summary>
public sealed class DialogueRunner : Component
{
    readonly DialogueProject _project = DialogueProject.Load();
    TimeHold? _pause;

    public IReadOnlyCollection<string> Nodes => _project.Nodes;
    public Dictionary<string, int> Variables { get; } = [];
    public LinePresenter? LineView { get; set; }

    /// <summary>The one that is running, or null.</summary>
    public Work? Conversation { get; private set; }

    /// <summary>The game waits while they talk.</summary>
    public bool IsPaused
    {
        get => _pause is not null;
        set
        {
            if (value == IsPaused) return;
            _pause?.Dispose();
            _pause = value ? Time.Hold(this) : null;
        }
    }

    public event Action? onDialogueStart, onDialogueComplete;

    /// <summary>A conversation that nobody has written is over at once.</summary>
    public void StartDialogue(string node)
    {
        Stop();
        if (_project.Find(node) is not { } steps)
        {
            Log.Warning($"[Dialogue] Nobody has written \"{node}\"");
            return;
        }
        onDialogueStart?.Invoke();
        Conversation = Run(async () =>
        {
            // By then it is known that it runs.
            await Frame.Next();
            foreach (var step in steps) await Play(step);
            Stop();
        });
    }

    public void Stop()
    {
        if (Conversation is not { } running) return;
        running.Stop();
        (Conversation, IsPaused) = (null, false);
        onDialogueComplete?.Invoke();
    }

    protected override void OnDestroy() => IsPaused = false;

    async Task Play(DialogueStep step)
    {
        if (step.Command is null)
        {
            if (LineView is { } view) await view.RunLine(step.Text, [.. step.Variables.Select(name => (object)Variables.GetValueOrDefault(name))], this);
            return;
        }
        try { step.Call(step.Command.IsStatic ? null : FindReceiver(step.Command.DeclaringType!)); }
        // A writer's mistake costs its own line only.
        catch (Exception error) { Log.Error(error, $"[Dialogue] {step.Command.Name}"); }
    }

    /// <summary>What is said of a mood means whoever talks; everything else there is once.</summary>
    Component FindReceiver(Type type) =>
        type == typeof(GeneralCCommands) ? Object.GetInChildren<NarractiveConversation>(includeInactive: true)!.Talker.Mood
        : Object.GetAllInChildren<Component>(includeInactive: true).First(type.IsInstanceOfType);
}
