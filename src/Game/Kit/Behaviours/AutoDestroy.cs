/*
 * Waits _lifeTime seconds from its start, then destroys its whole object.
 */
namespace Game;

public sealed class AutoDestroy : Component
{
    public float _lifeTime = 5;

    protected override void OnStart() => RunWhileActive(async () =>
    {
        await Frame.Seconds(_lifeTime);
        Object.Destroy();
    });
}
