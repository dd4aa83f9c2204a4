namespace Game;

/// <summary>Lets a condition decide what a click of its button does.</summary>
public sealed class AnimatedButton : Component
{
    /// <summary>Without one every click succeeds.</summary>
    public EventCondition? Condition { get; set; }
    public Action? Success { get; set; }
    public Action? Failure { get; set; }
    public bool Interactable { get; set; } = true;

    public void Click()
    {
        if (!Interactable) return;
        if (Condition?.Invoke() ?? true) DoSuccess();
        else DoFailure();
    }

    public void DoSuccess() => Success?.Invoke();
    public void DoFailure() => Failure?.Invoke();

    protected override void OnCreate()
    {
        // A button that does something already calls this itself where the screen wants it.
        if (Object is Button { OnClick: null } button) button.OnClick = Click;
    }
}
