namespace Game;

/// <summary>The timed events, each as text under its key: what they took and what they gave are saved together.</summary>
public class PlayerDataSeason
{
    public Dictionary<string, string> Texts = [];
    /// <summary>Where earlier versions kept the season; null once it has moved to the texts.</summary>
    public BattlePassPayload? BattlePass;
}
