/*
 * Each Execute goes MoveSpeed times the frame's time towards Destination, which subclasses
 * override to aim elsewhere, then takes the depth that belongs to its new Y.
 */
namespace Game.Combat;

/// <summary>One step of the fight towards a place.</summary>
public class MoveToAction(SceneObject mover, Vector2 destination) : MonsterBehaviourAction
{
    readonly IStatHolder _stats = mover.Require<IStatHolder>();

    protected SceneObject Mover => mover;
    protected virtual Vector2 Destination => destination;

    public override void Execute()
    {
        var (at, to) = (mover.WorldPosition, Destination);
        var (way, step) = (to - at, _stats.GetValue(StatName.MoveSpeed) * Time.Delta);
        // Within one step it lands exactly on the target, which also keeps a way of zero length
        // from being normalized.
        mover.WorldPosition = way.Length() <= step ? to : at + Vector2.Normalize(way) * step;
        mover.Z = Field.Depth(mover.Y);
    }
}
