using System.Runtime.Serialization;

namespace Game;

/// <summary>The timed events, each as text under its key: what they took and what they gave are saved together.</summary>
public class PlayerDataSeason
{
    public Dictionary<string, string> Texts = [];
    /// <summary>Where earlier versions kept the season; null once it has moved to the texts.</summary>
    public BattlePassPayload? BattlePass;

    /// <summary>A season that can't be read makes the record a damaged one, so that its copy takes the place.</summary>
    [OnDeserialized]
    void Verify(StreamingContext context)
    {
        EventStorage.Verify<BattlePassPayload>(Texts, EventIds.BattlePass);
        EventRepository.Verify(Texts, EventIds.BattlePass);
    }
}
