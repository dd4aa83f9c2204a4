namespace Game;

/// <summary>A painted landscape that fills its box. Load it before it is shown.</summary>
public sealed class Landscape(string key) : Group(key)
{
    readonly Backdrop? _backdrop = Sprites.Backdrop(key);

    /// <summary>From the foot.</summary>
    public float Horizon { get; set { field = value; Redraw(); } }
    /// <summary>How large it is beside its usual size.</summary>
    public float Zoom { get; set { field = value; Redraw(); } } = 1;

    public static Task Load(string key) => Sprites.Backdrop(key)?.Load() ?? Task.CompletedTask;

    /// <summary>Lays one behind all that stands in a window, as soon as it is loaded.</summary>
    public static void LayBehind(Group window, string key, float horizon) => Frame.Run(async () =>
    {
        await Load(key);
        if (!window.Exists()) return;
        var land = new Landscape(key) { Horizon = horizon };
        window.Add(land);
        land.MoveToBack();
    });

    protected override void OnDraw(SKCanvas canvas)
    {
        if (_backdrop is null) return;
        canvas.Translate(Size.X / 2, Size.Y - Horizon);
        canvas.Scale(Zoom);
        canvas.Backdrop(_backdrop, 0, 0, (Horizon - Size.Y) / Zoom);
    }

    // The recorded drawing doesn't tell the pictures that they are still in use.
    protected override void OnDrawLive(SKCanvas canvas)
    {
        foreach (var layer in _backdrop?.Layers ?? []) _ = layer.Picture.Image;
    }
}
