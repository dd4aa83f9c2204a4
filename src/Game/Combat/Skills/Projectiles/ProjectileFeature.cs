/*
 * Fills the template registry with the builders of projectiles, swings and effects. The shooters
 * look theirs up by ProjectileShooter.Folder plus the behaviour id, so an id without an entry here
 * makes Initialize log an error and Fire do nothing. Effects are registered under full names that
 * begin with Vfx_.
 */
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
        // The key is spelt unlike the class, and lookups go by the key.
        Add("MeleeThrust", MeleeThurst.Build);
        // A new element gets its effects without a change here, but needs a picture called hit-
        // plus its name in lower case; the keys keep the name's own case.
        foreach (var element in Enum.GetNames<Elemental>())
        {
            Templates.Register($"Vfx_Hit_{element}", () => Blow.Build($"hit-{element.ToLowerInvariant()}", $"Hit{element}", 1.5f));
            Templates.Register($"Vfx_Cast_{element}", () => new("Flash") { new SpriteRenderer($"hit-{element.ToLowerInvariant()}") { Height = 1.4f, SortingLayer = "Effects", Order = 6 } });
        }
        // What follows the prefix chooses the appearance: Vfx_Appear_Smoke would build "Smoke".
        Templates.RegisterFamily("Vfx_Appear_", static key => Appearance.Build(key["Vfx_Appear_".Length..]));
        Templates.Register("Vfx_Alarm", RingBurst.BuildAlarm);
        Templates.Register("Vfx_Stomp", RingBurst.BuildStomp);
        Templates.Register("Vfx_Heal", static () => Cheer("Heal"));
        Templates.Register("Vfx_Shield", static () => Cheer("Shield"));
        Templates.Register("Vfx_Puzzled", static () => Cheer("Puzzled"));
        Templates.Register("Vfx_Praised", static () => Cheer("Praised"));
    }

    static SceneObject Cheer(string effect) => new(effect) { Components = [new Particles(effect) { SortingLayer = "Effects", Order = 6 }] };

    /// <summary>
    /// Both shooters prepend the same constant, so "Bullet" is found as
    /// ProjectileBehaviours/Bullet.
    /// </summary>
    static void Add(string name, Func<SceneObject> build) => Templates.Register(ProjectileShooter.Folder + name, build);
}
