namespace Game;

public class PlayerChainPackEventData
{
    /// <summary>Every group that was ever started.</summary>
    public List<int> Histories = [];
    public List<ChainPackData> List = [];
}
