namespace Game;

/// <summary>Switches the animator off as soon as a clip begins, which leaves its first picture.</summary>
public sealed class DisableAnimatorWhenEnter(string clip) : Component
{
    protected override void OnCreate()
    {
        var animator = Object.Require<Animator>();
        animator.Entered += name => { if (name == clip) animator.Enabled = false; };
    }
}
