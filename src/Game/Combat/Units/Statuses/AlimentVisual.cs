#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class AlimentVisual : Component
{
    public void Add(Elemental elemental, object? source) => throw new NotImplementedException();
    public void Remove(Elemental elemental, object? source) => throw new NotImplementedException();
}
