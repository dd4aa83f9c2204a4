using SkiaSharp;

namespace Mislaid.ArtPacker;

/// <summary>
/// What strikes and flies. Each element has its own shape and its own three tones: a blow is told by its outline before its
/// colour. Light has no plum outline but a rim in its own deep tone, so that it stands out on sand and snow alike.
/// </summary>
static class Blows
{
    const string Page = "blows";
    const float Radius = 64;

    // The light inside, the body and the rim.
    static readonly Tone Plain = Tone.Of("FFFFFF", "FFC22E", "D0700C"), Fire = Tone.Of("FFE45C", "FF7B1C", "C4231C"),
        Plant = Tone.Of("DDFF8F", "5CC936", "1C7038"), Electric = Tone.Of("FFFBB0", "FFDC26", "6A32D6"), Ice = Tone.Of("F2FDFF", "76D6FF", "1F66C8");

    public static Painting[] All =>
    [
        Burst("physical", Plain, c => Spikes(c, Plain)),
        Burst("fire", Fire, c => Petals(c, Fire, Tongue, 8, shorter: .72f, rise: .3f)),
        Burst("plant", Plant, c => Petals(c, Plant, Leaf, 6, shorter: .5f)),
        Burst("electric", Electric, c => Petals(c, Electric, Bolt, 5)),
        Burst("ice", Ice, c => Petals(c, Ice, Crystal, 6, shorter: .6f)),
        new("slash-arc", Page, Around(0, 0, 270, 270), c => Slash(c, 100)),
        new("tail", Page, Box(-200, -24, 230, 48), Tail),
        // Textures of lines reach a little beyond the part that repeats, so that no seam shows.
        new("lightning", Page, Box(-4, -40, 248, 80), Lightning),
        new("sunbeam", Page, Box(-4, -40, 128, 80), Sunbeam),
        new("flame-red", Page, Around(0, 0, 76, 76), c => Puff(c, Fire.Deep, Fire.Body)),
        new("flame", Page, Around(0, 0, 76, 76), c => Puff(c, Fire.Body, Palette.Hex("FFB52E"))),
        new("flame-core", Page, Around(0, 0, 76, 76), c => Puff(c, Fire.Light, SKColors.White)),
        new("sun-glow", Page, Around(0, 0, 150, 150), SunGlow),
        new("landing-ring", Page, Around(0, 0, 220, 84), Reach),
    ];

    static Painting Burst(string element, Tone tone, Action<SKCanvas> draw) => new($"hit-{element}", Page, Around(0, 0, Radius * 2.9f, Radius * 2.9f), c =>
    {
        using (var glow = Radial(default, Radius * 1.45f, tone.Light.Fade(.9f), tone.Body.Fade(.35f), tone.Body.Fade(0))) c.DrawCircle(0, 0, Radius * 1.45f, glow);
        c.Scale(Radius);
        draw(c);
    });

    static void Spikes(SKCanvas c, Tone tone)
    {
        using var star = Star(9, 1, .56f);
        using (var rim = Stroke(tone.Deep, .1f)) c.DrawPath(star, rim);
        using (var body = Fill(tone.Body)) c.DrawPath(star, body);
        c.Scale(.66f);
        using var core = Fill(tone.Light);
        c.DrawPath(star, core);
    }

    /// <param name="shorter">Stands between two long ones; 0 leaves it out.</param>
    /// <param name="rise">How much longer those are that point up, and shorter those that point down.</param>
    static void Petals(SKCanvas c, Tone tone, Func<SKPath> grow, int count, float shorter = 0, float rise = 0)
    {
        using var petal = grow();
        using (var rim = Stroke(tone.Deep, .14f)) Round(rim);
        using (var body = Fill(tone.Body)) Round(body);
        using (var light = Fill(tone.Light)) Round(light, .6f);
        using var core = Fill(SKColors.White);
        c.DrawCircle(0, 0, .27f, core);

        void Round(SKPaint paint, float scale = 1)
        {
            for (var i = 0; i < 2 * count; i++)
            {
                if (i % 2 == 1 && shorter == 0) continue;
                var angle = i * 180f / count;
                c.Save();
                c.RotateDegrees(angle);
                c.Scale(scale * (i % 2 == 0 ? 1 : shorter) * (1 + rise * MathF.Cos(angle * MathF.PI / 180)));
                c.DrawPath(petal, paint);
                c.Restore();
            }
        }
    }

    /// <summary>The light that a blade leaves behind: a crescent that bulges to the right.</summary>
    static void Slash(SKCanvas c, float radius)
    {
        c.Scale(radius);
        using var arc = Closed(p =>
        {
            p.MoveTo(-.2f, -1);
            p.CubicTo(1.1f, -.9f, 1.1f, .9f, -.2f, 1);
            p.CubicTo(.66f, .6f, .66f, -.6f, -.2f, -1);
        });
        using (var glow = Blurred(Plain.Body.Fade(.9f), .1f)) c.DrawPath(arc, glow);
        using var body = Vertical(-1, 1, SKColors.White.Fade(.2f), SKColors.White, Plain.Light);
        c.DrawPath(arc, body);
    }

