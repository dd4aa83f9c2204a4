using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// A window of the interface onto a small world of its own: figures, particles and whatever else has a renderer. Things
/// inside count in world units from the stage's pivot, and cameras don't see them.
/// </summary>
public class Stage : UiObject
{
    public Stage(string name = "Stage") : base(name) => (HoldsOwnWorld, Pivot) = (true, Anchor.Bottom);

    internal WorldView View { get; } = new();

    /// <summary>The stage that an object stands on, if any.</summary>
    internal static Stage? Around(SceneObject at)
    {
        for (var above = at.Parent; above is not null; above = above.Parent)
            if (above is Stage stage) return stage;
        return null;
    }

    protected override void OnDrawLive(SKCanvas canvas)
    {
        canvas.Save();
        if (Clips) ClipTo(canvas);
        canvas.Translate(Pivot.X * Size.X, (1 - Pivot.Y) * Size.Y);
        canvas.Scale(Camera.CanvasUnits);
        View.DrawPlain(canvas);
        canvas.Restore();
    }
}
