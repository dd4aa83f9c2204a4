/*
 * Moves the camera closer when an ultimate skill is cast, holds it there and takes it back. The
 * event starts Animate, and _inAnimation lets only one run at a time, as a second would take the
 * zoomed view for the resting one. All of it runs on unscaled time, so it goes on while the game
 * is slowed or stopped.
 */
namespace Game.Combat;

/// <summary>Comes nearer for a moment when a skill stops the world.</summary>
public class UltimateSkillCamera : Component
{
    const float ZoomInDuration = .3f, ZoomOutDuration = .5f, MaintainDuration = .5f, Nearness = .88f;
    static readonly Vector2 ZoomPosition = RunLayout.At(540, 1100);

    bool _inAnimation;
    double _endTime;

    protected override void OnEnable() => UltimateSkillCastedEvent.Triggered += OnBusEvent;
    protected override void OnDisable() => UltimateSkillCastedEvent.Triggered -= OnBusEvent;

    void OnBusEvent(UltimateSkillCastedEvent cast)
    {
        // Set before the check, so that a cast during the hold makes it last longer.
        _endTime = Time.UnscaledNow + MaintainDuration;
        if (_inAnimation) return;
        _inAnimation = true;
        Run(Animate);
    }

    async Task Animate()
    {
        var camera = Object.Require<Camera>();
        var (position, size) = (Object.Position, camera.Size);
        // The camera goes 12% of the way to ZoomPosition while its size falls to 88%. Both shrink
        // the distance to that point alike, so it keeps its place on the screen.
        await To(position + (ZoomPosition - position) * (1 - Nearness), size * Nearness, ZoomInDuration);
        _endTime = Time.UnscaledNow + MaintainDuration;
        // Reads the field anew at each check, which is how a later cast gets its say.
        await Frame.Until(() => Time.UnscaledNow >= _endTime);
        await To(position, size, ZoomOutDuration);
        // The window may have changed meanwhile.
        Object.Require<RunCamera>().Follow();
        _inAnimation = false;

        Tween To(Vector2 place, float height, float duration) =>
            new Sequence().Append(Tween.Move(Object, place, duration)).Join(Tween.To(camera, static c => c.Size, static (c, value) => c.Size = value, height, duration)).Unscaled();
    }
}
