#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat.SkillSystem;

public class VFXEmiterBullet : Component
{
    public Vector2 GetImpactPosition() => throw new NotImplementedException();
}
