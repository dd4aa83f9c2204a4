namespace Game.Combat;

/// <summary>Shows or hides the gears that circle the hero.</summary>
public readonly record struct FloatGearVisibleEvent(bool Visible)
{
    static FloatGearVisibleEvent() => Engine.Changed += static () => Triggered = null;

    public static event Action<FloatGearVisibleEvent>? Triggered;

    public static void Trigger(bool visible) => Triggered?.Invoke(new(visible));
}
