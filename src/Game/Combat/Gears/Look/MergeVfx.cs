namespace Game.Combat;

/// <summary>The light and the sparks of a merge, in the colour of what came out. Each level has its own, larger than the last.</summary>
sealed class MergeVfx(float delay, Particles[] parts) : Component
{
    const int Levels = 5;
    /// <summary>Between the merge and the landing, with which the effect comes.</summary>
    const float BeforeLanding = .034f;

    public static void Register()
    {
        for (var level = 1; level <= Levels; level++)
        {
            var own = level;
            Templates.Register($"Vfx_Merge_{level}", () => Build(own));
        }
    }

    protected override void OnStart() => Run(async () =>
    {
        if (delay > 0) await Frame.Seconds(delay);
        foreach (var part in parts) part.Play();
    });

    static SceneObject Build(int level)
    {
        var tone = Tone.Rarity(level - 1);
        string light = Hex(tone.Light), body = Hex(tone.Body);
        float glow = 2.4f + .5f * level, ring = 1.6f + .5f * level;
        Particles[] parts =
        [
            Part(ParticleEffect.Load("MergeLight") with { Size = [glow, glow], Colours = ["#FFFFFF", "#B0" + light[1..], "#00" + body[1..]] }),
            Part(ParticleEffect.Load("MergeRing") with { Life = [.3f, .3f], Size = [ring, ring], Colours = ["#FFFFFF", "#C0" + light[1..], "#00" + body[1..]] }),
            Part(ParticleEffect.Load("Merge") with { Burst = 6 + 6 * level, Speed = [5, 9 + 1.8f * level], Tints = [light, body, "#FFFFFF"] }, ParticleEnd.Destroy),
        ];
        // The old ones lean in first. One of the highest level was seen on its page and comes down in this moment.
        return new() { Components = [parts[^1], new MergeVfx(level < Levels ? MergeShow.LeanIn + MergeShow.Flash - BeforeLanding : 0, parts)], Children = [new("Light") { parts[0] }, new("Ring") { parts[1] }] };
    }

    static Particles Part(ParticleEffect effect, ParticleEnd end = default) => new() { Effect = effect, SortingLayer = "Effects", PlaysOnEnable = false, AtEnd = end };

    static string Hex(SKColor colour) => $"#{colour.Red:X2}{colour.Green:X2}{colour.Blue:X2}";
}
