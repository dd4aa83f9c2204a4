namespace Game;

/// <summary>
/// A quest in a list: what it brings, how far it is, and a button that takes the reward or leads to where it can be done. In
/// event mode its owner says how it stands and hears of the claim.
/// </summary>
public sealed class SevenDayQuestUIItem : Component
{
    public const float Width = 1004, Height = 212;

    const float SlotSize = 142, SlotLeft = 34, SlotGap = 12, BarRight = 712, ButtonMiddle = 870;

    // What is done steps back.
    static readonly Look Sunken = static (c, box) =>
    {
        using (var ink = Paints.Fill(Palette.Plum)) c.DrawRoundRect(box.Grow(Painter.Outline), 49, 49, ink);
        c.Well(box, Palette.CreamShade.Mix(Palette.Cream, .3f), 44);
    };

    readonly Label _informationText = new("", Style.Body with { Align = SKTextAlign.Left }), _progressText = new("", Style.Caption with { Size = 30 }) { Wraps = false };
    readonly ProgressBar _progressContent = new(Tone.Sky);
    readonly Button _claimButton = ActionButton("Take", "WEEK/Take", Tone.Green, new(212, 120)), _goToButton = ActionButton("Go", "SEVENDAYS/Go", Tone.Sky, new(182, 92));
    readonly UiObject _claimedButton = new("Done", Style.Done) { Anchor = Anchor.TopLeft, Pivot = new(.5f), Position = new(ButtonMiddle, -104), Size = new(84) };
    readonly Chip _expiredMark = new("SEVENDAYS/Over", Tone.Slate) { Anchor = Anchor.TopLeft, Pivot = new(.5f), Active = false };
    readonly Row _rewards = new("Rewards", SlotGap) { Rect = new(SlotLeft, 28, SlotSize, SlotSize), Align = Anchor.Left };
    readonly List<ResourceView> _rewardViews = [];
    State _state;
    bool _isExpired, _isEventMode;
    QuestData? _questData;
    RewardPack _rewardPack = new(0);

    SevenDayQuestUIItem()
    {
        Panel = new("Panel", Style.Sheet) { Anchor = Anchor.Stretch, Children = [_rewards, _informationText, _progressContent, _progressText, _claimedButton, _claimButton, _goToButton, _expiredMark] };
        var first = ResourceView.Build(SlotSize);
        _rewards.Add(first);
        _rewardViews.Add(first.Require<ResourceView>());
        _claimButton.OnClick = Claim;
        _goToButton.OnClick = GoTo;
    }

    public enum State
    {
        /// <summary>In progress.</summary>
        None = 0,
        Claimable = 1,
        Claimed = 2,
    }

    public event Action? OnClaimableEvent, OnClaimedEvent;

    /// <summary>Runs after a claim: for owners in event mode.</summary>
    public Action? OnClaimEventRuntime { get; set; }
    public string ProgressTextFormat { get; init; } = "{0:N0}/{1:N0}";

    public SevenDayQuestData? Data { get; private set; }
    /// <summary>What moves when the list comes in.</summary>
    public UiObject Panel { get; }
    public QuestSystemManager QSM => QuestSystemManager.Instance;
    public SevenDayQuestManager? SDQM => Data is null ? SevenDayQuestManager.Instance : SevenDayQuestManager.GetInstance(Data.EventId);

    public bool IsClaimed() => _state == State.Claimed;
    public bool IsClaimable() => _state == State.Claimable;

    public static UiObject Build()
    {
        var item = new SevenDayQuestUIItem();
        return new("Quest") { Size = new(Width, Height), Components = [item], Children = [item.Panel] };
    }

    public static RewardPack GetRewardPack(SevenDayQuestData data) => Database.AllRewardPacks.GetValueOrDefault(data.RewardId) ?? new(0);

    public void UpdateInfo(SevenDayQuestData data)
    {
        Bind(data, isEventMode: false);
        _rewardViews.UpdateInfo(_rewardPack.Rewards, sort: true);
        Fit();
        SetState(SDQM is not { } manager ? State.None : manager.IsClaimed(data) ? State.Claimed : IsReady(manager) ? State.Claimable : State.None);
        SetExpired(SDQM is { IsClosed: true });
    }

    /// <summary>For quests that belong to no week. Their owner calls <see cref="UpdateProgress"/> and <see cref="SetEventState"/>.</summary>
    public void UpdateEventInfo(SevenDayQuestData data)
    {
        Bind(data, isEventMode: true);
        _rewardViews.DeactivateAll();
        foreach (var (i, reward) in _rewardPack.Rewards.Index()) _rewardViews.GetOrAdd(i + 1).UpdateInfo(reward.Id, reward.Value);
        Fit();
    }

