/*
 * Lists the quests of a season, one row for each single quest and one for each chain. The
 * constructor sorts the quests into groups once; Reload then picks the best quest of each group by
 * Compare and orders the picks the same way. The recycling list asks this component for its rows
 * and reuses their views. A claim changes the payload, reloads the list and then raises
 * OnQuestClaimed, so that listeners see the new state.
 */
namespace Game.BattlePass;

/// <summary>The season's quests: what can be claimed first, what is done last. Of a chain only the next step.</summary>
public sealed class BattlePassQuestView : Component, IListSource
{
    const string Kind = "Quest";
    const float duration = .15f, delay = .03f;
    const int MostArriving = 8;

    readonly BattlePassPayload payload;
    readonly RecyclingList scroller = new("Quests") { Anchor = Anchor.Stretch, Margin = new(38, 506, 38, 156), Spacing = 20, Padding = new(0, 10, 0, 60) };
    // Steps of a chain share a place.
    readonly List<List<SevenDayQuestData>> questContainers;
    List<SevenDayQuestData> _shown = [];

    BattlePassQuestView(BattlePassPayload payload)
    {
        this.payload = payload;
        // The place in the season's list becomes the display order, which gives each single quest
        // a number of its own.
        var quests = BattlePassService.QuestsOf(payload).Select(static (row, place) => (Row: row, Data: new SevenDayQuestData
        {
            Description = row.Description, QuestId = row.Quest_ID, RewardId = row.Reward_ID, DisplayOrder = place,
            Type = row.Is_Chained ? SevenDayQuestType.Chain : SevenDayQuestType.Single, TransferProgressNextOnChain = row.Is_Chained,
        }));
        // Chained quests group by their shared Display_Order, single ones by their own place, so
        // each of those stays alone. The flag is part of the key to keep chain 3 apart from a
        // single quest at place 3.
        questContainers = [.. quests.GroupBy(static quest => (quest.Row.Is_Chained, quest.Row.Is_Chained ? quest.Row.Display_Order : quest.Data.DisplayOrder)).Select(static group => group.Select(static quest => quest.Data).ToList())];
    }

    /// <summary>After every claim.</summary>
    public event Action? OnQuestClaimed;

    public static Group Build(BattlePassPayload payload)
    {
        var view = new BattlePassQuestView(payload);
        view.scroller.Source = view;
        return new("Quests") { Components = [view], Children = [view.scroller] };
    }

    /// <summary>Claimable ones first, then what is on its way; the rest by their ids.</summary>
    public int Compare(SevenDayQuestData a, SevenDayQuestData b) => (OrderState(StateOf(a)), a.QuestId).CompareTo((OrderState(StateOf(b)), b.QuestId));

    /// <summary>
    /// With steps 11 claimed, 12 claimable and 13 open, 12 wins; once all are claimed, the lowest
    /// id stays. The list must not be empty, which holds for groups made by GroupBy.
    /// </summary>
    public SevenDayQuestData GetBestQuest(List<SevenDayQuestData> quests) => quests.Order(Comparer<SevenDayQuestData>.Create(Compare)).First();

    protected override void OnEnable()
    {
        // The rows must exist before they can be moved, so the list is filled and set to its top
        // first.
        Reload();
        scroller.ScrollTo(0f, 0);
        // They arrive from below, one after the other.
        foreach (var (i, row) in scroller.Views.Values.Take(MostArriving).Index())
        {
            var y = row.Y;
            // Each row starts one list height lower and returns to the place it was given. With
            // eight rows the last starts after .21 seconds and arrives after .46.
            row.Y -= scroller.Height;
            Tween.MoveY(row, y, duration + .1f).Delay(delay * i).Ease(Ease.OutQuad).Id(this);
        }
    }

    /// <summary>
    /// Completing instead of dropping the moves leaves the rows in their proper places.
    /// </summary>
    protected override void OnDisable() => Tween.Complete(this);

    int IListSource.Count => _shown.Count;
    float IListSource.SizeOf(int index) => SevenDayQuestUIItem.Height;

    UiObject IListSource.ViewOf(RecyclingList list, int index)
    {
        var quest = _shown[index];
        var view = list.Take(Kind, SevenDayQuestUIItem.Build);
        var row = view.Require<SevenDayQuestUIItem>();
        row.UpdateEventInfo(quest);
        if (payload.GetQuestTracking(quest.QuestId) is not { } tracking)
        {
            Log.Error($"Not found quest tracking data: {quest.QuestId}");
            return view;
        }
        // Progress beyond the target is cut off: 12 of 10 shows as 10 of 10.
        row.UpdateProgress(Math.Clamp(BattlePassService.GetQuestProgress(tracking), 0, tracking.target), tracking.target);
        row.SetEventState(StateOf(quest));
        // Assigned and not added, because the view is reused: a handler of its former quest would
        // otherwise claim that one too.
        row.OnClaimEventRuntime = () =>
        {
            payload.ClaimQuest(quest.QuestId);
            Reload();
            OnQuestClaimed?.Invoke();
        };
        return view;
    }

    public void Reload()
    {
        // Moves still running are finished before the views are handed out again, or they would
        // drag a reused row to its old place.
        Tween.Complete(this);
        _shown = [.. questContainers.Select(GetBestQuest).Order(Comparer<SevenDayQuestData>.Create(Compare))];
        scroller.Reload();
    }

    /// <summary>
    /// Claimed is asked first, so a claimed quest can't appear claimable again. A quest without
    /// tracking counts as None.
    /// </summary>
    SevenDayQuestUIItem.State StateOf(SevenDayQuestData quest) =>
        payload.HasQuestClaimed(quest.QuestId) ? SevenDayQuestUIItem.State.Claimed
        : payload.GetQuestTracking(quest.QuestId) is { } tracking && BattlePassService.IsQuestClaimable(payload, tracking) ? SevenDayQuestUIItem.State.Claimable
        : SevenDayQuestUIItem.State.None;

    static int OrderState(SevenDayQuestUIItem.State state) => state switch
    {
        SevenDayQuestUIItem.State.Claimable => 0,
        SevenDayQuestUIItem.State.None => 1,
        _ => 2,
    };
}
