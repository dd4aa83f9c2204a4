namespace Game;

/// <summary>The best wave that was reached in a chapter.</summary>
public class CampaignProgressData
{
    public int CampaginId;
    public int WaveReached;
}
