/*
 * Splits the row's animation cell into commands once and plays them all, in order, on the gear's
 * floating double at each cast. The animator is fetched through a getter and remembered, so that
 * later calls for delays, triggers and the busy check reach the same one. Slash and thrust aim at
 * the first current target and are left out when there is none.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Lets the floating double of a skill's gear act out each cast, as its row says. While it does, the next cast waits.</summary>
public class SkillAnimationService(Unit owner, Gear? gear, SkillData skillData, string castingAnimation, Func<SceneObject?> floatGearGetter, Func<IReadOnlyList<IEffectTarget>> targetsGetter)
{
    const float SlashDistance = 1.5f;
    /// <summary>It aims a little above its target, or it would strike at the feet.</summary>
    const float AimHeight = .5f;

    /// <summary>
    /// "delay;animator,Fire" becomes [delay] and [animator, Fire]: the word first, then its
    /// parameter.
    /// </summary>
    readonly string[][] _commands = [.. castingAnimation.Split(';').Select(static command => command.Split(','))];
    FloatGearAnimator? _animator;

    public bool InAnimation()
    {
        // Looked up again once the remembered one is gone. Without any animator the answer is
        // false, so a missing double doesn't hold up casting.
        if (!_animator.Exists()) _animator = floatGearGetter()?.Get<FloatGearAnimator>();
        return _animator?.IsPlaying() ?? false;
    }

    public void PlayAnimationOnCast(SkillCastData castData)
    {
        if (castingAnimation == "" || floatGearGetter()?.Get<FloatGearAnimator>() is not { } animator) return;
        // Must be set before the loop, since PlayDelay and PlayAnimator use the field and not the
        // parameter.
        _animator = animator;
        animator.Gear = gear;
        foreach (var command in _commands) PlayAnimation(animator, command, castData);
    }

    /// <summary>It holds still for so long.</summary>
    public void PlayDelay(float delay)
    {
        // A delay of 1 second at speed scale 2 is passed on as 0.5.
        if (_animator.Exists()) _animator.PlayEmptyAnimation(delay / skillData.FloatGearAnimationSpeedScale);
    }

    public void PlayAnimator(string trigger)
    {
        if (_animator.Exists()) _animator.PlayAninmator(trigger);
    }

    void PlayAnimation(FloatGearAnimator animator, string[] command, SkillCastData castData)
    {
        // Only the command word ignores case; the name after it keeps its own. Unknown words do
        // nothing.
        switch (command[0].ToLowerInvariant())
        {
            case "delay": PlayDelay(castData.CastingTime); break;
            case "alpha": animator.PlayAlpha(skillData.FloatGearAnimationDuration / skillData.FloatGearAnimationSpeedScale); break;
            case "recoil": animator.PlayRecoil(); break;
            case "animator": PlayAnimator(GetName(command)); break;
            case "spriteanimation": animator.PlayAnimationSprites(GetName(command)); break;
            case "slash": PlaySlash(animator); break;
            case "thrust": PlayThrust(animator); break;
        }
    }

    string GetName(string[] command)
    {
        var name = command.Length > 1 ? command[1] : "";
        return gear.Exists() ? gear.GearData.FormatStringWithData(name) : name;
    }

    void PlaySlash(FloatGearAnimator animator)
    {
        if (!TryAim(animator, out var direction, out _)) return;
        // Bonuses add up before they scale: owner .2 and gear .3 give 1.5, so a radius of 2
        // becomes 3. Whoever is missing adds 0.
        var area = 1 + (owner.Exists() ? owner.StatHolder.GetValue(StatName.AoeSize) : 0) + (gear.Exists() ? gear.StatHolder.GetValue(StatName.AoeSize) : 0);
        animator.PlaySlash(SlashDistance, direction, area * skillData.MeleeSlashRadiusUp, area * skillData.MeleeSlashRadiusDown, area, skillData.FloatGearAnimationSpeedScale, null, null, null);
    }

    void PlayThrust(FloatGearAnimator animator)
    {
        // Unlike a slash, which has a fixed distance, a thrust reaches as far as the target is.
        if (TryAim(animator, out var direction, out var distance)) animator.PlayThrust(distance, direction, skillData.FloatGearAnimationSpeedScale, null, null, null);
    }

    bool TryAim(FloatGearAnimator animator, out Vector2 direction, out float distance)
    {
        (direction, distance) = (default, 0);
        // Only the first entry counts; if it is gone or no component, there is no aim, whatever
        // follows it.
        if (targetsGetter() is not [Component target, ..] || !target.Exists()) return false;
        var way = target.GetTargetPointPosition() + new Vector2(0, AimHeight) - animator.Object.WorldPosition;
        distance = way.Length();
        // An offset of (3, 4) gives distance 5 and direction (.6, .8). Near zero the division is
        // avoided, and the aim still succeeds with a zero direction.
        direction = distance > .00001f ? way / distance : Vector2.Zero;
        return true;
    }
}
