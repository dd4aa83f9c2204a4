using static Game.Intro.Props;

namespace Game.Intro;

/// <summary>Lines of wind that sweep across and curl up at their ends.</summary>
sealed class Breezes : SceneObject
{
    const float Way = 2400;
    static readonly (float Y, float Size, float Delay)[] Lines = [(430, 1, 0), (700, .8f, .25f), (1240, 1.1f, .12f), (980, .7f, .5f), (250, .75f, .42f), (1480, .9f, .6f)];

    public Breezes() : base("Wind")
    {
        foreach (var _ in Lines) Add(Drawing(700, Curl));
    }

    /// <param name="time">Since the wind has risen.</param>
    /// <param name="crossing">Seconds from edge to edge.</param>
    /// <param name="repeats">New ones follow without end.</param>
    public void Show(float time, float crossing, bool repeats = false)
    {
        for (var i = 0; i < Lines.Length; i++)
        {
            var (y, size, delay) = Lines[i];
            var part = (time - delay) / crossing;
            if (repeats) part -= MathF.Floor(part);
            Children[i].Active = part is > 0 and < 1;
            Children[i].Place(-700 + Way * part, y, 0, size);
        }
    }

    static void Curl(SKCanvas c)
    {
        using var breeze = SKPath.ParseSvgPathData("M-320 0 C-140 40 -60 -30 100 0 C220 20 220 -130 120 -120 C60 -110 70 -50 120 -56");
        using var air = Paints.Stroke(SKColors.White.Fade(.85f), 20);
        c.DrawPath(breeze, air);
    }
}
