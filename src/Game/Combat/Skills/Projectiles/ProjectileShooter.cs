#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat.SkillSystem;

public class ProjectileShooter : Component, IShooter
{
    public ShooterOptions Options { get; set; } = new();

    public void Initialize(string behaviourId) => throw new NotImplementedException();
    public void Fire(IReadOnlyList<IEffectTarget> targets) => throw new NotImplementedException();
    public void Cancel() => throw new NotImplementedException();
}
