namespace Game.Combat;

/// <summary>What all monsters have in common, before one gets its figure and its numbers.</summary>
static class MonsterTemplate
{
    public const string Key = "Templates/Monster", Bar = "HpBarCanvas";

    // 0 would make them harmless and deaf to all help.
    static readonly StatDefault[] Factors = [new(StatName.Attack, 1), new(StatName.AttackSpeed, 1), new(StatName.HealingProficiency, 1), new(StatName.ShieldingProficiency, 1), new(StatName.MoveSpeed, 1)];

    public static SceneObject Build()
    {
        var bar = new SceneObject(Bar) { new UnitHealthBar() };
        return new("Monster")
        {
            Layer = Layers.Monsters,
            Components =
            [
                new SimpleStatHolder { InitList = Factors }, new Unit { team = Team.TeamB }, new Health { FillAtStart = true, DestroyOnDeath = true, HealTextPoint = bar }, new BoxCollider(), new TargetPoint(),
                new StatusManager(), new AlimentVisual(), new EnemyController(), new MonsterBehaviourController(), new MonsterFrozenController(), new MonsterBuffController(), new StatusMarks(),
                new StatusIconFXSpawner { OverridePosition = bar }, new ModelScaleStatApplier { AutoAcquireModel = true },
            ],
            Children = [bar],
        };
    }
}
