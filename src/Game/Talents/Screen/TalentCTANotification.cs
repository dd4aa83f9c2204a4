namespace Game.Talent;

/// <summary>The badge on the talents' tab, while one can be learnt.</summary>
public sealed class TalentCTANotification : Component
{
    bool _dirty;

    public required UiObject _notification { get; init; }

    public void Check()
    {
        var player = Globals.PlayerInfo;
        var isOpen = player.IsFeatureUnlocked("Talent");
        _notification.Active = isOpen && player.HasTalentUpgrade();
        _dirty = !isOpen;
    }

    protected override void OnStart()
    {
        Globals.PlayerInfo.OnTalentUpgraded += OnTalentUpgraded;
        Globals.PlayerInfo.OnResourceChangedEvent += OnResourceChanged;
        Check();
    }

    protected override void OnDestroy()
    {
        Globals.PlayerInfo.OnTalentUpgraded -= OnTalentUpgraded;
        Globals.PlayerInfo.OnResourceChangedEvent -= OnResourceChanged;
    }

    protected override void OnLateUpdate()
    {
        if (_dirty) Check();
    }

    void OnTalentUpgraded(int track) => _dirty = true;
    void OnResourceChanged(OwnedResourceEntity resource, int change) => _dirty = true;
}
