/*
 * Turns each pairing of place and frame into a BackdropPlan, whose layers carry paint functions
 * that run only when BackdropPainter calls them. Plan sets the boxes and the order from back to
 * front, Stand puts up the props, and Cover dresses the ground. Horizontal places are fractions of
 * the view, while heights are multiplied by the frame's unit; y = 0 is the horizon and grows
 * downwards.
 */
using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>Every chapter's battlefield from the same layers: sky, air, far, middle, ground with its cover and road, near.</summary>
static class Battlefields
{
    /// <summary>How far a view may move to either side.</summary>
    const float Play = 110;

    /// <summary>
    /// Odd places get no card. The frame's name and the place's key together form the plan's key,
    /// which ends up in file names and cache stamps, so the pair must stay unique.
    /// </summary>
    public static IEnumerable<BackdropPlan> Plans => Chapter.All.SelectMany(static chapter => Frame.All.Select(frame => Plan(chapter, frame)))
        .Concat(OddPlaces.All.SelectMany(static place => Frame.All.Where(static frame => frame.Name != "card").Select(frame => Plan(place, frame))));

    static BackdropPlan Plan(Chapter chapter, Frame frame)
    {
        var (land, unit) = (chapter.Land, frame.Unit);
        var view = new SKRect(-frame.Width / 2, -frame.Sky, frame.Width / 2, frame.Ground);
        var ground = new SKRect(view.Left - Play, 20 * unit, view.Right + Play, view.Bottom);
        // A layer is widened by the part of Play that its depth calls for: at .3 that is 33 units
        // on either side. Above is multiplied by the unit here, but below must come in already
        // scaled.
        SKRect Strip(float above, float below, float depth) => new(view.Left - Play * depth, -above * unit, view.Right + Play * depth, below);
        return new($"{frame.Name}-{chapter.Key}",
            new("sky", new(view.Left, view.Top, view.Right, 60 * unit), 0, (_, l) => l.Sky(new(view.Left, view.Top, view.Right, 60 * unit), land), .4f, Stretches: true),
            new("air", new(view.Left - Play, view.Top, view.Right + Play, 20 * unit), .1f, (_, l) => l.Weather(new(view.Left - Play * .1f, view.Top, view.Right + Play * .1f, 0), chapter.Air, land, unit)),
            new("far", Strip(420, 40 * unit, .3f), .3f, (_, l) =>
            {
                // Mesas scales its own heights and widths and so takes bare numbers, whereas Peaks
                // has to be given scaled ones.
                if (chapter.Cliffs) l.Mesas(view, -30 * unit, land.Far, unit, (.06f, 230, 190), (.3f, 150, 130), (.62f, 130, 170), (.95f, 260, 210));
                else l.Peaks(view, -40 * unit, land.Far, (.12f, 170 * unit, 300 * unit), (.55f, 120 * unit, 320 * unit), (.9f, 190 * unit, 300 * unit));
                Stand(l, view, chapter.Far, -40 * unit, unit, land, .36f);
                // Painted after the props, so that it hides their feet at -40 units wherever it
                // rises above them.
                l.Ridge(view, -60 * unit, 22 * unit, 1.2f, land.Far.Mix(land.Middle, .6f), 3);
            }),
            new("middle", Strip(420, 40 * unit, .6f), .6f, (_, l) => Stand(l, view, chapter.Middle, -2 * unit, unit, land, .08f)),
            new("ground", Strip(30, frame.Ground, 1), 1, (c, l) =>
            {
                l.Ridge(view, 0, 12 * unit, 3.6f, land.Ground.Mix(SKColors.White, .12f), 2.4f);
                l.Ridge(view, 126 * unit, 18 * unit, .6f, land.Ground, 1.5f);
                Cover(c, l, ground, chapter.Cover, land, unit, frame.Road);
            }),
            new("near-left", new(view.Left - 500 * unit, -520 * unit, 0, 160 * unit), 1.25f, (_, l) => Stand(l, view, [.. chapter.Near.Where(p => p.X < .5f)], 78 * unit, unit, land, 0)),
            new("near-right", new(0, -520 * unit, view.Right + 500 * unit, 160 * unit), 1.25f, (_, l) => Stand(l, view, [.. chapter.Near.Where(p => p.X >= .5f)], 78 * unit, unit, land, 0)));
    }

    /// <summary>
    /// Paints in array order, so a later prop covers an earlier one. A haze of 0 marks the near
    /// layers, where trees take the leaf colour instead of the paler middle one.
    /// </summary>
    static void Stand(Landscape l, SKRect view, Prop[] props, float y, float unit, Land land, float haze)
    {
        foreach (var p in props)
        {
            // Lift raises the foot: in the field a near prop with a lift of 330 has its foot at 78
            // - 330 = -252, and gets no shadow.
            float x = view.Left + p.X * view.Width, h = p.Height * unit, foot = y - p.Lift * unit;
            if (p.Art == "tree") l.Tree(x, foot, h, haze > 0 ? land.Middle.Mix(Palette.Hex("38A77A"), .45f) : land.Leaf);
            else if (p.Art == "washing-line") l.WashingLine(x, foot, h, haze);
            else l.Thing(p.Art, x, foot, h, land.SkyLow, haze, p.Turn, p.Lift == 0);
        }
    }

    static void Cover(SKCanvas c, Landscape l, SKRect r, Cover cover, Land land, float unit, Action<SKCanvas, Land> road)
    {
        if (cover.Weave is { } weave) l.Weave(r, weave.Fade(.5f));
        if (cover.Spot is { } spot)
        {
            // The fixed seed puts the spots in the same places on every run; another draw in the
            // loop would move them all.
            var random = new Random(21);
            using var body = Fill(spot.Fade(.72f));
            using var rim = Fill(land.Ground.Mix(Palette.PlumDeep, .4f).Fade(.28f));
            const int count = 18;
            for (var i = 0; i < count; i++)
            {
                // Each spot keeps to its own eighteenth of the depth, so the loop runs from back
                // to front while the spots grow from .45 to almost 1.25 times SpotSize.
                float t = (i + random.NextSingle()) / count, w = cover.SpotSize * (.45f + t * .8f) * unit, x = r.Left + random.NextSingle() * r.Width, y = r.Top + 10 * unit + t * (r.Height - 10 * unit);
                c.DrawOval(x - w * .05f, y + w * .07f, w * .8f, w * .24f, rim);
                c.DrawOval(x, y, w * .76f, w * .2f, body);
            }
        }
        // The road covers weave and spots, and the tufts then grow over its edges.
        road(c, land);
        // The count follows the area: in the field 1300 by 1780 units give 308 plants. Without a
        // Tuft colour there are no flowers either, whatever Flowers says.
        if (cover.Tuft is not null) l.Meadow(r, land, (int)(r.Width * r.Height / 7500 / MathF.Max(unit, .5f)), 21, 1.2f * MathF.Sqrt(unit), cover.Tuft, cover.Flowers);
    }
}
