#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class StatusManager : Component
{
    public int StatusCount => throw new NotImplementedException();

    public void Apply(StatusData status, bool allowStackSameSource, bool allowSameType) => throw new NotImplementedException();
    public void Remove(StatusData status) => throw new NotImplementedException();
}
