namespace Game.Combat;

/// <summary>The pill that says how often something can still be used.</summary>
sealed class UsesArt
{
    int? _left;
    bool _isOut;

    public UsesArt() => Renderer = new(Painter.Around(0, 0, 110, 80), c => BoardArt.Uses(c, _left, _isOut)) { Order = 650 };

    public ShapeRenderer Renderer { get; }

    /// <param name="left">Null for no limit.</param>
    public void Show(int? left, bool isOut)
    {
        if (_left == left && _isOut == isOut) return;
        (_left, _isOut) = (left, isOut);
        Renderer.Redraw();
    }
}
