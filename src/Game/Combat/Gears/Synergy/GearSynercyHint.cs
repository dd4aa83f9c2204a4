namespace Game.Combat;

/// <summary>Tints a gear that is or could be a partner of the chosen one, and marks whoever gains.</summary>
public class GearSynercyHint : Component
{
    static readonly SKColor _canBuffOtherColor = Palette.GreenLight, _canBuffSelfColor = Palette.Hex("FFD23C"), _inSynercyColor = Palette.Hex("FFE04A");
    static readonly Vector2 _synercyMarkOffset = new(-.4f, .4f), _synercyMarkRenderersOffset = new(.4f, 0);
    const float MarkScale = .62f;
    const int AboveGear = 80;

    readonly List<SceneObject> _synercyMarkRenderers = [];
    // Partners are worked out anew in every frame, so what is shown follows once all have spoken.
    SKColor _color, _shownColor;
    int _markNumber, _shownMarks;

    public Gear Gear => field ??= Object.Require<Gear>();
    public GearSynercyStars SynercyStars => field ??= Object.Require<GearSynercyStars>();

    /// <summary>Round the plate: of one that could be a partner, and of one that is.</summary>
    public required GearShape Could { get; init; }
    public required GearShape Linked { get; init; }
    /// <summary>Over whoever gains. Its first child is the icon from which others are copied.</summary>
    public required SceneObject Mark { get; init; }
    public required FeedbackPlayer MarkFeedback { get; init; }

    public void SetInitialColor() => SetColor(default);
    public void SetInSynercyColor() => SetColor(_inSynercyColor);
    public void SetCanBuffOtherColor() => SetColor(_canBuffOtherColor);
    public void SetCanBuffSelfColor() => SetColor(_canBuffSelfColor);

    public void SetColor(SKColor colour)
    {
        if (!Gear.IsDestroyed) _color = colour;
    }

    public void RevertColor()
    {
        SetMarkActive(false, 0);
        SetInitialColor();
    }

    public void SetMarkActive(bool active, int number) => _markNumber = active ? number : 0;

    /// <summary>The gear's power label has its place at the same cell.</summary>
    public void UpdateMarkPosition()
    {
        Mark.WorldPosition = Gear.Look.Body.WorldPosition + (Gear.Offset + Gear.GearData.MarkPosition.ToVector2() + _synercyMarkOffset) * Gear.Look.Holder.WorldScale.X;
        // Above its own gear, below another in the hand.
        foreach (var icon in _synercyMarkRenderers) icon.Require<ShapeRenderer>().Order = Gear.Look.Group.Order + AboveGear;
    }

    /// <summary>Side by side, as many as are wanted.</summary>
    public void CreateSynercyMarkRenderers(int number)
    {
        for (var i = 0; i < Math.Max(number, _synercyMarkRenderers.Count); i++)
        {
            if (i == _synercyMarkRenderers.Count) _synercyMarkRenderers.Add(BuildIcon(Mark));
            _synercyMarkRenderers[i].Position = _synercyMarkRenderersOffset * i;
            _synercyMarkRenderers[i].Active = i < number;
        }
    }

    protected override void OnStart() => Mark.Active = false;

    protected override void OnUpdate()
    {
        if (_shownColor != _color)
        {
            _shownColor = _color;
            if (_color.Alpha > 0) ShowRim();
            Could.Object.Active = _color.Alpha > 0 && _color != _inSynercyColor;
            Linked.Object.Active = _color == _inSynercyColor;
        }
        if (_shownMarks != _markNumber)
        {
            var appears = _shownMarks == 0;
            _shownMarks = _markNumber;
            Mark.Active = _markNumber > 0;
            if (_markNumber > 0) CreateSynercyMarkRenderers(_markNumber);
            if (appears) MarkFeedback.Play();
        }
        if (_shownMarks > 0) UpdateMarkPosition();
    }

    // Few gears ever need them.
    void ShowRim()
    {
        Could.Show(Gear.GearData);
        Linked.Show(Gear.GearData);
    }

    static SceneObject BuildIcon(SceneObject mark)
    {
        var icon = new SceneObject("Gains") { Scale = new(MarkScale), Components = [new ShapeRenderer(Painter.Around(0, 0, 90, 90), static c => c.GainMark())] };
        mark.Add(icon);
        return icon;
    }
}
