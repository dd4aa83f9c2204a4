#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class EnterBattleView : Component
{
    public Task WaitForReadyToEnterBattle() => throw new NotImplementedException();
    public void SetButtonVisible(bool visible) => throw new NotImplementedException();
}
