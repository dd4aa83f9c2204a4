namespace Game.Combat.SkillSystem;

/// <summary>Counts down from a length.</summary>
public struct SimpleTimer(float length)
{
    readonly float _length = length;

    public float RemainTime { get; set; } = length;
    public readonly bool IsFinished => RemainTime <= 0;
    /// <summary>1 at the beginning, 0 at the end.</summary>
    public readonly float Progress01 => _length == 0 ? 0 : Math.Clamp(RemainTime / _length, 0, 1);

    public void Update(float dt) => RemainTime -= dt;
}
