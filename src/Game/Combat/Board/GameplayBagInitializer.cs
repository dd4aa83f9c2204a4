#pragma warning disable CS0067 // its owner fills it
namespace Game.Combat;

public class GameplayBagInitializer : Component
{
    public event Action<Vector2Int>? OnCreateSquareEvent;
    public event Action<NewSlot>? OnCreateNewSlotEvent;
    public event Action? OnCompleted;
}
