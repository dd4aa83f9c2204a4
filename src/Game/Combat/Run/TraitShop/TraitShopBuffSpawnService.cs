namespace Game.Combat;

/// <summary>
/// Decides which traits an offer holds. The levels of a trait are one group, which always offers the next one that was not
/// taken yet.
/// </summary>
public class TraitShopBuffSpawnService
{
    static readonly Rarity[] AllRarities = [Rarity.Common, Rarity.Uncommon, Rarity.Rare, Rarity.Epic, Rarity.Legendary, Rarity.Mystic];

    readonly Dictionary<int, GroupSave> _buffGroupSave = [];
    readonly Dictionary<Rarity, List<GroupSave>> _buffGroupSaveByRarity = AllRarities.ToDictionary(static rarity => rarity, static _ => new List<GroupSave>());
    readonly HashSet<GroupSave> _shownThisOpen = [];
    List<GroupSave> _lastOffer = [];
    bool _initialized;

    /// <summary>That of the latest offer.</summary>
    public Rarity CurrentRarity { get; private set; }

    public void Initialize() => Initialize(Database.AllBuffs.Values);

    public void Initialize(IEnumerable<BuffData> buffs)
    {
        if (_initialized) return;
        _initialized = true;
        foreach (var buff in buffs) AddToPool(buff);
        SortBuffGroup();
    }

    /// <summary>Call <see cref="SortBuffGroup"/> after the last one.</summary>
    public void AddToPool(BuffData buff)
    {
        if (!_initialized || !buff.IsUnlocked || !buff.InMainCampaign || (Globals.IsEventDungeonCampaign && !buff.InDungeon)) return;
        if (!_buffGroupSave.TryGetValue(buff.GroupId, out var group))
        {
            if (!_buffGroupSaveByRarity.TryGetValue(buff.Rarity, out var sameRarity))
            {
                Log.Warning($"Trait {buff.Id} is {buff.Rarity}, which no offer can be");
                return;
            }
            _buffGroupSave[buff.GroupId] = group = new();
            sameRarity.Add(group);
        }
        if (!group.Buffs.Contains(buff)) group.Buffs.Add(buff);
    }

    public void SortBuffGroup()
    {
        foreach (var group in _buffGroupSave.Values) group.Buffs.Sort(static (a, b) => a.Level.CompareTo(b.Level));
    }

    /// <summary>A new pick: everything may be shown again.</summary>
    public void BeginOpen() => _shownThisOpen.Clear();

    /// <summary>The trait was taken.</summary>
    public void PromoteGroup(BuffData buff)
    {
        if (_buffGroupSave.TryGetValue(buff.GroupId, out var group)) group.CurrentLevel++;
    }

    /// <summary>The nearest rarity that still has something to offer, the lower one of two; null when there is nothing left.</summary>
    public Rarity? FindOfferableRarity(Rarity wanted)
    {
        Rarity? best = null;
        foreach (var rarity in AllRarities)
        {
            if (_buffGroupSaveByRarity[rarity].TrueForAll(static group => group.IsMaxLevel)) continue;
            if (best is null || Math.Abs(rarity - wanted) < Math.Abs(best.Value - wanted)) best = rarity;
        }
        return best;
    }

    /// <summary>Those of the wanted traits whose level wasn't taken yet.</summary>
    public List<BuffData> Offerable(IEnumerable<BuffData> buffs) =>
        [.. buffs.Where(buff => _buffGroupSave.TryGetValue(buff.GroupId, out var group) && buff.Level >= group.CurrentLevel).DistinctBy(static buff => buff.GroupId)];

    public List<BuffData> GetRandomBuffs(Rarity rarity, int numberItems) => GetRandomBuffs(rarity, [], numberItems);

    /// <param name="priorityBuffDatas">Offered first, whatever their rarity is, even before the levels below them.</param>
    public List<BuffData> GetRandomBuffs(Rarity rarity, List<BuffData> priorityBuffDatas, int numberItems)
    {
        CurrentRarity = rarity;
        List<BuffData> offer = [.. Offerable(priorityBuffDatas).Take(numberItems)];
        List<GroupSave> used = [.. offer.Select(buff => _buffGroupSave[buff.GroupId])];
        while (offer.Count < numberItems && PickGroup(rarity, used, isLast: offer.Count == numberItems - 1) is { } group)
        {
            offer.Add(group.LowestLevelBuff);
            used.Add(group);
        }
        _shownThisOpen.UnionWith(used);
        _lastOffer = used;
        return offer;
    }

    /// <param name="isLast">It completes the offer, which shall not be the same as the one before.</param>
    GroupSave? PickGroup(Rarity rarity, List<GroupSave> used, bool isLast)
    {
        if (!_buffGroupSaveByRarity.TryGetValue(rarity, out var groups)) return null;
        var left = groups.FindAll(group => !group.IsMaxLevel && !used.Contains(group));
        var candidates = Prefer(left, group => !_shownThisOpen.Contains(group));
        if (Globals.IsLastLevel) candidates = Prefer(candidates, static group => !group.LowestLevelBuff.PaysAfterWaves);
        if (isLast && used.TrueForAll(_lastOffer.Contains)) candidates = Prefer(candidates, group => !_lastOffer.Contains(group));
        return candidates.Count > 0 ? candidates.GetRandomByWeight() : null;
    }

    /// <summary>Those, or all when there are none.</summary>
    static List<GroupSave> Prefer(List<GroupSave> groups, Predicate<GroupSave> wish) => groups.FindAll(wish) is { Count: > 0 } wished ? wished : groups;

    /// <summary>The levels of one trait, and how many of them were taken.</summary>
    sealed class GroupSave : IHasWeight
    {
        public List<BuffData> Buffs { get; } = [];
        public int CurrentLevel { get; set; }
        public bool IsMaxLevel => CurrentLevel >= Buffs.Count;
        public BuffData LowestLevelBuff => Buffs[CurrentLevel];
        public int Weight => LowestLevelBuff.Weight;
    }
}
