using SkiaSharp;

namespace Toybox;

/// <summary>
/// Lets a scene's land go on beside its picture, where the window is wider or taller than that can be. Of several
/// that of the highest canvas shows, then that of the youngest; while there is none the last one stays.
/// </summary>
public sealed class Surroundings(Backdrop? land) : Component
{
    public Backdrop? Land { get; } = land;
    /// <summary>Canvas units from the foot.</summary>
    public float Horizon { get; set; }
    /// <summary>From the top down to the horizon, for a land without a sky of its own.</summary>
    public SKColor[]? Sky { get; init; }

    internal int Order { get; private set; }

    protected override void OnEnable()
    {
        Order = int.MinValue;
        for (var at = Object; at is not null && Order == int.MinValue; at = at.Parent) Order = (at as UiObject)?.SortingOrder ?? int.MinValue;
        Engine.Current.Surroundings.Enter(this);
    }


    protected override void OnDisable() => Engine.Current.Surroundings.Leave(this);
}
