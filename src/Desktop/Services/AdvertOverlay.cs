using BrelvoInternal;
using Game;
using Game.EquipmentSystem;
using SkiaSharp;
using Toybox;

namespace Mislaid.Desktop.Services;

/// <summary>Stands where an advert would, says so, and can be left at any time.</summary>
static class AdvertOverlay
{
    /// <returns>Whether the player stayed to the end.</returns>
    public static Task<bool> Show(AdvertKind kind, double seconds, int order)
    {
        var isOver = false;
        return ServiceOverlay.Ask<bool>(order, answer => Build(kind, (float)seconds, () => isOver = true, () => answer(isOver)), whenLeft: () => isOver);
    }

    static UiObject Build(AdvertKind kind, float seconds, Action onEnd, Action close)
    {
        var texts = $"SERVICE/{kind}";
        var left = new Label($"{seconds:0}", Style.Heading) { Anchor = Anchor.Right, X = -40 };
        var bar = new ProgressBar(Tone.Sky) { Anchor = Anchor.Left, X = 130, Size = new(500, 36) };
        var leave = new Button(texts + "_Leave", Tone.Sky) { Rect = new(220, 1120, 640, 160), OnClick = close };
        Tween.Value(0, 1, seconds, part =>
        {
            bar.Shown = part;
            left.Text = $"{MathF.Ceiling(seconds * (1 - part)):0}";
        }).Ease(Ease.Linear).Unscaled().Link(bar).OnDone(() =>
        {
            onEnd();
            leave.Tone = Tone.Green;
            leave.Label!.Text = texts + "_Done";
            Tween.PunchScale(leave, .08f, .3f).Unscaled();
        });

        return new Panel("Advert", Ground)
        {
            Anchor = Anchor.Stretch,
            Children =
            [
                new UiObject("Middle")
                {
                    Size = new(Screen.Width, 1280),
                    Children =
                    [
                        new Stage { Rect = new(340, 0, 400, 460), Children = [Actor.Build(Heroes.Picture("-sad"), 430, 0, 8)] },
                        new Panel("Sheet", Style.Sheet)
                        {
                            Rect = new(110, 480, 860, 580),
                            Children =
                            [
                                new Label(texts + "_Text", Style.Body) { Rect = new(60, 90, 740, 190) },
                                new UiObject("Time", Style.Well)
                                {
                                    Rect = new(60, 300, 740, 110),
                                    Children = [new Image("hourglass-not-done") { Rect = new(24, 10, 80, 90) }, bar, left],
                                },
                                new Label("SERVICE/Advert_Honest", Style.Small) { Rect = new(60, 430, 740, 110) },
                            ],
                        },
                        new Ribbon("SERVICE/Advert_Title") { Rect = new(170, 424, 740, 124) },
                        leave,
                    ],
                },
            ],
        };
    }

    static void Ground(SKCanvas canvas, SKRect box)
    {
        using (var sky = Paints.Vertical(0, box.Height, Palette.Hex("4A3D96"), Palette.Hex("7D56B0"), Palette.Hex("D9749C"))) canvas.DrawRect(box, sky);
        canvas.Rays(box.MidX, box.MidY - 380, 1300, SKColors.White.Fade(.16f));
    }
}
