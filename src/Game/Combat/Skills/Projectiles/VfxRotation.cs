namespace Game.Combat.SkillSystem;

public enum VfxRotation
{
    None = 0,
}
