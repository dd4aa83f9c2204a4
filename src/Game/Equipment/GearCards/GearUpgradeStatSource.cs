namespace Game;

/// <summary>The owner of all modifiers that upgrades put on a gear, so that they are replaced together.</summary>
public sealed class GearUpgradeStatSource
{
    public static readonly GearUpgradeStatSource Global = new();

    GearUpgradeStatSource()
    {
    }
}
