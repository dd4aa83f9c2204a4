[assembly: Feature<ProjectileFeature>]

namespace Game.Combat.SkillSystem;

/// <summary>The ways in which skills fly and strike, by the names that their rows use.</summary>
sealed class ProjectileFeature : IFeature
{
    public static void Register()
    {
        Add("Bullet", BulletStyle.Build);
        Add("MeleeSlash", MeleeSlash.Build);
        Add("MeleeThrust", MeleeThurst.Build);
    }

    static void Add(string name, Func<SceneObject> build) => Templates.Register(ProjectileShooter.Folder + name, build);
}