    public void UpdateProgress(int current, int target)
    {
        _progressText.Text = string.Format(Globals.Numbers, ProgressTextFormat, current, target);
        _progressContent.Value = target == 0 ? 1 : (float)current / target;
    }

    public void SetState(State state) => Show(state, canGo: _questData is { } quest && QuestNavigator.HasNavigate(quest));
    public void SetEventState(State state) => Show(state, canGo: true);

    public void SetExpired(bool isExpired)
    {
        _expiredMark.Active = _isExpired = isExpired;
        if (!isExpired) return;
        // It stands where nothing is left to do, else at the edge.
        _goToButton.Active = false;
        _expiredMark.Position = new(ButtonMiddle, _state == State.None ? -102 : -34);
        _claimButton.Tone = Tone.Slate;
    }

    /// <summary>The target is reached.</summary>
    public void ShowCompleteQuest()
    {
        SetState(State.Claimable);
        OnClaimableEvent?.Invoke();
    }

    /// <summary>All is done, and it can be taken now. When the event is over it stays so, and a tap tells where the reward is.</summary>
    internal bool IsReady(SevenDayQuestManager manager) => Data is { } data && manager.IsFullProgress(data) && (manager.IsClosed || manager.CanClaim(data));

    void Bind(SevenDayQuestData data, bool isEventMode)
    {
        (Data, _questData, _rewardPack, _isEventMode) = (data, Database.AllQuestDatas.GetValueOrDefault(data.QuestId), GetRewardPack(data), isEventMode);
        _informationText.Text = data.LocalizedDescription;
    }

    /// <summary>Text and bar take the room beside the rewards.</summary>
    void Fit()
    {
        var left = SlotLeft + _rewardViews.Count(static view => view.Object.Active) * (SlotSize + SlotGap) + 20;
        _informationText.Rect = new(left, 24, BarRight + 40 - left, 92);
        _progressContent.Rect = new(left + 4, 130, BarRight - left - 4, 40);
        _progressText.Rect = new(left + 4, 128, BarRight - left - 4, 42);
    }

    void Show(State state, bool canGo)
    {
        _state = state;
        var isClaimed = state == State.Claimed;
        (_claimButton.Active, _claimedButton.Active) = (state == State.Claimable, isClaimed);
        _goToButton.Active = state == State.None && canGo;
        Panel.Look = isClaimed ? Sunken : Style.Sheet;
        _informationText.Color = isClaimed ? Palette.CreamInk : Palette.Plum;
        _progressContent.Tone = state == State.None ? Tone.Sky : Tone.Green;
        // The row's own tick is enough for the first one.
        _rewards.Alpha = isClaimed ? .45f : 1;
    }

    void Claim()
    {
        if (_isExpired || (!_isEventMode && SDQM is { IsClosed: true }))
        {
            // Tokens that wouldn't have filled anything more are worth no letter.
            var hasLetter = SDQM?.DataProvider.GetEventConfig() is { } config && Globals.PlayerInfo.GetMail(config.EndMailID) is { Claimed: false, Deleted: false };
            ToastNotification.Show(GameMessageType.Toast, hasLetter ? "SEVENDAYS/InMail" : "SEVENDAYS/Timer_2", 2);
            return;
        }
        if (_state != State.Claimable || (!_isEventMode && SDQM?.CanClaim(Data!) != true)) return;
        var rewards = _rewardPack.Reward("sevenday_quest");
        if (rewards.Count > 0) RewardReceivedPopup.Show(rewards);
        if (_isEventMode) SetEventState(State.Claimed);
        else SetState(State.Claimed);
        OnClaimedEvent?.Invoke();
        OnClaimEventRuntime?.Invoke();
    }

    /// <summary>Closes the page that holds the list, and goes there.</summary>
    void GoTo()
    {
        for (var at = Object.Parent; at is not null; at = at.Parent)
            if (at is ScreenStack pages) { pages.Pop(animate: false); break; }
        if (_questData is { } quest) QuestNavigator.Navigate(quest);
    }

    static Button ActionButton(string name, string text, Tone tone, Vector2 size) => new(text, tone)
    {
        Name = name, Anchor = Anchor.TopLeft, Pivot = new(.5f), Position = new(ButtonMiddle, -102), Size = size, Radius = 36,
    };
}
