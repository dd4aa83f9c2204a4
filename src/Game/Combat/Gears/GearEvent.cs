namespace Game.Combat;

/// <summary>A gear has come to lie somewhere.</summary>
public readonly record struct GearEvent(Gear Gear, GearEvent.Type Interaction)
{
    static GearEvent() => Engine.Changed += static () => Triggered = null;

    public static event Action<GearEvent>? Triggered;

    public static void Trigger(Gear gear, Type interaction) => Triggered?.Invoke(new(gear, interaction));

    public enum Type
    {
        PlacedIntoBag = 0,
        /// <summary>Or onto the bench.</summary>
        PlacedIntoCounter = 1,
    }
}
