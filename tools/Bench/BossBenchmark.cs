/*
 * Times the entrance of the first boss found, after the script steps have led the game into a
 * battle.
 */
using Game.Combat;
using Toybox;

namespace Mislaid.Bench;

sealed class BossBenchmark : MomentBenchmark
{
    public override string Name => "a boss lands";

    protected override string Way => "player strength 5; player stat 2 30000; run 2 10; play 10; battle; wait 9";

    protected override void Begin() => Scenes.Find<BossEntrance>()!.Play(Scenes.FindAll<EnemyController>().First(static enemy => enemy.IsBoss));
}
