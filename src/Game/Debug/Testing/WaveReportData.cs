/*
 * Carries one wave's outcome as plain mutable fields without checks, so whoever fills it must keep
 * the values consistent.
 */
namespace Game.Testing;

/// <summary>How a wave went.</summary>
public sealed class WaveReportData
{
    public int ScenarioIndex;
    public int Loop;
    public int CampaginId;
    /// <summary>From 1.</summary>
    public int Wave;
    public float PlayerCurrentHp;
    public float PlayerShieldGained;
    public float PlayerMaxHealth;
    public float PlayerAttack;
    public float PlayerCp;
    public float PlayingTime;
}
