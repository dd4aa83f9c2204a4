namespace Toybox;

/// <summary>A scene on its way. When it is <see cref="Ready"/>, <see cref="Activate"/> brings it to life.</summary>
public sealed class SceneLoad : IProgress<float>
{
    readonly Func<Scene> _build;
    readonly Task _prepared;

    internal SceneLoad(string name, Func<IProgress<float>, Task>? prepare, Func<Scene> build)
    {
        Name = name;
        _build = build;
        _prepared = prepare?.Invoke(this) ?? Task.CompletedTask;
    }

    public string Name { get; }
    /// <summary>0 to 1, of the part before activation.</summary>
    public float Progress { get; private set; }
    public bool Ready => _prepared.IsCompleted;

    /// <summary>Builds the scene and makes it the active one. An error of its preparation surfaces here.</summary>
    public Scene Activate()
    {
        // Waiting here would stop the very frames that the preparation needs.
        if (!Ready) throw new InvalidOperationException($"The scene {Name} isn't ready yet");
        _prepared.GetAwaiter().GetResult();
        return Scenes.Active = _build();
    }

    void IProgress<float>.Report(float value) => Progress = value;
}
