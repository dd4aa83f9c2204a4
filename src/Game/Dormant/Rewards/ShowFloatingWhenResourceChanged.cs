namespace Game;

/// <summary>Lets every gain or loss of a currency rise from a place in the world.</summary>
public sealed class ShowFloatingWhenResourceChanged : Component
{
    public int _resourceId { get; init; }
    /// <summary>Its own object, unless it is given.</summary>
    public SceneObject? _position { get; init; }
    public float _floatingScale { get; init; } = 1;
    public bool _showIfPositive { get; init; }
    public bool _showIfNegative { get; init; }

    protected override void OnEnable() => Globals.PlayerInfo.OnResourceChangedEvent += OnResourceChanged;
    protected override void OnDisable() => Globals.PlayerInfo.OnResourceChangedEvent -= OnResourceChanged;

    void OnResourceChanged(OwnedResourceEntity resource, int change)
    {
        if (resource.ResourceId != _resourceId || !(change > 0 ? _showIfPositive : change < 0 && _showIfNegative)) return;
        Globals.ShowCurrencyFloatingText((_position ?? Object).WorldPosition, _resourceId, change, _floatingScale);
    }
}
