namespace Game;

/// <summary>For scenes that open without the boot scene: makes tables and screens ready as they would be there.</summary>
public sealed class ManualUISystemLoad : Component
{
    protected override void OnCreate()
    {
        Database.Initialize();
        UISystemLoader.Initialize();
    }
}
