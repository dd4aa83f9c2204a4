/*
 * Runs a cooldown down in Update and counts uses in ResetCooldown. Nothing here refuses a use, so
 * the caller has to look at ProgressSecond and LimitReached.
 */
namespace Game.Combat.SkillSystem;

/// <summary>A cooldown in game time, and a number of uses.</summary>
/// <param name="useLimit">0 or less: no limit.</param>
public class DefaultTiming(float cooldown, int useLimit) : ITiming
{
    const float ShortestCooldown = .1f;

    readonly float _baseCooldown = MathF.Max(cooldown, ShortestCooldown);
    int _useCount;

    /// <summary>
    /// Seconds left. It starts with a full cooldown and runs on below 0, which Progress01 clamps
    /// away.
    /// </summary>
    public virtual float ProgressSecond { get; private set; } = MathF.Max(cooldown, ShortestCooldown);
    public virtual float Progress01 => Math.Clamp(ProgressSecond / Cooldown, 0, 1);
    public virtual bool LimitReached => UseLimit > 0 && _useCount >= UseLimit;
    /// <summary>
    /// A new scale changes Progress01 at once but the seconds left only at the next reset: with 4
    /// of 10 seconds to go, a scale of .5 shows 4/5 instead of 4/10.
    /// </summary>
    public virtual float Cooldown => _baseCooldown * CooldownScale;
    public virtual float CooldownScale { get; set; } = 1;
    public virtual int UseLimit { get; set; } = useLimit;

    public virtual void Update() => ProgressSecond -= Time.Delta;

    /// <summary>
    /// Counts as a use, unlike Reset, which starts a full cooldown too but forgets the earlier
    /// uses.
    /// </summary>
    public virtual void ResetCooldown()
    {
        _useCount++;
        ProgressSecond = Cooldown;
    }

    public virtual void Reset()
    {
        _useCount = 0;
        ProgressSecond = Cooldown;
    }
}
