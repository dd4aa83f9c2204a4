namespace Game.Combat.SkillSystem;

/// <summary>What beams and streams look like.</summary>
static class BeamLooks
{
    // Canvas units by which textures of lines reach beyond what repeats.
    const float Seam = 4;

    public static SceneObject Lightning() => Line("lightning", .62f, 2);
    public static SceneObject Sunbeam() => Line("sunbeam", .8f, 3);
    public static SceneObject SunGlow() => new("SunGlow") { Components = [new SpriteRenderer("sun-glow") { Height = 1.3f, SortingLayer = "Effects", Order = 4 }] };

    /// <summary>To the right, from the tip of whatever breathes them.</summary>
    public static SceneObject Flames()
    {
        // Rim, body and core of each flame fly together.
        Particles[] fires = [Fire("FireRim", 1), Fire("FireBody", 2), Fire("FireCore", 3)];
        return new("Flames") { Position = new(.9f, 0), Components = [new SyncSeedVFX { controlledParticles = fires }], Children = [.. fires.Select(static fire => new SceneObject("Fire") { fire })] };
    }

    static Particles Fire(string effect, int order) => new(effect) { SortingLayer = "Effects", Order = order };

    static SceneObject Line(string key, float width, int order)
    {
        var sprite = Sprites.Get(key);
        var edge = Seam * sprite.Density;
        var texture = sprite with { Source = new(sprite.Source.Left + edge, sprite.Source.Top, sprite.Source.Right - edge, sprite.Source.Bottom) };
        return new(key) { Components = [new LineRenderer { Texture = texture, Width = width, SortingLayer = "Effects", Order = order }] };
    }
}
