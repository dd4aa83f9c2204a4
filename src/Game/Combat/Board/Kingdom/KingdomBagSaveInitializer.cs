namespace Game.Combat;

/// <summary>Nothing of a kingdom is saved: its bag is always a fresh one.</summary>
public class KingdomBagSaveInitializer : GameplayBagSaveInitializer
{
    public override void Begin() => Fail();
}
