namespace Game.Combat.SkillSystem;

/// <summary>Remembers for whom an effect plays, until it is switched off: then it may belong to somebody else.</summary>
sealed class VfxLease : Component
{
    public VFXService? Holder { get; set; }
    public bool IsPooled { get; set; }

    protected override void OnDisable() => Holder = null;
}
