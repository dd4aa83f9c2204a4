/*
 * Keeps one record for each chest in the shop's saved data: draws, draws for adverts, the last
 * free draw and the counters of the promises. Getters read a missing record as zero and don't
 * create it, while most changes go through GetOrAddGachaHistory and then SaveShop. Banner chests
 * hold their own copies of the shared counters, which are brought into line at the start by
 * SyncGachaBannerPityCounts and after a draw by SyncAllShopBannerPityFrom. Changed counters are
 * announced through OnGachaPityChangeEvent.
 */
namespace Game;

// Draws from the shop's chests. All chests of the banners share their progress towards the promised draws.
public partial class PlayerInfo
{
    /// <summary>A counter towards a promised draw of this chest changed.</summary>
    public event Action<int>? OnGachaPityChangeEvent;

    void InitializeGacha() => SyncGachaBannerPityCounts();

    public bool TryGetGachaHistoryById(int gachaId, [NotNullWhen(true)] out PlayerDataGacha? history)
    {
        history = PlayerDataShop.GachaHistory.Find(entry => entry.Id == gachaId);
        return history is not null;
    }

    public PlayerDataGacha GetOrAddGachaHistory(int gachaId)
    {
        if (TryGetGachaHistoryById(gachaId, out var history)) return history;
        // A new record isn't saved here; that is up to the caller, once it has written its change.
        PlayerDataShop.GachaHistory.Add(history = new() { Id = gachaId });
        return history;
    }

    public int GetGachaDrawCount(int gachaId) => TryGetGachaHistoryById(gachaId, out var history) ? history.DrawCount : 0;
    public int GetGachaAdsDrawCount(int gachaId) => TryGetGachaHistoryById(gachaId, out var history) ? history.AdsDrawCount : 0;
    public DateTime GetFreeDrawLatestTime(int gachaId) => TypeConverter.ConvertEpochToDateTime(TryGetGachaHistoryById(gachaId, out var history) ? history.FreeDrawLatestTime : 0);
    /// <summary>
    /// The list may be shorter than the chest's promises, as it grows only when a counter is
    /// written. What is missing counts as 0.
    /// </summary>
    public int GetGachaPityCount(int gachaId, int index) => TryGetGachaHistoryById(gachaId, out var history) ? history.PityCounts.ElementAtOrDefault(index) : 0;
    public TimeSpan GetGachaAdsDrawRemainTime(int gachaId) =>
        TryGetGachaHistoryById(gachaId, out var history) ? history.AdsDrawRefreshTime.GetRemainTimeUntilNextRefresh() : TimeSpan.Zero;

    public void IncreaseGachaDrawCount(int gachaId)
    {
        GetOrAddGachaHistory(gachaId).DrawCount++;
        SaveShop();
    }

    /// <summary>A chest's very first draw isn't counted: it has no history yet.</summary>
    public void IncreaseGachaAdsDrawCount(int gachaId)
    {
        if (!TryGetGachaHistoryById(gachaId, out var history)) return;
        history.AdsDrawCount++;
        SaveShop();
    }

    /// <summary>Begins a new day for the chest's draws for adverts, if there is one. Whoever reads their count calls this before.</summary>
    public void UpdateGachaAdsDrawRefreshTime(int gachaId)
    {
        // Without a record there are no draws to forget, so none is made.
        if (!TryGetGachaHistoryById(gachaId, out var history) || !history.AdsDrawRefreshTime.ShouldRefresh) return;
        history.AdsDrawRefreshTime.SaveLastRefreshTime();
        history.AdsDrawCount = 0;
        SaveShop();
    }

    public void UpdateGachaFreeDrawLatestTime(int gachaId)
    {
        GetOrAddGachaHistory(gachaId).FreeDrawLatestTime = GetTimeNowInLong();
        SaveShop();
    }

    public void IncreaseGachaPityCount(int gachaId, int index)
    {
        var counts = GetOrAddGachaHistory(gachaId).PityCounts;
        // Index 2 on an empty list first makes it 0, 0, 0 and then 0, 0, 1.
        Lengthen(counts, index + 1);
        counts[index]++;
        SaveShop();
        OnGachaPityChangeEvent?.Invoke(gachaId);
    }

    public void ResetGachaPityCount(int gachaId, int index)
    {
        var counts = GetOrAddGachaHistory(gachaId).PityCounts;
        // A counter that was never written reads as 0 already, so there is nothing to save or
        // announce.
        if (index >= counts.Count) return;
        counts[index] = 0;
        SaveShop();
        OnGachaPityChangeEvent?.Invoke(gachaId);
    }

    /// <summary>After a draw: a chest of a banner gives its counters to all others.</summary>
    public void SyncAllShopBannerPityFrom(int sourceGachaId)
    {
        var banners = ShopBannerIds();
        if (banners.Count < 2 || !banners.Contains(sourceGachaId)) return;
        // The source is left out: its own list is the pattern, and the others are written from it.
        SetPityCounts(banners.Where(id => id != sourceGachaId), GetOrAddGachaHistory(sourceGachaId).PityCounts);
    }

    /// <summary>At the start: where the banners' counters differ, the player keeps the best of each.</summary>
    public void SyncGachaBannerPityCounts()
    {
        var banners = ShopBannerIds();
        if (banners.Count < 2) return;
        // Gives each banner a record if it has none, so that all of them can take the shared
        // counters.
        var counts = banners.ConvertAll(id => GetOrAddGachaHistory(id).PityCounts);
        var length = counts.Max(list => list.Count);
        // Takes the highest of each place: 3, 20 and 7, 5 become 7, 20 for both. The result is a
        // list of its own, finished before SetPityCounts writes over the lists it was read from.
        SetPityCounts(banners, [.. Enumerable.Range(0, length).Select(i => counts.Max(list => list.ElementAtOrDefault(i)))]);
    }

    /// <summary>
    /// Takes all banners, whether or not their time has come, so one that opens later has the same
    /// progress.
    /// </summary>
    static List<int> ShopBannerIds() => [.. Database.GachaDatas.Where(gacha => gacha.Type == ChestType.ShopBanner).Select(gacha => gacha.ChestId)];

    void SetPityCounts(IEnumerable<int> gachaIds, IReadOnlyList<int> wanted)
    {
        var changed = new List<int>();
        foreach (var id in gachaIds)
        {
            var counts = GetOrAddGachaHistory(id).PityCounts;
            Lengthen(counts, wanted.Count);
            var differs = false;
            for (var i = 0; i < counts.Count; i++)
            {
                // A list longer than the wanted one isn't cut; its surplus counters go to 0.
                var count = i < wanted.Count ? wanted[i] : 0;
                differs |= counts[i] != count;
                counts[i] = count;
            }
            if (differs) changed.Add(id);
        }
        // Equal counters cause neither a save nor an event. Zeros added by Lengthen alone don't
        // count as a change.
        if (changed.Count == 0) return;
        SaveShop();
        // Only after all records are written and saved, so a listener that reads another banner
        // finds the new counters there too.
        foreach (var id in changed) OnGachaPityChangeEvent?.Invoke(id);
    }

    /// <summary>
    /// Only adds zeros at the end; counters that exist stay in place.
    /// </summary>
    static void Lengthen(List<int> counts, int length)
    {
        while (counts.Count < length) counts.Add(0);
    }
}
