#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class EnvironmentEffectview : Component
{
    public void UpdateInfo(Campaign campaign) => throw new NotImplementedException();
}
