/*
 * Declares the surface of a gear's shadow component: show, hide, and an alpha change typed to
 * return a Tween.
 */
#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class GearShadow : Component
{
    public void Show() => throw new NotImplementedException();
    public void Hide() => throw new NotImplementedException();
    public Tween SetAlpha(float percent, float duration) => throw new NotImplementedException();
}
