/*
 * Assembles the bare monster that MonsterData.CreateInstance instantiates by Key and then fills
 * with figure, stats and skills. That code requires many of these components and looks the bar up
 * by its name, so taking one away makes the building fail.
 */
namespace Game.Combat;

/// <summary>What all monsters have in common, before one gets its figure and its numbers.</summary>
static class MonsterTemplate
{
    public const string Key = "Templates/Monster", Bar = "HpBarCanvas";

    public static SceneObject Build()
    {
        // Made first because three places share it: the children, the heal text and the status
        // icons.
        var bar = new SceneObject(Bar) { new UnitHealthBar() };
        return new("Monster")
        {
            Layer = Layers.Monsters,
            Components =
            [
                new UnitStats(), new Unit { team = Team.TeamB }, new Health { FillAtStart = true, DestroyOnDeath = true, HealTextPoint = bar }, new BoxCollider(), new TargetPoint(),
                new StatusManager(), new AlimentVisual(), new EnemyController(), new MonsterBehaviourController(), new MonsterFrozenController(), new MonsterBuffController(), new StatusMarks(),
                new StatusIconFXSpawner { OverridePosition = bar }, new ModelScaleStatApplier { AutoAcquireModel = true },
            ],
            Children = [bar],
        };
    }
}
