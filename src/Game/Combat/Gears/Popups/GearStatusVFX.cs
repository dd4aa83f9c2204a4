#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class GearStatusVFX : Component
{
    public void ResetScale() => throw new NotImplementedException();
}
