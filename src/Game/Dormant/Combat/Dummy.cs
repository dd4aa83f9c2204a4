namespace Game.Combat;

/// <summary>Makes a monster without a row something that can be hit.</summary>
public sealed class Dummy : Component
{
    protected override void OnStart() => Object.Require<EnemyController>().MonsterData = new() { Elemental = Elemental.Physical };
}
