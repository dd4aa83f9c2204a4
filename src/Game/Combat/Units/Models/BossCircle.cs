namespace Game.Combat;

/// <summary>The ground that a boss claims, until it falls.</summary>
public sealed class BossCircle : Component
{
    public const string Name = "Boss Circle";

    protected override void OnStart()
    {
        var ring = Object;
        Object.GetInParents<Unit>()?.health?.OnDie.Subscribe(_ => ring.Active = false);
    }
}
