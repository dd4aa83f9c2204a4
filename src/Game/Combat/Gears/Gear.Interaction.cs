namespace Game.Combat;

// Whether the player may take it, and what they are told about it.
public partial class Gear
{
    static Subject<bool> _invokeGearInteraction = MakeInteraction();
    static int _locks;
    // Weak, or it would keep a run that is over.
    static readonly WeakReference<Scene?> _lockedScene = new(null);

    bool _isInteractable = true;

    /// <summary>False locks all gears until a true for it: who locks, unlocks.</summary>
    public static Subject<bool> InvokeGearInteraction => _invokeGearInteraction;

    /// <summary>For this one alone. It stays locked as long as all are.</summary>
    public void SetInteractable(bool interactable)
    {
        _isInteractable = interactable;
        ApplyInteractable();
    }

    public void ToggleInteract(bool interactable) => _invokeGearInteraction.OnNext(interactable);

    public void Fade(float value, bool draggableEnabled)
    {
        Tween.To(Renderer, static it => it.Opacity, static (it, alpha) => it.Opacity = alpha, value, .2f);
        Draggable.Interactable = draggableEnabled;
    }

    /// <summary>The popup that explains gears turns to this one.</summary>
    public void ShowPopupInfo()
    {
        // One that is open already is only filled anew: closed and opened in one frame, it would stay closed.
        if (GearInfoPopup.CurrentPopup is { } open)
        {
            if (open.Gear is { IsDestroyed: false } last)
            {
                last.SetSelectedActive(false);
                last.Object.Get<NewGearAppearCheck>()?.ShowNewMarkIfShowed();
            }
            open.UpdateInfo(this, GearData);
        }
        else if (UINagivator.Instance is { } navigator) Run(() => OpenInfo(navigator));
    }

    async Task OpenInfo(UINagivator navigator)
    {
        var container = navigator.PageContainers[GearInfoPopup.Layer];
        while (container.IsInTransition) await Frame.Next();
        if (!navigator.Exists() || GearInfoPopup.CurrentPopup is not null || IsDestroyed) return;
        navigator.Push<GearInfoPopup>(GearInfoPopup.ScreenName, GearInfoPopup.Layer, popup => popup.UpdateInfo(this, GearData));
    }

    void ApplyInteractable()
    {
        var interactable = _isInteractable && _locks == 0;
        Draggable.Interactable = interactable;
        if (!interactable && DraggingGear == this) Draggable.Cancel();
        foreach (var component in Object.Components)
            if (component is BoxCollider box) box.Enabled = interactable;
    }

    static Subject<bool> MakeInteraction()
    {
        var subject = new Subject<bool>();
        subject.Subscribe(static interactable =>
        {
            // Whoever locked the gears of a scene that is gone won't come back.
            if (!_lockedScene.TryGetTarget(out var scene) || scene != Scenes.Active)
            {
                _lockedScene.SetTarget(Scenes.Active);
                _locks = 0;
            }
            _locks = Math.Max(0, _locks + (interactable ? -1 : 1));
            foreach (var gear in _allGears.ToArray()) gear.ApplyInteractable();
        });
        return subject;
    }

    static void ForgetInteraction()
    {
        (_invokeGearInteraction, _locks) = (MakeInteraction(), 0);
        _lockedScene.SetTarget(null);
    }
}
