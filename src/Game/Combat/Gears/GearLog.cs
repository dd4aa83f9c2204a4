#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class GearLog : Component
{
    public float Value => throw new NotImplementedException();
    public event Action<float>? OnLog;

    public void Log(float value, GearLogType type) => throw new NotImplementedException();
}
