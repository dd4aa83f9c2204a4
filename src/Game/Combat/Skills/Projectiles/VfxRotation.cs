namespace Game.Combat.SkillSystem;

public enum VfxRotation
{
    None = 0,
    AlignToProjectileDirection = 1,
    /// <summary>Stands upright, too: no surface has a direction here.</summary>
    AlignToSurfaceNormal = 2,
}
