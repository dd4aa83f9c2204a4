/*
 * Builds a small scene without assets of its own: a gradient, a turning badge, a panel and a
 * button that counts taps. State lives only in the locals that Build's closures capture.
 */
namespace Game;

/// <summary>Shows that the engine runs: it draws, moves and answers.</summary>
static class StartScene
{
    public static SceneObject Build()
    {
        var badge = new UiObject("Badge", Style.Block(Tone.Gold, 60)) { Size = new(240), Y = 420 };
        // Linear, so that one turn runs into the next without slowing at the seam.
        Tween.Rotate(badge, 360, 4).Ease(Ease.Linear).Loops(-1);
        var taps = new Label("Tap the button", Style.Body) { Y = 90 };
        // Captured by the button's handler, so each built scene counts from 0 and its first tap
        // shows "1".
        var count = 0;
        return new SceneObject("Start")
        {
            new Canvas("Canvas")
            {
                new UiObject("Ground", static (c, box) =>
                {
                    using var sky = Paints.Vertical(0, box.Height, 0xFF4A3D96, 0xFFFFB98A);
                    c.DrawRect(box, sky);
                }) { Anchor = Anchor.Stretch },
                badge,
                new UiObject("Panel", Style.Sheet) { Size = new(800, 420) },
                taps,
                new Button("PLAY", Tone.Green) { Size = new(420, 160), Y = -80, OnClick = () => taps.Text = $"{++count}" },
            },
        };
    }
}
