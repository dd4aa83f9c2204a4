#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class BuySlotView : Component
{
    public event Action? OnBuySlotEvent;

    public void Refresh() => throw new NotImplementedException();
    public void OnOffCTA(bool isOn) => throw new NotImplementedException();
}
