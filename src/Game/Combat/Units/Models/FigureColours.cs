namespace Game.Combat;

/// <summary>
/// Colours a figure as a whole. A lasting tint leaves outlines and eyes alone, so that it stays crisp, and somebody; a
/// flash covers everything.
/// </summary>
public sealed class FigureColours
{
    // Or dark bodies would only turn black.
    const float Cover = .18f, Deep = 100;

    readonly DrawGroup _group;
    readonly List<SpriteRenderer> _parts = [];

    public FigureColours(SceneObject figure)
    {
        _group = figure.GetInChildren<DrawGroup>(includeInactive: true) ?? figure.Add<DrawGroup>();
        foreach (var part in figure.GetAllInChildren<SpriteRenderer>(includeInactive: true))
            if (part is not GroundShadow && part.Sprite?.Key.EndsWith("/back", StringComparison.Ordinal) != true && part.Object.Name != "eyes") _parts.Add(part);
    }

    public DrawGroup Group => _group;

    public SKColor Colour
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            _group.Opacity = value.Alpha / 255f;
            Refresh();
        }
    } = SKColors.White;

    /// <summary>Its alpha says how much of the figure it covers.</summary>
    public SKColor Flash
    {
        get => _group.Overlay;
        set
        {
            if (_group.Overlay == value) return;
            var begins = (_group.Overlay.Alpha > 0) != (value.Alpha > 0);
            _group.Overlay = value;
            if (begins) Refresh();
        }
    }

    void Refresh()
    {
        var light = Colour.WithAlpha(255);
        // Pale colours cover less.
        var depth = Math.Min(1, (255 - Math.Min(light.Red, Math.Min(light.Green, light.Blue))) / Deep);
        var cover = depth == 0 || Flash.Alpha > 0 ? default : light.Fade(Cover * depth);
        foreach (var part in _parts) (part.Color, part.Overlay) = (light, cover);
    }
}
