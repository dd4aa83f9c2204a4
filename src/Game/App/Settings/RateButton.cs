/*
 * Adds the rating popup to its button's click handlers at start; the object must be a Button, or
 * the cast throws.
 */
namespace Game;

public sealed class RateButton : Component
{
    protected override void OnStart() => ((Button)Object).OnClick += Brelvo.showRateAppPopup;
}
