namespace Game;

/// <summary>One entry of an <see cref="ExpandableGroupVertical"/>.</summary>
public sealed class ExpandableGroupItem : Component
{
    public bool _fadeOnInteractableChanged;
    public float _fadeDuration = .2f;
    public Ease _fadeEase = Ease.Linear;

    bool _customActive = true, _hasNotification;
    Tween? _fadeTweener;

    public event Action? OnExpandedEvent, OnCollapsedEvent, OnEnabledEvent, OnDisabledEvent, OnNotificationChangedEvent;
    /// <summary>Tells whether it is active now.</summary>
    public event Action<bool>? OnCustomActiveChangedEvent;

    /// <summary>Takes part in its group: wanted by its feature, and switched on.</summary>
    public new bool IsActive => _customActive && Object is { Active: true, IsDestroyed: false };
    public bool IsInteractable => Element.Interactable;
    /// <summary>Hidden in the part of the group that is folded away.</summary>
    public bool IsCollapsed { get; private set; }

    internal UiObject Element => (UiObject)Object;

    public void SetInteractable(bool value)
    {
        Element.Interactable = Element.BlocksHits = value;
        if (!_fadeOnInteractableChanged) return;
        _fadeTweener?.Kill();
        _fadeTweener = Tween.Fade(Element, value ? 1 : 0, _fadeDuration).Ease(_fadeEase).Unscaled();
    }

    public void InvokeOnExpanded()
    {
        IsCollapsed = false;
        OnExpandedEvent?.Invoke();
    }

    public void InvokeOnCollapsed()
    {
        IsCollapsed = true;
        OnCollapsedEvent?.Invoke();
    }

    /// <summary>Shows the item, or hides it so that the others close the gap.</summary>
    public void SetCustomActive(bool value)
    {
        if (_customActive == value) return;
        _customActive = value;
        _fadeTweener?.Kill();
        (Element.IgnoresLayout, Element.BlocksHits) = (!value, value);
        // One that fades comes up with its group's next layout, if it isn't folded away.
        Element.Alpha = value && !(_fadeOnInteractableChanged && !IsInteractable) ? 1 : 0;
        OnCustomActiveChangedEvent?.Invoke(IsActive);
    }

    public bool HasNotification() => _hasNotification;

    public void SetHasNotification(bool value)
    {
        if (_hasNotification == value) return;
        _hasNotification = value;
        OnNotificationChangedEvent?.Invoke();
    }

    /// <summary>Unfolds the group if this item is hidden in it.</summary>
    public void CheckExpandableGroupToSeeThis()
    {
        if (IsCollapsed && Object.GetInParents<ExpandableGroupVertical>() is { IsExpanded: false } group) group.SetExpanded(true);
    }

    protected override void OnEnable() => OnEnabledEvent?.Invoke();
    protected override void OnDisable() => OnDisabledEvent?.Invoke();
}
