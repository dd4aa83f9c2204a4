/*
 * Draws the seat through a renderer whose drawing reads the current tone; setting another tone
 * asks for a redraw, while setting the same one does nothing.
 */
namespace Game.Combat;

/// <summary>The block on which bench and bin stand.</summary>
sealed class SeatArt
{
    Tone _tone;

    public SeatArt(Tone tone, SKColor inside)
    {
        _tone = tone;
        Renderer = new(Painter.Around(0, 0, 220, 230), c => BoardArt.Seat(c, _tone, inside)) { Order = BoardLayout.SeatOrder };
    }

    public ShapeRenderer Renderer { get; }

    public Tone Tone
    {
        get => _tone;
        set
        {
            if (_tone == value) return;
            _tone = value;
            Renderer.Redraw();
        }
    }
}
