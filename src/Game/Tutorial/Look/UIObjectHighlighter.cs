namespace Game;

/// <summary>Puts what is talked about into the light, all else into the dark. Taps reach the game only through the light.</summary>
public sealed class UIObjectHighlighter : HighlightMask
{
    const float FirstSize = 5, Arrives = .35f;

    public UIObjectHighlighter()
    {
        Active = false;
        this.GetOrAdd<PointerEvents>().Clicked += _ => Missed?.Invoke();
    }

    /// <summary>A tap into the dark.</summary>
    public event Action? Missed;

    public void Highlight(params ReadOnlySpan<HighlightObjectData> inputs)
    {
        Active = true;
        var holes = new List<UiRect>();
        foreach (var (middle, size) in inputs) holes.Add(new(middle.X - size.X / 2, Size.Y - middle.Y - size.Y / 2, size.X, size.Y));
        if (holes.SequenceEqual(Holes)) return;
        ClearHoles();
        foreach (var hole in holes) AddHole(hole);
    }

    /// <summary>The light closes in on its place, and brings the darkness along where there is none yet.</summary>
    public void CloseIn()
    {
        var bringsDark = !Active;
        Active = true;
        Tween.Kill(this);
        Tween.Value(FirstSize, 1, Arrives, size => (HoleScale, Alpha) = (size, bringsDark ? (FirstSize + 1 - size) / FirstSize : 1)).Ease(Ease.InQuad).Unscaled().Id(this).Link(this);
    }

    public void Hide()
    {
        Tween.Kill(this);
        (HoleScale, Alpha, Active) = (1, 1, false);
    }

    public void ClearAllItems() => ClearHoles();
}
