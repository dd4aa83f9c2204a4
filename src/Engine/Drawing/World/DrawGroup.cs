using SkiaSharp;

namespace Toybox;

/// <summary>
/// Makes everything below its object one picture: nothing foreign comes between its parts, and it fades as a whole,
/// so that no part shines through another. Groups within a group only pass on their opacity and tint.
/// </summary>
public sealed class DrawGroup : Component
{
    int _sortingRank = SortingLayers.Rank(SortingLayers.Default);

    public string SortingLayer { get => SortingLayers.Names[_sortingRank]; set => _sortingRank = SortingLayers.Rank(value); }
    public int Order { get; set; }
    public float Opacity { get; set; } = 1;
    /// <summary>Tints all sprites below: see <see cref="SpriteRenderer.Overlay"/>.</summary>
    public SKColor Overlay { get; set; }

    internal ulong Key => DrawOrder.Key(_sortingRank, Order, Object.WorldZ);
    internal uint Number { get; private set; }

    protected override void OnCreate() => Number = Engine.Current.World.NextNumber();
    protected override void OnEnable() => Object.DrawGroup = this;
    protected override void OnDisable() => Object.DrawGroup = null;
}
