#pragma warning disable CS0067 // its owner fills it
namespace Game.Combat;

public class GameplayBagSaveInitializer : GameplayBagInitializer
{
    public event Action? OnFailed;
}
