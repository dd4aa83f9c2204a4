namespace Game.Title;

/// <summary>
/// Lets the parts of the title in, each as soon as its pictures are decoded: so the first picture shows at once, and
/// nobody waits for the slowest part. Only the hills come before all others, for these stand on them.
/// </summary>
sealed class Entrance : Component
{
    readonly List<(SceneObject Part, Task Pictures, Action Enter)> _parts = [];

    /// <param name="enter">Plays its way in.</param>
    public void Add(SceneObject part, Task pictures, Action enter)
    {
        part.Active = false;
        _parts.Add((part, pictures, enter));
    }

    public void Add(SceneObject part, Action enter) =>
        Add(part, Task.WhenAll(part.GetAllInChildren<SpriteRenderer>(includeInactive: true).Select(renderer => renderer.Sprite!.Page.Load())), enter);

    protected override void OnStart() => Run(async () =>
    {
        await Show(_parts[0]);
        foreach (var part in _parts.Skip(1)) _ = Run(() => Show(part));
    });

    static async Task Show((SceneObject Part, Task Pictures, Action Enter) part)
    {
        if (!part.Pictures.IsCompleted) await Frame.Until(() => part.Pictures.IsCompleted);
        part.Part.Active = true;
        part.Enter();
    }
}
