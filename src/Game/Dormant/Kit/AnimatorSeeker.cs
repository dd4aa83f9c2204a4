/*
 * SeekSeconds turns a time into a share of the clip, and SeekNormalized limits that share to 0 to
 * 1 and plays from there.
 */
namespace Game;

/// <summary>Jumps to a place of a clip, for animations that the player skips.</summary>
public sealed class AnimatorSeeker : Component
{
    public string stateName = "ChestOpen";

    Animator? animator;

    protected override void OnCreate() => animator = Object.Get<Animator>();

    public void SeekNormalized(float normalizedTime) =>
        animator?.Play(stateName, Math.Clamp(normalizedTime, 0, 1) * animator.LengthOf(stateName));

    public void SeekSeconds(float seconds)
    {
        // Also true when there is no animator at all.
        if (animator?.Has(stateName) != true)
        {
            Log.Warning($"Clip '{stateName}' was not found in the animator!");
            return;
        }
        var length = animator.LengthOf(stateName);
        // In a clip of 2 seconds, 0.5 becomes 0.25, and 3 becomes 1.5, which is limited to the
        // end.
        SeekNormalized(length > 0 ? seconds / length : 1);
    }
}
