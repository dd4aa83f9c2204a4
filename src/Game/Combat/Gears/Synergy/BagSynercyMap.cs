namespace Game.Combat;

/// <summary>Who on a board helps whom. It also lets every skill that depends on the bag look at the board again.</summary>
/// <param name="playerPassiveManager">The hero's skills may depend on the bag, too; she may come after it.</param>
public class BagSynercyMap(BagGridMap gridMap, Func<PlayerPassiveManager?> playerPassiveManager)
{
    // A skill that goes off may change others, which asks for another look; two that change each other would never rest.
    const int MostPasses = 8;

    IReadOnlyList<Data> _datas = [];
    bool _isUpdating, _isOutdated;

    public event Action? OnUpdated;

    /// <param name="placingItem">What was just placed, taken away or held over the board, if anything.</param>
    public void UpdateMap(IBagGridItem? placingItem)
    {
        if (_isUpdating)
        {
            _isOutdated = true;
            return;
        }
        _isUpdating = true;
        try
        {
            for (var pass = 0; pass < MostPasses; pass++)
            {
                _isOutdated = false;
                FetchSkills(pass == 0 ? placingItem : null);
                if (!_isOutdated) break;
            }
            _datas = FindLinks();
        }
        finally
        {
            _isUpdating = false;
        }
        OnUpdated?.Invoke();
    }

    /// <summary>What left the board neither gives nor takes any more.</summary>
    public void CancelItemEffect(IBagGridItem item)
    {
        foreach (var skill in item.GetSkills()) skill.ComponentsDo<ICancelWhenLeaveBagComponent>(static component => component.Cancel());
    }

    public IReadOnlyList<Data> GetRelatives(IBagGridItem item) => [.. _datas.Where(data => data.ItemGiven == item || data.ItemReceived == item)];

    /// <summary>A list that was handed out stays as it was.</summary>
    public IReadOnlyList<Data> GetSynercyDatas() => _datas;

    void FetchSkills(IBagGridItem? placingItem)
    {
        var (cells, places) = (gridMap.Map, gridMap.ItemPositions);
        if (playerPassiveManager() is { } manager)
            foreach (var passive in manager.Passives.ToArray())
                passive.Skill.ComponentsDo<IFetchWhenBagGridChanged>(component => component.Fetch(cells, places));
        foreach (var item in places.Keys.ToArray())
        {
            item.FetchPassiveOnGridChanged(cells, places);
            item.FeedbackIfAnyNearPassiveActivted(placingItem);
        }
    }

    List<Data> FindLinks()
    {
        var links = new List<Data>();
        foreach (var giver in gridMap.ItemPositions.Keys)
            foreach (var skill in giver.GetSkills())
                foreach (var component in skill.Components)
                {
                    if (component is not ActivateBaseOnGearNearbyComponent source) continue;
                    foreach (var target in source.Targets)
                        if (target is IBagGridItem receiver) links.Add(new(giver, receiver, source));
                }
        return links;
    }

    /// <summary>One item helps another, or is helped by it when the source acts on its own gear.</summary>
    public sealed record Data(IBagGridItem ItemGiven, IBagGridItem ItemReceived, ActivateBaseOnGearNearbyComponent Source);
}
