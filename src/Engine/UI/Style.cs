using SkiaSharp;

namespace Toybox;

/// <summary>How the interface looks, in one place. Screens pick from here and vary with <c>with</c>.</summary>
public static class Style
{
    // ---- texts, white with an outline ----

    /// <summary>On a ribbon.</summary>
    public static readonly TextStyle Title = new() { Face = Face.Title, Size = 58, Color = SKColors.White, Lower = Palette.TitleOnCoral };
    /// <summary>On a button. Buttons choose its size by their height.</summary>
    public static readonly TextStyle Button = new() { Face = Face.Title, Size = 58, Color = SKColors.White };
    /// <summary>A price on a button.</summary>
    public static readonly TextStyle Cost = new() { Face = Face.Title, Size = 48, Color = SKColors.White, Outline = 9 };
    /// <summary>Below or on a picture.</summary>
    public static readonly TextStyle Caption = new() { Face = Face.Title, Size = 32, Color = SKColors.White, Outline = 8 };

    // ---- texts without one ----

    /// <summary>On dark pills.</summary>
    public static readonly TextStyle Number = new() { Face = Face.Title, Size = 38, Color = SKColors.White, Outline = 0 };
    /// <summary>On cream.</summary>
    public static readonly TextStyle Heading = new() { Face = Face.Title, Size = 52, Outline = 0 };
    public static readonly TextStyle Body = new() { Size = 36 };
    public static readonly TextStyle Quiet = new() { Size = 34, Color = Palette.CreamInk };
    /// <summary>The smallest there is.</summary>
    public static readonly TextStyle Small = new() { Size = 28, Color = Palette.CreamInk };

    public const float SmallestText = 28;

    // ---- looks of panels ----

    /// <summary>A cream panel as wide as the screen.</summary>
    public static readonly Look Sheet = static (c, box) => c.Panel(box, 44);
    /// <summary>A cream panel inside of something.</summary>
    public static readonly Look Card = static (c, box) => c.Panel(box);
    /// <summary>A sunken field on cream.</summary>
    public static readonly Look Well = static (c, box) => c.Well(box, Palette.CreamWell, 30);
    /// <summary>A dark pill.</summary>
    public static readonly Look Pill = static (c, box) => c.Pill(box);
    /// <summary>"This can rise" and "done", for an element's upper right corner.</summary>
    public static readonly Look Rise = static (c, box) => c.Rise(box.MidX, box.MidY, box.Width), Done = static (c, box) => c.Tick(box.MidX, box.MidY, box.Width);
    /// <summary>What lies between a popup and the screen below.</summary>
    public static readonly Look Dim = static (c, box) =>
    {
        using var dark = Paints.Vertical(box.Height * .15f, box.Height * .8f, Palette.Night.Fade(.8f), Palette.Night.Fade(.93f));
        c.DrawRect(box, dark);
    };

    /// <summary>A chunky block of any tone.</summary>
    public static Look Block(Tone tone, float radius = Painter.Radius) => (c, box) => c.Block(box, tone, radius);

    // ---- distances ----

    /// <summary>Between tiles, between groups, and to the screen's edge.</summary>
    public const float Gap = 18, GroupGap = 34, ScreenEdge = 38;

    // ---- times, in seconds ----

    public const float SinkTime = .06f, SpringTime = .15f, BarTime = .35f;

    // ---- sounds ----

    public const string ClickSound = "ButtonClickSound", ToggleSound = "UI_Toggle";
}
