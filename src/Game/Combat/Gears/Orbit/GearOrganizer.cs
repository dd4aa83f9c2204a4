#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class GearOrganizer : Component
{
    public bool Ready => throw new NotImplementedException();
    public IReadOnlyList<OrbiterData> OrbiterDatas => throw new NotImplementedException();

    public sealed record OrbiterData(Gear Gear, OrbitingGear Orbiter);
}
