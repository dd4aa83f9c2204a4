namespace Game.Combat;

/// <summary>How a unit looks and moves. The most plain one does nothing.</summary>
public class CharacterModel : Component
{
    public event Action? onAttackCompletedEvent;
    public event Action? onAttackHitEvent;

    protected float speed = 1;

    public virtual bool IsMoving() => false;
    public virtual bool IsAttacking() => false;
    public virtual void PlayAnimation(string animationName) { }
    public virtual void PlayMoveAnimation() { }
    public virtual void PlayAttackAnimation() { }
    public virtual void PlayDieAnimation() { }
    public virtual void PlayIdleAnimation() { }
    public virtual void SetSpeed(float value) => speed = value;
    public virtual SKColor GetColor() => SKColors.White;
    public virtual void SetColor(SKColor color) { }
    /// <summary>A flat colour over the picture: its alpha says how much of it.</summary>
    public virtual void SetMaterialColor(SKColor color) { }
    public virtual SceneObject GetRendererTransform() => Object;
    public virtual string GetSortingLayerName() => "Default";
    public virtual void SetSortingLayer(string sortingLayerName) { }
    public virtual int GetSortingOrder() => 0;
    public virtual void SetSortingOrder(int sortingOrder) { }
    public virtual void InvokeAttackHit() => onAttackHitEvent?.Invoke();
    public virtual SceneObject GetRendererGameObject() => Object;
    /// <summary>The hit that is on its way doesn't come.</summary>
    public virtual void DisableCurrentAttack() { }

    protected void InvokeAttackCompleted() => onAttackCompletedEvent?.Invoke();
}
