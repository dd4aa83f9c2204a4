/*
 * Shows one milestone as locked, claimable or claimed. UpdateInfo stores the milestone and picks
 * the state, SetState switches on the one part that matches it, and a tap raises OnClaimedEvent if
 * the state is claimable. Granting is left to the listener, who calls UpdateInfo again to show the
 * result.
 */
namespace Game.ProgressPointSystem;

/// <summary>A milestone that shows one of three things, and is claimed with a tap.</summary>
public class ProgressItem : Component, IProgressItem
{
    public Note? _pointText { get; init; }
    public Button? _claimButton { get; init; }
    public UiObject? _lockedState { get; init; }
    public UiObject? _claimableState { get; init; }
    public UiObject? _claimedState { get; init; }

    State _state;

    public enum State { Locked = 0, Claimable = 1, Claimed = 2 }

    /// <summary>The player wants it.</summary>
    public event Action<IProgressItem>? OnClaimedEvent;

    public ProgressData? Data { get; private set; }

    public bool IsClaimable() => _state == State.Claimable;
    public bool IsClaimed() => _state == State.Claimed;

    public void UpdateInfo(ProgressData data, bool isClaimed, bool canClaim)
    {
        Data = data;
        if (_pointText is not null) _pointText.Text = data.PointRequired.ToString(CultureInfo.InvariantCulture);
        // Claimed wins over claimable: with both flags true the item is Claimed, and a tap raises
        // nothing.
        SetState(isClaimed ? State.Claimed : canClaim ? State.Claimable : State.Locked);
    }

    public virtual void SetContentScale(float value) { }

    public virtual void SetState(State state)
    {
        _state = state;
        if (_lockedState is not null) _lockedState.Active = state == State.Locked;
        if (_claimableState is not null) _claimableState.Active = state == State.Claimable;
        if (_claimedState is not null) _claimedState.Active = state == State.Claimed;
    }

    protected override void OnCreate()
    {
        // Hooked at creation and not in UpdateInfo, which runs many times for one item and would
        // add the handler again.
        if (_claimButton is not null) _claimButton.OnClick += OnClaimClicked;
    }

    void OnClaimClicked()
    {
        if (IsClaimable()) OnClaimedEvent?.Invoke(this);
    }
}
