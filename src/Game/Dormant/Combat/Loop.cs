/*
 * Executes the effect in Before on a target at a fixed interval until the duration is over. _loops
 * holds the running task of each target, so different targets don't disturb each other.
 */
namespace Game.Combat.EffectImp;

/// <summary>Repeats the effect before it for a while.</summary>
public sealed class Loop : BaseEffectImp
{
    readonly Dictionary<SceneObject, Work> _loops = [];

    public float Interval { get; private set; }
    public float Duration { get; private set; }

    public override void Initialize(EffectParams effectParams) => (Interval, Duration) = (effectParams.GetFloat(0), effectParams.GetFloat(1));

    public override void Execute(SceneObject? target)
    {
        if (!target.Exists() || !target.ActiveInHierarchy) return;
        // A repeated Execute stops the old loop and starts the duration afresh, so two never
        // overlap on one target.
        if (_loops.Remove(target, out var running)) running.Stop();
        _loops[target] = Run(() => Repeat(target, Time.Now + Duration));
    }

    async Task Repeat(SceneObject target, double end)
    {
        // The wait comes first, so nothing happens at once: an Interval of 1 and a Duration of 3
        // execute the effect at about 1 and 2 seconds.
        await Frame.Seconds(Interval);
        while (Time.Now < end && target.Exists())
        {
            Before?.Execute(target);
            await Frame.Seconds(Interval);
        }
        _loops.Remove(target);
    }
}
