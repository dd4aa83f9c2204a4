namespace Game.Combat;

/// <summary>What a monster does at the height of its swing.</summary>
public abstract class MonsterBehaviourAction
{
    public abstract void Execute();

    /// <summary>Nobody needs it any more.</summary>
    public virtual void Discard() { }
}
