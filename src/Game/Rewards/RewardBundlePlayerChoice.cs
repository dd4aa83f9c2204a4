/*
 * Collects the player's choice on the bundle screen and hands on the rewards of the chosen packs.
 * It sits on the same object as RewardBundleView, whose OnUpdateInfoEvent starts a fresh choice.
 * Taps then arrive through each item's OnClickedEvent and change _selectedItems, which keeps the
 * order of the taps. The choice ends in one of two ways: OnClaimClicked calls _onClaimed, or
 * OnDestroy without a claim calls _onAbandoned.
 */
namespace Game;

/// <summary>Lets the player take exactly as many packs of a bundle as are due. One too many drops the first choice.</summary>
public sealed class RewardBundlePlayerChoice : Component
{
    readonly Label _selectionCountText = new("", Style.Heading);
    readonly Button _claimButton = new("REWARD/Take", Tone.Green) { Size = new(430, 150) };
    readonly Button _notEnoughButton = new("REWARD/Take", Tone.Slate) { Size = new(430, 150), Sound = "UI_ButtonClick_Negative" };
    readonly List<RewardBundleRewardItem> _selectedItems = [];
    RewardBundleView _bundleView = null!;
    ReceiveRewardsCallBack? _onClaimed;
    Action? _onAbandoned;
    bool _isClaimed;

    /// <param name="onAbandoned">Called instead when the screen goes away without a choice.</param>
    public void SetOnclaimedCallback(ReceiveRewardsCallBack? callBack, Action? onAbandoned = null) => (_onClaimed, _onAbandoned) = (callBack, onAbandoned);

    public void UpdateInfo()
    {
        _selectedItems.Clear();
        foreach (var item in _bundleView.Items)
        {
            item.SetResourceViewInteractable(false);
            // The view reuses its items when it is filled again, so the handler is taken off
            // first; otherwise one tap would add the same pack twice.
            item.OnClickedEvent -= OnItemClicked;
            item.OnClickedEvent += OnItemClicked;
        }
        RefreshButtons();
    }

    /// <returns>The button that ends the choice.</returns>
    internal Button AddTo(PopupCard card)
    {
        card.Add(_selectionCountText);
        card.Add(_claimButton);
        card.Add(_notEnoughButton);
        return _claimButton;
    }

    protected override void OnCreate()
    {
        _bundleView = Object.Require<RewardBundleView>();
        _bundleView.OnUpdateInfoEvent += UpdateInfo;
        _claimButton.OnClick += OnClaimClicked;
        _notEnoughButton.OnClick += OnNotEnoughClicked;
    }

    protected override void OnDestroy()
    {
        _bundleView.OnUpdateInfoEvent -= UpdateInfo;
        _claimButton.OnClick -= OnClaimClicked;
        _notEnoughButton.OnClick -= OnNotEnoughClicked;
        if (!_isClaimed) _onAbandoned?.Invoke();
    }

    // Nobody can choose more packs than there are.
    int Due => Math.Min(_bundleView.Amount, _bundleView.Items.Count(item => item.Object.Active));

    /// <summary>
    /// Due is worked out anew here: an amount of 3 with only two active packs gives 2, so the text
    /// runs from 0/2 to 2/2.
    /// </summary>
    void RefreshButtons()
    {
        _claimButton.Active = _selectedItems.Count == Due;
        _notEnoughButton.Active = !_claimButton.Active;
        _selectionCountText.Text = $"{_selectedItems.Count}/{Due}";
    }

    void OnItemClicked(RewardBundleRewardItem item)
    {
        // The item has flipped its own state before it raised the event, so IsSelected already
        // tells the result of the tap.
        if (!item.IsSelected) _selectedItems.Remove(item);
        else
        {
            _selectedItems.Add(item);
            // With Due 2 and A, B chosen, a tap on C makes three: A is unmarked and removed, B and
            // C stay. SetSelected raises no event, so this doesn't call itself.
            while (_selectedItems.Count > Due)
            {
                _selectedItems[0].SetSelected(false);
                _selectedItems.RemoveAt(0);
            }
        }
        RefreshButtons();
    }

    internal void OnClaimClicked()
    {
        if (_isClaimed) return;
        if (_selectedItems.Count != Due)
        {
            OnNotEnoughClicked();
            return;
        }
        // Must be set before Close: OnDestroy would otherwise report the claimed choice as
        // abandoned too.
        _isClaimed = true;
        // GetReward draws by the pack's own chance and number without granting, so a chosen pack
        // can also give nothing.
        var rewards = _selectedItems.SelectMany(item => item.SubPack!.Pack.GetReward()).ToList();
        UINagivator.Instance?.Close(this);
        _onClaimed?.Invoke(rewards);
    }

    void OnNotEnoughClicked() =>
        ToastNotification.Show(GameMessageType.Toast, Texts.Get("BUNDLE/More", Due - _selectedItems.Count));
}
