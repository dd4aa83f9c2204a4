namespace Game.Combat;

/// <summary>A gear came out better than it was asked for.</summary>
public readonly record struct GearLuckyEvent(Gear Gear)
{
    static GearLuckyEvent() => Engine.Changed += static () => Triggered = null;

    public static event Action<GearLuckyEvent>? Triggered;

    public static void Trigger(Gear gear) => Triggered?.Invoke(new(gear));
}
