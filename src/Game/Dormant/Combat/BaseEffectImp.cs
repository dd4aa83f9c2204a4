namespace Game.Combat.EffectImp;

/// <summary>An effect that stands on an object of a scene instead of in a skill's row.</summary>
public abstract class BaseEffectImp : Component
{
    public EffectShareData? ShareData { get; set; }
    public virtual float EffDuration => 0;
    /// <summary>The one that this one works on.</summary>
    public BaseEffectImp? Before { get; set; }
    public float EffectScale { get; set; } = 1;

    public abstract void Initialize(EffectParams effectParams);
    public virtual void ProjectileCreated(SceneObject target) { }
    public virtual void HitSimulate(SceneObject target) { }
    public virtual void PreExecute() { }
    public abstract void Execute(SceneObject? target);
    public virtual void Cancel() { }
}
