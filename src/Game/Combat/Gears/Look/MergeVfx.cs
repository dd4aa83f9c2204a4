namespace Game.Combat;

/// <summary>The light and the sparks of a merge, in the colour of what came out. Each level has its own, larger than the last.</summary>
sealed class MergeVfx(Particles sparks, Particles ring) : Component
{
    const int Levels = 5;

    public static void Register()
    {
        for (var level = 1; level <= Levels; level++)
        {
            var own = level;
            Templates.Register($"Vfx_Merge_{level}", () => Build(own));
        }
    }

    // The old ones lean in first.
    protected override void OnStart() => Run(async () =>
    {
        await Frame.Seconds(MergeShow.LeanIn + MergeShow.Flash);
        sparks.Play();
        ring.Play();
    });

    static SceneObject Build(int level)
    {
        var tone = Tone.Rarity(level - 1);
        var burst = ParticleEffect.Load("Merge") with { Burst = 6 + 5 * level, Speed = [3, 6 + 1.4f * level], Tints = [Hex(tone.Light), Hex(tone.Body), "#FFFFFF"] };
        var size = 1.6f + .45f * level;
        var light = ParticleEffect.Load("MergeRing") with { Life = [.3f, .3f], Size = [size, size], Colours = ["#FFFFFF", "#C0" + Hex(tone.Light)[1..], "#00" + Hex(tone.Body)[1..]] };
        var sparks = new Particles { Effect = burst, SortingLayer = "Effects", PlaysOnEnable = false, AtEnd = ParticleEnd.Destroy };
        var ring = new Particles { Effect = light, SortingLayer = "Effects", PlaysOnEnable = false };
        return new() { Components = [sparks, new MergeVfx(sparks, ring)], Children = [new("Ring") { Components = [ring] }] };
    }

    static string Hex(SKColor colour) => $"#{colour.Red:X2}{colour.Green:X2}{colour.Blue:X2}";
}
