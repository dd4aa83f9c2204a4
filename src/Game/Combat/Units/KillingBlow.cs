#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class KillingBlow : Component, IKillingBlow
{
    public Task Animate(SceneObject model, float duration, SKColor flashColor, SKColor backgroundColor) => throw new NotImplementedException();
}
