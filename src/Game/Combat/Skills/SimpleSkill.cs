#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat.SkillSystem;

public class SimpleSkill : Component, IHasEffectTags, IOnKillListener
{
    public SkillData Data { get; set; } = null!;
    public Unit Owner => throw new NotImplementedException();
    public Gear? Gear => throw new NotImplementedException();
    public List<ISkillComponent> Components => throw new NotImplementedException();
    public List<string> Tags => throw new NotImplementedException();
    public SkillTargeType TargetType => throw new NotImplementedException();
    public string SynercyText => throw new NotImplementedException();
    public IShooter Shooter => throw new NotImplementedException();
    public EffectController EffectController => throw new NotImplementedException();
    public Observable<SkillCastData> OnCast => throw new NotImplementedException();
    public Observable<SkillExecuteData> OnExecute => throw new NotImplementedException();
    public IEffectTarget? CurrentTarget => throw new NotImplementedException();
    public IReadOnlyList<IEffectTarget> InObserverTargets => throw new NotImplementedException();
    public bool InCastingTime => throw new NotImplementedException();
    public bool CooldownReady => throw new NotImplementedException();
    public float RemainTime => throw new NotImplementedException();
    public float Cooldown01 => throw new NotImplementedException();
    public float CooldownCalculated => throw new NotImplementedException();
    public int TargetLayerMask => throw new NotImplementedException();
    public float ProjectileDuration => throw new NotImplementedException();
    public Voice? ActivateSound => throw new NotImplementedException();

    public float GetAttackSpeed(Stat.GetValueCustomDelegate? filter) => throw new NotImplementedException();
    public bool InAnimation() => throw new NotImplementedException();
    public void ComponentsDo<T>(Action<T> action) => throw new NotImplementedException();
    public void Initialize() => throw new NotImplementedException();
    public void FindTarget() => throw new NotImplementedException();
    public void SetTarget(List<IEffectTarget> targets) => throw new NotImplementedException();
    public void ClearTargets() => throw new NotImplementedException();
    public void Cast() => throw new NotImplementedException();
    public void Execute(IReadOnlyList<IEffectTarget> targets) => throw new NotImplementedException();
    public void DoActivateOrCast() => throw new NotImplementedException();
    public void UndoActivateOrCast() => throw new NotImplementedException();
    public void Cancel() => throw new NotImplementedException();
    public void GetLimitCount(out int wave, out int wholeMap) => throw new NotImplementedException();
    public void SetWaveActivateLimit(int count) => throw new NotImplementedException();
    public void SetWholeMapActivateLimit(int count) => throw new NotImplementedException();
    public void SetCooldownInFloat(float seconds) => throw new NotImplementedException();
    public int GetSpreadProjectileCount() => throw new NotImplementedException();
    public Sprite? GetProjectileSprite() => throw new NotImplementedException();
    public Sprite? GetProjectileSpriteOfSkill() => throw new NotImplementedException();
    public void PlayProjectileSfx() => throw new NotImplementedException();
    public void PlayHitSfx() => throw new NotImplementedException();
    public void RegisterProjectile(SceneObject projectile) => throw new NotImplementedException();
    public void UnregisterProjectile(SceneObject projectile) => throw new NotImplementedException();
    public void OnKill(Health target) => throw new NotImplementedException();
}
