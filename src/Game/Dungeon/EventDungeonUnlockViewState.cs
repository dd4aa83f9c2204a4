using System.Text.RegularExpressions;

namespace Game.EventDungeon;

/// <summary>An event dungeon, and what the player has of it. Screens share it.</summary>
public partial class EventDungeonUnlockViewState(ExcelEventDungeonUnlockData item)
{
    const string Locked = "This is just locked";
    static readonly int[] ElementalTrials = [40301, 40601, 40501, 40401];

    public readonly ExcelEventDungeonUnlockData item = item;

    List<(int CurrencyId, int Price)>? buyTicketPrices;

    static EventDungeonUnlockViewState() => Engine.Changed += static () => onTicketsChanged = null;

    /// <summary>Tickets, or how many may still be bought.</summary>
    public static event Action<EventDungeonUnlockViewState>? onTicketsChanged;

    static PlayerInfo Player => Globals.PlayerInfo;

    /// <summary>Null until the player has opened the dungeon.</summary>
    public EventDungeonProgressData? Progress => Player.EventDungeonSaveData.GetEventDungeonProgress(item.Dungeon_ID);

    public EventDungeonType GetEventType() => (EventDungeonType)item.Dungeon_Type;

    /// <summary>The key from which the names of its tab's assets follow.</summary>
    public string GetEventCategory() => NoLetters().Replace(item.Category.Trim(), "_");
    public CategoryData GetEventCategoryData() => new(GetEventCategory(), item.LocalizedCategoryName);
    public EventDungeonCategory GetEventCategoryType() => Enum.TryParse<EventDungeonCategory>(GetEventCategory(), out var category) ? category : EventDungeonCategory.undefined;

    public bool IsElementalTrial() => ElementalTrials.Contains(item.Dungeon_ID);
    public List<int> GetOtherElementalTrialIds() => [.. ElementalTrials.Where(id => id != item.Dungeon_ID)];

    // ---- levels ----

    /// <summary>The easiest first.</summary>
    public IEnumerable<EventDungeonViewState> GetLevels() => Database.GetEventDungeonViewStates(item.Dungeon_ID);
    public EventDungeonViewState? GetLevel(int level) => Database.GetEventDungeonViewState(item.Dungeon_ID, level);

    /// <summary>The one to be played next.</summary>
    public int GetCurrentLevel() => Progress is { nextLevel: > 0 and var next } ? next : GetLevels().FirstOrDefault()?.item.Dungeon_Level ?? 0;

    public bool IsUnlocked() => Player.IsCampaignCompleted(item.Unlock_Campaign_ID);
    public bool IsCurrentLevelPlayable() => Progress is not null && GetLevel(GetCurrentLevel()) is { } level && level.IsChapterUnlocked();

    /// <summary>It waits to be opened.</summary>
    public bool IsNew => IsUnlocked() && Progress is null;

    /// <summary>There is something to play, and a ticket for it; or nobody has been there yet.</summary>
    public bool HasNotification() => IsNew || IsUnlocked() && GetRemainTickets() > 0 && IsCurrentLevelPlayable();

    public string GetLockedContent() => TellChapter("ED/BANNER_LOCK_TEXT");
    public string GetLockChallengeText() => TellChapter("ED/INFO_POPUP_UNLOCK_TEXT");

    string TellChapter(string text) => Database.GetCampaign(item.Unlock_Campaign_ID) is { } chapter ? Texts.Get(text, chapter.LocalizedName) : Locked;

    // ---- tickets ----

    public int GetDailyTickets() => item.Daily_Free_Ticket;
    public CurrencyData? GetTicketCurrencyData() => Database.GetResource<CurrencyData>(item.Ticket_ID);
    public int GetRemainTickets() => FindTickets()?.Value ?? 0;

    public void SetRemainTickets(int amount, bool notify)
    {
        if (FindTickets() is { } tickets)
        {
            tickets.Value = amount;
            Player.SaveResources();
        }
        if (notify) onTicketsChanged?.Invoke(this);
    }

