namespace Game.Combat.EffectImp;

/// <summary>Marks an object of a scene. Whoever revives does it by the unit's health.</summary>
public sealed class Revive : BaseEffectImp
{
    public override void Initialize(EffectParams effectParams) { }
    public override void Execute(SceneObject? target) { }
}
