[assembly: Feature<ProjectileFeature>]

namespace Game.Combat.SkillSystem;

/// <summary>The ways in which skills fly and strike, by the names that their rows use.</summary>
sealed class ProjectileFeature : IFeature
{
    public static void Register()
    {
        Add("Bullet", BulletStyle.Build);
        Add("Follow", FollowProjectileStyle.Build);
        Add("Orbit", OrbitStyle.Build);
        Add("Bomb", BombStyle.Build);
        Add("Meteor", MeteorStyle.Build);
        Add("Throw", ThrowStyle.Build);
        Add("Boomerang", BoomerangStyle.Build);
        Add("Self", SelfStyle.Build);
        Add("PlayerHeal", PlayerHealStyle.Build);
        Add("Empty", EmptyStyle.Build);
        Add("Point", PointStyle.Build);
        Add("Beam", BeamStyle.Build);
        Add("Laser", LaserStyle.Build);
        Add("Flamethrower", FlamethrowerStyle.Build);
        Add("MeleeSlash", MeleeSlash.Build);
        Add("MeleeThrust", MeleeThurst.Build);
    }

    static void Add(string name, Func<SceneObject> build) => Templates.Register(ProjectileShooter.Folder + name, build);
}
