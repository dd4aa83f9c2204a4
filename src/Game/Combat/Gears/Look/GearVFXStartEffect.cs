/*
 * Drops a glitter on each gear of the bag in turn, with a tenth of a second between them, when a
 * StartBattle action arrives or RunEffect is called. The glitters remove themselves when they end.
 */
namespace Game.Combat;

/// <summary>When the battle begins, a glitter runs over all gears of the bag, row by row.</summary>
public sealed class GearVFXStartEffect : Component, IHasStartCombatEffect
{
    const float DelayBetween = .1f;
    const int Order = 20;

    int IHasStartCombatEffect.Order => 0;

    public async Task RunEffect()
    {
        foreach (var gear in Globals.GetBag(1)?.ContentDropArea.GetGearsByTopDownLeftRight(false) ?? [])
        {
            // The loop waits between gears, so one may be gone by its turn; it costs no delay.
            if (!gear.Exists()) continue;
            var glitter = new SceneObject("Glitter") { WorldPosition = gear.Renderer.Object.WorldPosition, Components = [new Particles("Glint") { SortingLayer = "Effects", Order = Order, AtEnd = ParticleEnd.Destroy }] };
            Object.Scene?.Add(glitter);
            await Frame.Seconds(DelayBetween);
        }
    }

    protected override void OnCreate() =>
        PlayerActionEvent.PlayerActionObserver.Where(static action => action.EventType == PlayerActionEventType.StartBattle).Subscribe(_ => Run(RunEffect)).RegisterTo(DestroyToken);
}