    /// <summary>What flies fast to the right draws it behind.</summary>
    static void Tail(SKCanvas c)
    {
        using var shape = Closed(p =>
        {
            p.MoveTo(-200, 0);
            p.LineTo(0, -20);
            p.QuadTo(24, 0, 0, 20);
        });
        using var paint = Fill(SKColors.White);
        paint.Shader = SKShader.CreateLinearGradient(new(-200, 0), default, [SKColors.White.Fade(0), SKColors.White], SKShaderTileMode.Clamp);
        c.DrawPath(shape, paint);
    }

    /// <summary>A piece of lightning that fits on to itself.</summary>
    static void Lightning(SKCanvas c)
    {
        using var path = Shape(p =>
        {
            p.MoveTo(-40, 14);
            foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(0, -4), (34, 16), (62, -18), (96, 8), (128, -14), (150, 20), (196, -10), (216, 8), (240, -4), (274, 16)]) p.LineTo(x, y);
        });
        foreach (var (colour, width) in (ReadOnlySpan<(SKColor, float)>)[(Electric.Deep.Fade(.3f), 34), (Electric.Deep, 21), (Electric.Body, 12), (SKColors.White, 5)])
        {
            using var paint = Stroke(colour, width);
            paint.StrokeJoin = SKStrokeJoin.Miter;
            c.DrawPath(path, paint);
        }
    }

    /// <summary>Sunlight through a lens: thick, straight, without an end.</summary>
    static void Sunbeam(SKCanvas c)
    {
        foreach (var (colour, width) in (ReadOnlySpan<(SKColor, float)>)[(Fire.Body.Fade(.28f), 76), (Fire.Deep, 44), (Fire.Body, 34), (Fire.Light, 22), (SKColors.White, 11)])
        {
            using var paint = Stroke(colour, width);
            c.DrawLine(-40, 0, 160, 0, paint);
        }
        // Warmth runs along it.
        using var glint = Fill(SKColors.White.Fade(.6f));
        c.DrawOval(60, 0, 34, 11, glint);
    }

    static void Puff(SKCanvas c, SKColor rim, SKColor body)
    {
        using (var outer = Fill(rim)) c.DrawCircle(0, 0, 36, outer);
        using var inner = Fill(body);
        c.DrawCircle(3, -2, 27, inner);
    }

    static void SunGlow(SKCanvas c)
    {
        using var glow = Radial(default, 74, SKColors.White, Fire.Light, Fire.Body.Fade(.5f), Fire.Body.Fade(0));
        c.DrawCircle(0, 0, 74, glow);
    }

    /// <summary>Where something is about to land.</summary>
    static void Reach(SKCanvas c)
    {
        using (var field = Fill(Palette.Sky.Fade(.34f))) c.DrawOval(0, 0, 100, 36, field);
        using var rim = Stroke(Palette.SkyLight.Fade(.95f), 6);
        c.DrawOval(0, 0, 100, 36, rim);
    }

    static SKPath Closed(Action<SKPathBuilder> draw) => Shape(p =>
    {
        draw(p);
        p.Close();
    });

    static SKPath Star(int points, float radius, float inner)
    {
        Span<(float, float)> corners = stackalloc (float, float)[2 * points];
        for (var i = 0; i < corners.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / points);
            var r = i % 2 == 0 ? radius : radius * inner;
            corners[i] = (sin * r, -cos * r);
        }
        return Polygon(corners);
    }

    // All grow upwards from the middle and are 1 long.
    static SKPath Tongue() => Closed(p =>
    {
        p.MoveTo(-.22f, 0);
        p.CubicTo(-.42f, -.45f, -.08f, -.62f, .12f, -1);
        p.CubicTo(.12f, -.72f, .36f, -.5f, .22f, 0);
    });

    static SKPath Leaf() => Closed(p =>
    {
        p.MoveTo(0, -.12f);
        p.CubicTo(-.34f, -.4f, -.26f, -.74f, 0, -1);
        p.CubicTo(.26f, -.74f, .34f, -.4f, 0, -.12f);
    });

    static SKPath Bolt() => Polygon((-.1f, -.1f), (-.3f, -.62f), (0, -.55f), (-.2f, -1.12f), (.36f, -.4f), (.08f, -.46f), (.14f, -.1f));
    static SKPath Crystal() => Polygon((-.08f, 0), (-.15f, -.7f), (0, -1), (.15f, -.7f), (.08f, 0));
}
