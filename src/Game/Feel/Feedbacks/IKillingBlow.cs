namespace Game;

/// <summary>The effect that darkens the field and lifts out who got the last hit.</summary>
public interface IKillingBlow
{
    /// <param name="duration">Real seconds.</param>
    Task Animate(SceneObject model, float duration, SKColor flashColor, SKColor backgroundColor);
}
