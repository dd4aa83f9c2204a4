namespace Game.Combat.SkillSystem;

/// <summary>The edge of a weapon. Its style switches the shapes on while it cuts.</summary>
public sealed class MeleeHitbox : ProjectileHitBox
{
    public MeleeHitbox() => InvincibleDuration = 1;

    public override void Hit(SceneObject target)
    {
        base.Hit(target);
        _events?.OnHitEvent?.Invoke(target.Get<IEffectTarget>());
    }
}
