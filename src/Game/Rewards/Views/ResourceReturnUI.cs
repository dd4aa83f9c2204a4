namespace Game;

/// <summary>A place to which rewards fly: a currency's bar, or where equipment is kept. It counts while it is switched on.</summary>
public sealed class ResourceReturnUI : Component
{
    const int OnTop = 100;

    bool _shown, _added;
    double _hideTime;

    public ReturnUIType _type { get; private set; }
    public int _resourceId { get; private set; }
    /// <summary>Whether it takes the currency from the bar that it stands on.</summary>
    public bool _autoGetCurrencyId { get; init; } = true;
    public bool _autoAddOnEnable { get; init; } = true;
    /// <summary>Answers every arrival.</summary>
    public FeedbackPlayer? _hitFeedback { get; init; }
    /// <summary>What is hit exactly, if not the middle of its object.</summary>
    public UiObject? Target { get; init; }
    public float ScaleMultiplier { get; init; } = 1;
    /// <summary>Above 0, the order among the canvases of what flies here.</summary>
    public int OverrideLayer { get; init; }

    /// <param name="resourceId">When it doesn't stand on that currency's bar.</param>
    public ResourceReturnUI(ReturnUIType type = ReturnUIType.Currency, int resourceId = 0) => (_type, _resourceId) = (type, resourceId);

    public UiObject Element => (UiObject)Object;

    public void Add()
    {
        if (_type == ReturnUIType.Currency) Globals.AddCurrencyBarPosition(GetResourceId(), this);
        else Globals.AddEquipmentStoragePosition(this);
        _added = true;
    }

    public void Remove()
    {
        if (_type == ReturnUIType.Currency) Globals.RemoveCurrencyBarPosition(_resourceId, this);
        else Globals.RemoveEquipmentStoragePosition(this);
        _added = false;
    }

    public int GetResourceId()
    {
        if (_autoGetCurrencyId && Object.GetInParents<PlayerCurrencyView>() is { } bar) _resourceId = bar.Currency.ResourceId;
        return _resourceId;
    }

    public void SetCurrencyId(int resourceId)
    {
        if (_added) Remove();
        (_type, _resourceId) = (ReturnUIType.Currency, resourceId);
        if (Object.ActiveInHierarchy) Add();
    }

    /// <summary>On the canvas.</summary>
    public Vector2 GetDestinationPosition() => (Target ?? Element).Middle;

    /// <summary>Lifts it above popups for some seconds. Meanwhile it is only to be seen: a tap is meant for the popup.</summary>
    public void Show(float duration)
    {
        _shown = true;
        _hideTime = Time.UnscaledNow + duration;
        Element.SortingOrder ??= OnTop;
        Element.BlocksHits = false;
    }

    public void Hide()
    {
        Element.SortingOrder = null;
        Element.BlocksHits = true;
        _shown = false;
    }

    public void Hit() => _hitFeedback?.Play();

    protected override void OnCreate()
    {
        // Rewards also arrive while a popup holds the game.
        if (_hitFeedback is not null) _hitFeedback.IsUnscaled = true;
    }

    protected override void OnEnable()
    {
        if (_autoAddOnEnable) Add();
    }

    protected override void OnDisable()
    {
        if (_added) Remove();
    }

    protected override void OnUpdate()
    {
        if (_shown && Time.UnscaledNow > _hideTime) Hide();
    }
}
