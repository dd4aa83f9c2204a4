namespace Game.Combat;

/// <summary>
/// Lets a screen that is designed for a window 1920 high suit taller ones: they part what belongs to the top from
/// what belongs to the foot. Both count from the design's upper left.
/// </summary>
public sealed class RunDesign : Group
{
    readonly UiObject _lower = new("Lower") { Anchor = Anchor.Bottom, Size = new(Screen.Width, RunLayout.DesignHeight) };
    readonly UiObject _upper = new("Upper") { Anchor = Anchor.Top, Size = new(Screen.Width, RunLayout.DesignHeight) };

    public RunDesign() : base(nameof(RunDesign))
    {
        Add(_lower);
        Add(_upper);
    }

    public IEnumerable<UiObject> Above { init { foreach (var part in value) _upper.Add(part); } }
    public IEnumerable<UiObject> Below { init { foreach (var part in value) _lower.Add(part); } }

    /// <summary>Where something at this height of the lower part stands in a window: for light that belongs to it.</summary>
    public static float Lower(float y, float windowHeight) => windowHeight - (RunLayout.DesignHeight - y);
}
