namespace Game.Combat;

public enum PlayerActionEventType
{
    None = 0,
    StartWave = 1,
    EndWave = 2,
    Reroll = 3,
    GearMerged = 4,
    BuyNewSlot = 5,
    EnterShop = 6,
    StartBattle = 7,
    ExitBuffShop = 8,
    EnterBuffShop = 9,
    /// <summary>The last one that counts has fallen. What the wave pays is due now; its end follows.</summary>
    WinWave = 10,
}
