namespace Game.Combat;

/// <summary>Gives several clouds of particles one seed, so that they play in step.</summary>
public sealed class SyncSeedVFX : Component
{
    public IReadOnlyList<Particles?> controlledParticles { get; init; } = [];
    public bool autoRegenerateOnPlay { get; init; } = true;
    public bool showDebugLogs { get; init; }
    public uint CurrentSeed { get; private set; }

    public void GenerateAndApplySeed()
    {
        CurrentSeed = (uint)ViewRng.Range(1, int.MaxValue);
        foreach (var particles in controlledParticles)
        {
            if (!particles.Exists()) continue;
            Clear(particles);
            particles.Seed = (int)CurrentSeed;
        }
        if (showDebugLogs) Log.Info($"[SyncSeedVFX] Generated seed {CurrentSeed} and applied to {controlledParticles.Count} particles");
    }

    public void PlayWithNewSeed()
    {
        if (autoRegenerateOnPlay) GenerateAndApplySeed();
        PlayAllParticles();
    }

    public void PlayAllParticles()
    {
        foreach (var particles in controlledParticles)
            if (particles.Exists()) particles.Play();
        if (showDebugLogs) Log.Info($"[SyncSeedVFX] Played all {controlledParticles.Count} particles");
    }

    public void StopAll()
    {
        foreach (var particles in controlledParticles)
            if (particles.Exists()) Clear(particles);
    }

    /// <summary>For whoever looks for the seed of a fault: the seed, and what each cloud makes of it.</summary>
    public string Describe() => string.Join('\n', controlledParticles.Where(static particles => particles.Exists()).Select(static particles => $"  - {particles!.Object.Name} {particles.Effect?.Sprites[0]}: Seed={particles.Seed}")
        .Prepend($"[SyncSeedVFX] Current seed: {CurrentSeed}\nControlled particles: {controlledParticles.Count}"));

    protected override void OnCreate()
    {
        if (controlledParticles.Count > 0) GenerateAndApplySeed();
    }

    protected override void OnEnable()
    {
        if (controlledParticles.Count > 0 && autoRegenerateOnPlay) PlayWithNewSeed();
    }

    // A new cloud, since a seed counts from the first particle on.
    static void Clear(Particles particles)
    {
        particles.Stop();
        particles.Effect = particles.Effect;
    }
}
