namespace Game.Combat.SkillSystem;

/// <summary>What the templates of all styles have in common.</summary>
static class ProjectileTemplates
{
    /// <param name="behaviours">In the order in which they wake up: what places and hits before what shows.</param>
    public static SceneObject Build(string name, ProjectileController controller, SceneObject picture, params ReadOnlySpan<Component> behaviours)
    {
        var projectile = new SceneObject(name) { Components = [controller], Children = [picture.Parent!] };
        // Effects hear of a flight before it may end.
        projectile.Add(new VFXEmiterBullet { WallHitVfxPath = "Vfx_Hit_Physical" });
        projectile.Add(new ProjectileRotator { RotateObject = picture });
        projectile.Add(new ProjectileSkillCaster());
        foreach (var behaviour in behaviours) projectile.Add(behaviour);
        return projectile;
    }
}
