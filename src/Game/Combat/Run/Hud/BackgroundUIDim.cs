namespace Game.Combat;

/// <summary>A veil that lies behind what stands round the field. While a gear's card is open it lies in front of what doesn't matter for packing.</summary>
public sealed class BackgroundUIDim : Component
{
    // In front of the pause and the waves, behind the gold that the next cell costs.
    const int OnGearInfoPopupShowSiblingIndex = 2;
    const float Darkness = .45f, FadeTime = .16f;
    // From the packing cloth to the window's foot.
    const float BelowField = RunLayout.DesignHeight - 516;

    int _originalIndex;

    UiObject Panel => (UiObject)Object;

    public static UiObject Build() => new("Dim", static (c, box) =>
    {
        using var veil = Paints.Fill(Palette.Night.Fade(Darkness));
        c.DrawRect(box, veil);
    })
    { Anchor = Anchor.StretchTop, TakesHits = false, Alpha = 0, Components = [new BackgroundUIDim()] };

    public void OnGearInfoPopupShow(bool show)
    {
        Panel.SiblingIndex = show ? OnGearInfoPopupShowSiblingIndex : _originalIndex;
        Tween.Kill(Panel);
        Tween.Fade(Panel, GearInfoPopup.CoversField ? 1 : 0, FadeTime).Unscaled();
    }

    protected override void OnStart()
    {
        _originalIndex = Panel.SiblingIndex;
        GearInfoPopup.ActiveChanged.Subscribe(OnGearInfoPopupShow).RegisterTo(DestroyToken);
    }

    // The window may change its shape.
    protected override void OnUpdate() => Panel.Height = Engine.Current.Screen.Height - BelowField;
}
