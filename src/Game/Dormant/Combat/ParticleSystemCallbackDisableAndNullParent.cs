namespace Game.Combat;

/// <summary>Puts an effect away when its last particle is gone.</summary>
public sealed class ParticleSystemCallbackDisableAndNullParent : Component
{
    protected override void OnCreate()
    {
        if (Object.Get<Particles>() is { } particles) particles.Stopped += PutAway;
    }

    void PutAway()
    {
        if (!Object.Active) return;
        Object.Active = false;
        Object.SetParent(null);
    }
}
