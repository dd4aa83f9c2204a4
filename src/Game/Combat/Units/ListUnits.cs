#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class ListUnits
{
    public static ListUnits GetByTeam(Team team) => throw new NotImplementedException();

    public List<Unit> Units { get; } = [];
    public event Action<Unit>? OnAdd, OnRemove;

    public void KillAll() => throw new NotImplementedException();
}
