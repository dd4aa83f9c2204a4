/*
 * Tells static subscribers of a killed monster, and drops them all when the engine changes.
 */
namespace Game.Combat;

public readonly record struct MonsterKilledEvent(EnemyController Monster)
{
    static MonsterKilledEvent() => Engine.Changed += static () => Triggered = null;

    public static event Action<MonsterKilledEvent>? Triggered;

    public static void Trigger(EnemyController monster) => Triggered?.Invoke(new(monster));
}
