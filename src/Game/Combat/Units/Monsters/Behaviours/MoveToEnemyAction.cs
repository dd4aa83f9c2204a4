namespace Game.Combat;

/// <summary>One step towards whom it is after. Who finds nobody stays.</summary>
public sealed class MoveToEnemyAction(Unit owner, IFilter targetFilter) : MoveToAction(owner.Object, owner.Object.WorldPosition)
{
    protected override Vector2 Destination
    {
        get
        {
            var found = targetFilter.Find();
            return found.Count > 0 ? found[0].WorldPosition : Mover.WorldPosition;
        }
    }
}
