namespace Game.Combat;

/// <summary>What a monster is doing. One of its states at a time is the current one.</summary>
public abstract class EnemyState : Component
{
    protected EnemyController Controller { get; private set; } = null!;

    public void Init(EnemyController controller) => Controller = controller;
    public virtual void EnterState() { }
    public virtual void UpdateState(float delta) { }
    public virtual void ExitState() { }
}
