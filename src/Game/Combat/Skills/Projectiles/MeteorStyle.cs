/*
 * Flies in a straight line from where it is to the given end and calls Impact on arrival.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Comes down straight.</summary>
public sealed class MeteorStyle : BombStyle
{
    public new static SceneObject Build() => Build("Meteor", new MeteorStyle { Speed = 12, TweenCurve = Ease.InQuad });

    public override void Throw(Vector2 end)
    {
        var start = Object.WorldPosition;
        // At Build's speed of 12 and a scale of 1, 6 units take .5 seconds.
        Fly(Vector2.Distance(start, end) / (Speed * _options.Data.ProjectileSpeedScale), TweenCurve, t => Object.WorldPosition = Vector2.Lerp(start, end, t), Impact);
    }
}
