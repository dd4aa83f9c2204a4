namespace Game.Combat;

/// <summary>An open cell of the bag.</summary>
public class Square : Component
{
    static readonly SKRect Room = Painter.Around(0, 0, BoardArt.Cell + 8, BoardArt.Cell + 8);

    readonly ShapeRenderer _fits = Answer(valid: true), _refuses = Answer(valid: false);
    bool? _color;

    /// <summary>What the cell gives to the gear on it.</summary>
    public SlotBuffContainer BuffContainer { get; } = new();

    internal static SceneObject Build()
    {
        var square = new Square();
        return new("Square")
        {
            // The drawing has the size of a full cell already.
            Scale = new(1 / BoardLayout.Cell),
            Components = [square, square.BuffContainer, new ShapeRenderer(Room, BoardArt.OpenCell) { Order = BoardLayout.SquareOrder }, square._fits, square._refuses],
        };
    }

    /// <summary>For this frame: whoever hovers says it again in each.</summary>
    public void Hover(bool valid) => _color = valid;

    /// <summary>Gives way for a moment. One that moves already has enough to do.</summary>
    public void Dip(float by, float delay)
    {
        if (!Tween.IsTweening(Object)) Tween.PunchScale(Object, Object.Scale * -by, .16f, vibrato: 12, elasticity: .5f).Delay(delay);
    }

    // After everybody's updates, so that this frame's answer is seen in it.
    protected override void OnLateUpdate()
    {
        (_fits.Enabled, _refuses.Enabled) = (_color == true, _color == false);
        _color = null;
    }

    static ShapeRenderer Answer(bool valid) => new(Room, c => BoardArt.Answer(c, valid)) { Order = BoardLayout.SquareOrder + 1, Enabled = false };
}