    /// <summary>Takes one, if there is one.</summary>
    public void ReduceTicket()
    {
        if (GetRemainTickets() is > 0 and var tickets) SetRemainTickets(tickets - 1, notify: true);
    }

    /// <summary>A new one gets its record and its tickets. Any other stays as it is.</summary>
    public void Open()
    {
        if (!IsNew) return;
        Player.CreateNewEventDungeonProgressData(this);
        Unlock();
    }

    /// <summary>Once, when it opens. The trials share their tickets, so that each brings one unless it is the only open one: two that open together bring two.</summary>
    public void Unlock() =>
        SetRemainTickets(GetRemainTickets() + (IsElementalTrial() && GetOtherElementalTrialIds().Exists(Player.IsEventDungeonUnlocked) ? 1 : 0), notify: true);

    OwnedResourceEntity? FindTickets()
    {
        if (GetTicketCurrencyData() is not null) return Player.GetResource(item.Ticket_ID);
        Log.Error($"Couldn't find ticket resource with id {item.Ticket_ID}");
        return null;
    }

    // ---- buying more of them ----

    public int GetAdsBuyTimes() => Progress?.adsBuyTicketTimes ?? 0;
    public int GetBuyTicketTimes() => Progress?.buyTicketTimes ?? 0;
    public void SetAdsBuyTicketTimes(int value, bool notify) => Count(progress => progress.adsBuyTicketTimes = value, notify);
    public void SetBuyTicketTimes(int value, bool notify) => Count(progress => progress.buyTicketTimes = value, notify);

    /// <summary>Today's. Only who has no ticket left may buy one.</summary>
    public int CountRemainBuyAdsTicket() => CanBuy ? Math.Max(0, item.Rebuy_Ads - GetAdsBuyTimes()) : 0;
    public int CountRemainBuyCurrencyTicket() => CanBuy ? Math.Max(0, item.Rebuy_Currency - GetBuyTicketTimes()) : 0;

    /// <param name="buyTime">How many were bought today. After the last price it stays.</param>
    /// <returns>Null when nothing is for sale.</returns>
    public (int CurrencyId, int Price)? GetBuyTicketPrices(int buyTime)
    {
        buyTicketPrices ??= [.. item.Rebuy_value.Split(';').Select(static pair => pair.Split('|')).Where(static pair => pair.Length == 2)
            .Select(static pair => (TypeConverter.ParseInt(pair[0]), TypeConverter.ParseInt(pair[1])))];
        return buyTicketPrices.Count == 0 ? null : buyTicketPrices[Math.Clamp(buyTime, 0, buyTicketPrices.Count - 1)];
    }

    bool CanBuy => IsUnlocked() && IsCurrentLevelPlayable() && GetRemainTickets() <= 0;

    void Count(Action<EventDungeonProgressData> change, bool notify)
    {
        if (Progress is not { } progress)
        {
            Log.Error("user haven't unlocked this event dungeon");
            return;
        }
        change(progress);
        Player.SaveEventDungeonProgress();
        if (notify) onTicketsChanged?.Invoke(this);
    }

    // ---- pictures ----

    /// <summary>What its info is laid out by. Fails when there is none.</summary>
    public Task<EventDungeonInfoLayout?> GetDungeonInfoLayout(CancellationToken cancellationToken) => Database.GetDungeonInfoLayout($"dungeoninfolayout_{item.Dungeon_ID}", cancellationToken);

    public Task<Sprite?> LoadBannerInfo() => LoadSprite(item.Banner);
    public Task<Sprite?> LoadInfoFrame() => LoadSprite(item.FrameInfo);

    static async Task<Sprite?> LoadSprite(string key)
    {
        try { return await Database.GetAddressableSprite(key); }
        catch (InvalidDataException error)
        {
            Log.Error(error, "The picture of a dungeon");
            return null;
        }
    }

    [GeneratedRegex("[^A-Za-z0-9]+")]
    private static partial Regex NoLetters();
}
