namespace Game;

/// <summary>Whether the trait shop deals its cards at once.</summary>
public class SkipRollAnimation
{
    public bool DungeonMode { get; set; }
    public bool CampaignMode { get; set; }
}
