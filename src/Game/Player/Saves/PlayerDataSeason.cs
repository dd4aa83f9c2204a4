namespace Game;

/// <summary>The timed events, each as text under its key: what they took and what they gave are saved together.</summary>
public class PlayerDataSeason
{
    public Dictionary<string, string> Texts = [];
}
