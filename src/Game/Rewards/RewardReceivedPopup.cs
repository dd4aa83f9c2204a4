namespace Game;

/// <summary>
/// Shows what the player has just received. The first press of its button lets all of it appear at once, the next one
/// closes it; then the rewards fly to their bars.
/// </summary>
public sealed partial class RewardReceivedPopup : Component
{
    static RewardReceivedPopup? _opening;

    readonly FlyToBarProfile _flyToBarProfile = DataAsset.Load<FlyToBarProfile>(nameof(FlyToBarProfile));
    readonly List<UiObject> _rewardItems = [];
    double _endAnimationTime;
    bool _isClosed;

    static RewardReceivedPopup() => Engine.Changed += static () => (_opening, OnClosedEvent) = (null, null);

    /// <summary>One is gone.</summary>
    public static event Action? OnClosedEvent;

    /// <summary>Those that were asked for and are not yet gone.</summary>
    public static int VisibleCount => RewardScreens.Exists() ? RewardScreens.Instance.PopupCount : 0;
    /// <summary>Whether one can open in this scene; otherwise it waits for the home.</summary>
    public static bool HasScreens => UINagivator.Instance is not null && UISystemLoader.IsInitialized;
    /// <summary>From its opening until it is closed.</summary>
    public static RewardReceivedPopup? OpeningPopup => _opening.Exists() ? _opening : null;

    /// <summary>Seconds from one prize to the next.</summary>
    public float _timeBetweenItemSpawn { get; init; } = .1f;
    /// <summary>Called once, before the rewards fly off; also when the popup goes with its scene.</summary>
    public Action? OnCloseCallback { get; set; }
    public bool DeliversToBars { get; set; }

    /// <param name="rewardDatas">They have been granted already.</param>
    public static void Show(List<ResourceRewardData> rewardDatas, Action? onClose = null, bool deliverytoBar = true) => Show(new RewardPack(0, rewardDatas), onClose, deliverytoBar);

    /// <summary>Where there are no screens, it waits for the home.</summary>
    public static void Show(RewardPack rewardPack, Action? onClose = null, bool deliverytoBar = true)
    {
        if (!HasScreens)
        {
            PendingRewardService.QueueReward(rewardPack, onClose, deliverytoBar);
            return;
        }
        RewardScreens.Instance.PopupCount++;
        RewardScreens.Open<RewardReceivedPopup>(UINameType.Modal_RewardReceivePopup, popup =>
        {
            // Now it counts for itself.
            RewardScreens.Instance.PopupCount--;
            _opening = popup;
            (popup.OnCloseCallback, popup.DeliversToBars) = (onClose, deliverytoBar);
            popup.UpdateInfo(rewardPack);
        }, onFailed: () =>
        {
            RewardScreens.Instance.PopupCount--;
            onClose?.Invoke();
        });
    }

    public IReadOnlyCollection<SceneObject> GetRewardItemUis() => _rewardItems;

    public void UpdateInfo(int rewardId) => UpdateInfo(Database.AllRewardPacks[rewardId]);

    /// <summary>Shows all rewards of a pack; nothing is drawn.</summary>
    public void UpdateInfo(RewardPack rewardPack)
    {
        var shown = new List<(ResourceRewardData Reward, ResourceEntityHasVisual Visual)>();
        foreach (var reward in rewardPack.Rewards)
            if (reward.IsVisualAvailable(out var visual)) shown.Add((reward, visual));
        _rewardItems.Clear();
        _rewardItems.AddRange(_rewardItemContainer.Fill(shown.ConvertAll(entry => entry.Visual.Rarity)));
        if (shown.Count == 0) _subtitle.Text = "REWARD/Nothing";
        Fit();
        foreach (var (i, (reward, visual)) in shown.Index())
        {
            var item = _rewardItems[i];
            item.Name = $"{reward.Id}_{reward.Value}";
            item.Add(Appearance());
            item.Scale = Vector2.Zero;
            Appear(item, _timeBetweenItemSpawn * i);
            var view = item.Require<ResourceView>();
            view.UpdateInfo(visual, reward.Value);
            view.SetUp(reward.IsUp);
        }
        _endAnimationTime = Time.UnscaledNow + _timeBetweenItemSpawn * rewardPack.Rewards.Count;
    }

    /// <summary>What the button does.</summary>
    public void HidePopup()
    {
        if (_isClosed) return;
        if (Time.UnscaledNow <= _endAnimationTime)
        {
            foreach (var item in _rewardItems) Appear(item, 0);
            _endAnimationTime = 0;
            return;
        }
        UINagivator.Instance?.Close(this);
        Close();
        if (DeliversToBars) DeliveryResourceToBars();
    }

    public void DeliveryResourceToBars()
    {
        if (_rewardItems.Count == 0) return;
        _flyToBarProfile.Delivery(_rewardItems.Select(static item =>
        {
            var view = item.Require<ResourceView>();
            return (view.Data!.Id, view.Value, item.Middle);
        }));
    }

    protected override void OnCreate() => RewardScreens.Instance.PopupCount++;

    protected override void OnDestroy()
    {
        RewardScreens.Instance.PopupCount--;
        Close();
        OnClosedEvent?.Invoke();
    }

    void Close()
    {
        if (_isClosed) return;
        _isClosed = true;
        if (_opening == this) _opening = null;
        OnCloseCallback?.Invoke();
    }

    static FeedbackPlayer Appearance() => new()
    {
        new CallStep(static () => DefaultSoundConfig.PlaySound("UI_Victory_Reward")),
        new TweenStep(static (player, _) => Tween.Scale(player.Object, 1, .28f).Ease(Ease.OutBack)) { Duration = .28f },
    };

    static void Appear(UiObject item, float delay)
    {
        var feedback = item.Require<FeedbackPlayer>();
        feedback.IsUnscaled = true;
        feedback.InitialDelay = delay;
        feedback.Play();
    }
}
