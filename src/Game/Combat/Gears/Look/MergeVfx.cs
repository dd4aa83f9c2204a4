namespace Game.Combat;

/// <summary>The light and the sparks of a merge, in the colour of what came out. Each level has its own, larger than the last.</summary>
static class MergeVfx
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

    static SceneObject Build(int level)
    {
        var tone = Tone.Rarity(level - 1);
        var sparks = ParticleEffect.Load("Merge") with { Burst = 6 + 5 * level, Speed = [3, 6 + 1.4f * level], Tints = [Hex(tone.Light), Hex(tone.Body), "#FFFFFF"] };
        var ring = ParticleEffect.Load("TapRing") with { Life = [.3f, .3f], Size = [1.6f + .45f * level, 1.6f + .45f * level], Colours = ["#FFFFFF", "#C0" + Hex(tone.Light)[1..], "#00" + Hex(tone.Body)[1..]] };
        return new()
        {
            Components = [new Particles { Effect = sparks, SortingLayer = "Effects", AtEnd = ParticleEnd.Destroy }],
            Children = [new SceneObject("Ring") { Components = [new Particles { Effect = ring, SortingLayer = "Effects" }] }],
        };
    }

    static string Hex(SKColor colour) => $"#{colour.Red:X2}{colour.Green:X2}{colour.Blue:X2}";
}
