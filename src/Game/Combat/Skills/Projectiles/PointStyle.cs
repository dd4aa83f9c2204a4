/*
 * Never moves by itself: its hit box reports whoever enters or stays, the same one again after .5
 * seconds, and OnHit passes that on to the flight's events. It doesn't end the flight, which is
 * left to the controller.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Stays where it is and hits who comes near.</summary>
public sealed class PointStyle : ProjectileBehaviour
{
    public static SceneObject Build()
    {
        var view = ProjectileView.Build(out var picture);
        var (style, hitBox) = (new PointStyle(), new ProjectileHitBox { UseOnStay = true, InvincibleDuration = .5f });
        hitBox.OnHitEvent += style.OnHit;
        return ProjectileTemplates.Build("Point", new() { View = view }, picture, style, hitBox);
    }

    public void OnHit(SceneObject target) => RaiseHit(target);
}
