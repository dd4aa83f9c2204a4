namespace Game.Combat;

/// <summary>Shows in the bag where the gear in the hand would land, or what a merge would make of it.</summary>
public sealed class GearPreview
{
    const int Order = 150;

    readonly GearShape _landing = new("Landing", Order, static (c, gear) => c.GearLanding(gear)), _merging = new("Merging", Order, static (c, gear) => c.GearMerging(gear));

    public GearPreview() => Object = new("Preview") { Active = false, Children = [_landing.Object, _merging.Object] };

    public SceneObject Object { get; }

    /// <param name="result">What comes out if it is dropped here, or null when it only lies down.</param>
    public void Show(Gear gear, GearData? result)
    {
        Object.Scale = new(gear.BagCell / gear.Object.WorldScale.X);
        _landing.Object.Active = result is null;
        _merging.Object.Active = result is not null;
        if (result is null) _landing.Show(gear.GearData);
        else _merging.Show(result);
    }
}
