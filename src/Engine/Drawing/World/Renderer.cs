using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// Something that is drawn in the world. Sorted by sorting layer, order, then z (smaller in front), then age. Moving
/// about costs nothing; the list is put in order again only after something has really changed places.
/// </summary>
public abstract class Renderer : Component
{
    int _sortingRank = SortingLayers.Rank(SortingLayers.Default);

    public string SortingLayer { get => SortingLayers.Names[_sortingRank]; set => _sortingRank = SortingLayers.Rank(value); }
    public int Order { get; set; }
    public float Opacity { get; set; } = 1;

    protected override void OnEnable()
    {
        if (Number == 0) Number = Engine.Current.World.NextNumber();
        (Stage.Around(Object)?.View ?? Engine.Current.World).Enter(this);
    }

    /// <summary>Draws into a canvas that measures world units, y down. Nothing else of the world's state may change here.</summary>
    internal abstract void Draw(SpriteBatch batch);
    /// <summary>The room it takes there, for layers of faded groups.</summary>
    internal abstract SKRect Bounds { get; }

    /// <summary>Sorted on its own although it stands in a group, as shadows that lie below all creatures.</summary>
    private protected virtual bool LeavesGroups => false;

    internal uint Number { get; private set; }
    /// <summary>Where it is listed: the world, or a stage's own.</summary>
    internal WorldView? View { get; set; }
    internal DrawGroup? Group { get; private set; }
    internal uint CameraMask { get; private set; }

    /// <summary>Opacity, with that of all groups around but the outermost, which fades as a whole.</summary>
    private protected float InheritedOpacity { get; private set; } = 1;
    /// <summary>The tint of the groups around.</summary>
    private protected SKColor InheritedOverlay { get; private set; }

    /// <summary>The object's place with y down.</summary>
    private protected Matrix3x2 ViewPlace
    {
        get
        {
            ref readonly var w = ref Object.World;
            return new(w.M11, -w.M12, -w.M21, w.M22, w.M31, -w.M32);
        }
    }

    /// <summary>The same for drawings that count in canvas units.</summary>
    private protected SKMatrix CanvasPlace
    {
        get
        {
            var m = ViewPlace;
            const float unit = 1 / Camera.CanvasUnits;
            return new(m.M11 * unit, m.M21 * unit, m.M31, m.M12 * unit, m.M22 * unit, m.M32, 0, 0, 1);
        }
    }

    /// <summary>Finds out, in one way up the tree, all that parents decide.</summary>
    internal DrawOrder Refresh()
    {
        float z = 0, opacity = Opacity;
        var layer = 0;
        DrawGroup? group = null;
        SKColor overlay = default;
        for (var at = Object; at is not null; at = at.Parent)
        {
            z += at.Z;
            if (layer == 0) layer = at.Layer;
            if (at.DrawGroup is not { } found) continue;
            if (group is not null) opacity *= group.Opacity;
            if (overlay.Alpha == 0) overlay = found.Overlay;
            group = found;
        }
        if (group is not null && LeavesGroups)
        {
            opacity *= group.Opacity;
            group = null;
        }
        Group = group;
        CameraMask = 1u << layer;
        InheritedOpacity = opacity;
        InheritedOverlay = overlay;
        var own = DrawOrder.Key(_sortingRank, Order, z);
        return group is null ? new(own, Number, 0, Number) : new(group.Key, group.Number, own, Number);
    }
}
