namespace Game;

/// <summary>Switches the animator off when a clip is left.</summary>
public sealed class DisableAnimatorWhenFinish(string clip) : Component
{
    protected override void OnCreate()
    {
        var animator = Object.Require<Animator>();
        animator.Left += name => { if (name == clip) animator.Enabled = false; };
    }
}
