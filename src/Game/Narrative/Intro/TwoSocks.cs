/*
 * Plays a five-second scene in which two socks swing on a line until a gust tears the right one
 * away and the left one is left with a broken heart. The constructor builds the figures once and
 * hands them to the scene. After that Show works out the whole picture from the time it is given
 * and keeps nothing from the frame before. Gust and Torn are the two moments that movements and
 * sounds share, so moving one shifts both.
 */
using static Game.Intro.Props;

namespace Game.Intro;

/// <summary>Two socks on a line are fond of each other. Then a gust takes one of them away.</summary>
sealed class TwoSocks : Moment
{
    const float Gust = 2.5f, Torn = 3.3f;

    readonly SceneObject _left = Thing("film-sock", 600, hangs: true), _right = Thing("film-sock", 600, hangs: true);
    readonly SceneObject _hearts = Thing("film-hearts", 330), _broken = Thing("film-broken-heart", 300), _peg = Peg();
    readonly Breezes _wind = new();

    public TwoSocks()
    {
        SetLand("home", 1460);
        AddPart(new UiObject("Line", static (c, _) => Line(c)) { Anchor = Anchor.Stretch, Overhang = 700 });
        var fixedPeg = Peg();
        fixedPeg.Place(330, 812);
        Act(_wind, _left, _right, fixedPeg, _peg, _hearts, _broken);
    }

    public override float Length => 5;
    public override float? Turn => Gust;
    public override IReadOnlyList<FilmSound> Sounds => [new(.9f, "UI_Reward_Appear"), new(Gust, "Sound_Skill_Throw", .6f), new(Torn, "Sound_Gear_PickUp_Cloth", .8f), new(4.1f, "Sound_Gear_Return", .7f)];

    public override void Show(float time)
    {
        // They swing together until the wind comes.
        var calm = 5 * Wave(time, .4f) * (1 - Part(time, Gust, .3f));
        // Opposite signs below turn the socks against each other by up to 9 degrees. It grows from
        // .5 to .9 and is gone at 2.7.
        var fond = 9 * Part(time, .5f, .4f) * (1 - Part(time, Gust, .2f));
        var blown = Way(time, Gust, .6f, 0, 38, Ease.OutBack) + 6 * Wave(time, 3.1f) * Part(time, Gust, .4f);
        _left.Place(330, 800, calm + fond + blown * (1 - Part(time, Torn + .5f, .6f)) + 26 * Sway(time, Torn + .8f, 1.1f, 1.2f));
        _right.Place(770, 806, calm - fond + blown);
        _peg.Place(770, 806);
        if (time > Torn)
        {
            // Both flights begin at zero, so sock and peg leave from exactly where they hung,
            // without a jump. The peg rises to 671 at .3 seconds, then falls; the sock keeps going
            // right.
            var away = time - Torn;
            _right.Place(770 + 620 * away * away + 260 * away, 806 - 820 * away + 260 * away * away, blown - 460 * away);
            _peg.Place(770 + 240 * away, 806 - 900 * away + 1500 * away * away, 900 * away);
        }
        _hearts.Place(550, 560 - 60 * Part(time, .9f, 1.6f), 4 * Wave(time, .8f), Pop(time, .9f) * (1 - Part(time, Gust, .2f)));
        // The fall takes from 4.45 to 5, which is Length; a shorter scene would cut it off.
        _broken.Place(330, 560 + 520 * Ease.InQuad.At(Part(time, 4.45f, .55f)), 10 * Sway(time, 4, 2, 3), Pop(time, 3.95f));
        _wind.Show(time - Gust + .1f, 1.3f);
    }

    static SceneObject Peg() => Drawing(90, static c => c.Block(Painter.Around(0, 0, 44, 120), Tone.Gold, 14, 8, 8, shadow: false));

    static void Line(SKCanvas c)
    {
        using var path = SKPath.ParseSvgPathData("M-640 560 Q-340 800 -40 740 Q540 900 1120 720 Q1420 760 1720 560");
        // The wide plum stroke has to come first: the cream one covers its middle and leaves 8
        // units of outline on either side.
        using (var ink = Paints.Stroke(Palette.Plum, 30)) c.DrawPath(path, ink);
        using var cord = Paints.Stroke(Palette.Cream, 14);
        c.DrawPath(path, cord);
    }
}
