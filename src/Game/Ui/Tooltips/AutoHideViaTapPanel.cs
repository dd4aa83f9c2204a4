/*
 * Opens and closes a panel, by a scaling tween or at once, and closes it when a press begins in a
 * later frame than the one that opened it. OnUpdate watches for that press and leaves a mark in
 * _closedByThisTap, which ToggleDescriptionPanel uses up if the same tap also lands on the panel's
 * button. Subclasses hear of it through OnShown and OnHided.
 */
namespace Game;

/// <summary>Owns a panel with an explanation, which the next tap anywhere hides.</summary>
public class AutoHideViaTapPanel : Component
{
    const float Duration = .2f;

    long _openedAt;
    bool _closedByThisTap;

    public required SceneObject DescriptionPanel { get; init; }
    /// <summary>Without growing and shrinking.</summary>
    public bool Instant { get; init; }
    public bool IsDescriptionPanelShowing { get; private set; }

    public void ShowDescriptionPanel()
    {
        if (IsDescriptionPanelShowing) return;
        IsDescriptionPanelShowing = true;
        _openedAt = Time.FrameCount;
        DescriptionPanel.Active = true;
        // Stops a shrink still under way, whose OnDone would switch the panel off after it was
        // shown again.
        Tween.Kill(DescriptionPanel);
        DescriptionPanel.Scale = Instant ? Vector2.One : Vector2.Zero;
        if (!Instant) Tween.Scale(DescriptionPanel, 1, Duration).Ease(Ease.OutBack).Unscaled();
        OnShown();
    }

    public void HideDescriptionPanel()
    {
        if (!IsDescriptionPanelShowing) return;
        IsDescriptionPanelShowing = false;
        Tween.Kill(DescriptionPanel);
        if (Instant) DescriptionPanel.Active = false;
        else Tween.Scale(DescriptionPanel, 0, Duration).Unscaled().OnDone(() => DescriptionPanel.Active = false);
        OnHided();
    }

    /// <summary>For the panel's own button: the tap that closes the panel doesn't open it again.</summary>
    public void ToggleDescriptionPanel()
    {
        if (_closedByThisTap) _closedByThisTap = false;
        else if (IsDescriptionPanelShowing) HideDescriptionPanel();
        else ShowDescriptionPanel();
    }

    public void HideInstant()
    {
        IsDescriptionPanelShowing = false;
        DescriptionPanel.Active = false;
        OnHided();
    }

    protected virtual void OnShown() { }
    protected virtual void OnHided() { }

    protected override void OnUpdate()
    {
        if (!Input.Pressed) return;
        // Set anew on every press, so a mark the button didn't use up lasts only until the next
        // one.
        _closedByThisTap = IsDescriptionPanelShowing && Bubble.IsTappedAway(_openedAt);
        if (_closedByThisTap) HideDescriptionPanel();
    }
}
