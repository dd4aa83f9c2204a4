namespace Game;

/// <summary>Puts what is talked about into the light, all else into the dark. Taps reach the game only through the light.</summary>
public sealed class UIObjectHighlighter : HighlightMask
{
    const float FirstSize = 5, Arrives = .35f;

    HighlightObjectData[] _shown = [];

    public UIObjectHighlighter()
    {
        Active = false;
        this.GetOrAdd<PointerEvents>().Clicked += _ => Missed?.Invoke();
    }

    /// <summary>A tap into the dark.</summary>
    public event Action? Missed;

    public void Highlight(params HighlightObjectData[] inputs)
    {
        _shown = inputs;
        Active = true;
        Show(1);
    }

    /// <summary>The light closes in on its place and brings the darkness along.</summary>
    public void CloseIn()
    {
        Tween.Kill(this);
        Tween.Value(FirstSize, 1, Arrives, Show).Ease(Ease.InQuad).Unscaled().Id(this).Link(this);
    }

    public void Hide()
    {
        Tween.Kill(this);
        Active = false;
    }

    public void ClearAllItems()
    {
        _shown = [];
        ClearHoles();
    }

    void Show(float scale)
    {
        ClearHoles();
        Alpha = Math.Min(1, (FirstSize + 1 - scale) / FirstSize);
        foreach (var (middle, size) in _shown) AddHole(new UiRect(middle.X - scale * size.X / 2, Size.Y - middle.Y - scale * size.Y / 2, scale * size.X, scale * size.Y));
    }
}
