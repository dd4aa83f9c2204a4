namespace Game;

/// <summary>A badge that depends on what the player owns. However much changes in a frame, it looks once.</summary>
public abstract class ProfileCTANotification : Component
{
    bool _dirty;

    public required UiObject _notification { get; init; }

    /// <summary>As the profile keeps it: before it is open nothing calls.</summary>
    protected abstract string Feature { get; }

    protected abstract bool IsCalling(PlayerInfo player);

    /// <summary>Listens to what else changes the answer.</summary>
    protected virtual void Listen(PlayerInfo player, bool listens) { }

    public void Check()
    {
        var player = Globals.PlayerInfo;
        var isOpen = player.IsFeatureUnlocked(Feature);
        _notification.Active = isOpen && IsCalling(player);
        // A locked one looks again until it opens.
        _dirty = !isOpen;
    }

    protected void SetDirty() => _dirty = true;

    protected override void OnStart()
    {
        Globals.PlayerInfo.OnResourceChangedEvent += OnResourceChanged;
        Listen(Globals.PlayerInfo, listens: true);
        Check();
    }

    protected override void OnDestroy()
    {
        Globals.PlayerInfo.OnResourceChangedEvent -= OnResourceChanged;
        Listen(Globals.PlayerInfo, listens: false);
    }

    protected override void OnLateUpdate()
    {
        if (_dirty) Check();
    }

    void OnResourceChanged(OwnedResourceEntity resource, int change) => _dirty = true;
}
