/*
 * Initialize unpacks the effect's parameters into the three properties and Execute does nothing,
 * so the change counts only where other code reads and applies it.
 */
namespace Game.Combat.EffectImp;

/// <summary>Holds a change of a stat for others to read.</summary>
public sealed class SStat : BaseEffectImp
{
    public int StatId { get; private set; }
    public ModificationType Type { get; private set; }
    public float Value { get; private set; }

    public override void Initialize(EffectParams effectParams)
    {
        Helper.GetStatFromEffectParam(effectParams, out var id, out var type, out var value);
        (StatId, Type, Value) = (id, type, value);
    }

    public override void Execute(SceneObject? target) { }
}
