/// <summary>Tells whether a promo box is as large as the publisher asks: 140 of 320 parts of the screen's width.</summary>
public class PromoBoxResizer : Component
{
    const float FallbackWidth = 1440, FallbackHeight = 2960, NeededPart = 140f / 320, Tolerance = .25f;

    public bool overrideReferenceResolution;
    public float referenceWidth = FallbackWidth, referenceHeight = FallbackHeight;

    public string Status { get; private set; } = "";

    public void Recalculate()
    {
        if (Object is not UiObject box)
        {
            Status = "No layout found";
            return;
        }
        var (width, height, source) = overrideReferenceResolution ? (referenceWidth, referenceHeight, "override") : (Screen.Width, Engine.Current.Screen.Height, "canvas");
        // Rounded up after a quarter pixel is taken off, so a tiny excess asks for no extra pixel:
        // a width of 1440 gives 629.75 and so 630, 1080 gives 472.25 and so 473.
        var needed = MathF.Ceiling(width * NeededPart - Tolerance);
        // Rounded down after the same quarter is added: 629.8 counts as 630, but 629.7 as 629.
        var (across, down) = (MathF.Floor(box.Rect.Width + Tolerance), MathF.Floor(box.Rect.Height + Tolerance));
        // Both sides of the box are held against the one number taken from the screen's width.
        Status = $"Ref {width}×{height} ({source}) | need ≥ {needed} px | current {across}×{down} px | {(across < needed || down < needed ? "TOO SMALL" : "OK")}";
    }
}
