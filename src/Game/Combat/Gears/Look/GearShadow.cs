/*
 * Draws a gear's shadow as faint copies of its sprite and slides it between offsets as the gear is
 * lifted or laid down. SetShadow comes first: it makes the renderer and notes the position from
 * which later moves are measured. GearLook then calls StartDrag, OnPlacing or EndDrag, which all
 * go through MoveTo. That slides the object, and repaints only when the shadow changes between
 * near and far.
 */
namespace Game.Combat;

/// <summary>The shadow of a gear's picture: close while it lies on its plate, far and soft below a lifted one.</summary>
public class GearShadow : Component
{
    const int Copies = 16;
    const float MoveTime = .1f;
    static readonly Vector2 DefaultDragging = new(-.24f, -.44f), OnPlate = new(.008f, .016f);

    GearGridData _grid = new();
    Sprite? _sprite;
    ShapeRenderer? _shadowRenderer;
    Vector2 _initialPosition;
    bool _isFar;

    /// <summary>Where the shadow is drawn.</summary>
    public required SceneObject Shadow { get; init; }
    /// <summary>In cells.</summary>
    public Vector2 DraggingOffset { get; set; } = DefaultDragging;

    public void SetShadow(Sprite sprite, GearGridData grid)
    {
        (_sprite, _grid) = (sprite, grid);
        // The old drawing goes first, or both shadows would show at once.
        _shadowRenderer?.Destroy();
        Shadow.Add(_shadowRenderer = new(GearArt.Room(grid), Paint) { Order = 1 });
        _initialPosition = Shadow.Position;
    }

    public void Show() => Shadow.Active = true;
    public void Hide() => Shadow.Active = false;

    public void SetAlpha(float percent)
    {
        if (_shadowRenderer is not null) _shadowRenderer.Opacity = percent;
    }

    public Tween SetAlpha(float percent, float duration) =>
        Tween.To(this, static it => it._shadowRenderer?.Opacity ?? 0, static (it, alpha) => { if (it._shadowRenderer is { } shadow) shadow.Opacity = alpha; }, percent, duration);

    public void StartDrag() => MoveTo(DraggingOffset, isFar: true);
    public void EndDrag() => MoveTo(Vector2.Zero, isFar: false);
    public void OnPlacing() => MoveTo(OnPlate, isFar: false);

    protected override void OnDestroy() => Tween.Kill(Shadow);

    void MoveTo(Vector2 offset, bool isFar)
    {
        // While inactive, neither the place nor the near or far state changes.
        if (!IsActive) return;
        Tween.Kill(Shadow);
        Tween.Move(Shadow, _initialPosition + offset, MoveTime);
        // The softness is part of the drawing, so a slide alone needs no repaint: from OnPlacing
        // to EndDrag it stays near.
        if (_isFar == isFar) return;
        _isFar = isFar;
        _shadowRenderer?.Redraw();
    }

    // Thin copies on two rings look like a blur, which would have to be worked out in every frame.
    void Paint(SKCanvas c)
    {
        if (_sprite is null) return;
        var (width, height) = GearArt.Size(_grid);
        var shade = SKColors.White.Fade(_isFar ? .022f : .035f);
        var reach = _isFar ? 20f : 6.5f;
        for (var i = 0; i < Copies; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Copies);
            // Even copies take the inner ring, odd ones the outer: at a reach of 20 that is 9 and
            // 20, with eight copies on each, 45 degrees apart.
            var ring = i % 2 == 0 ? reach * .45f : reach;
            var box = Painter.Around(-3 + cos * ring, 7 + sin * ring, width * GearArt.PictureShare, height * GearArt.PictureShare);
            c.Sprite(_sprite, box, shade, Palette.PlumDeep);
        }
    }
}
