using static Game.Intro.Props;

namespace Game.Intro;

/// <summary>The sock falls, and isn't alone.</summary>
sealed class Falling : Moment
{
    // Where each hangs in the middle of the fall, how large, how it is turned, and how late it comes. The small ones are further away.
    static readonly (string Key, float X, float Y, float Size, float Turn, float Late)[] Lost =
    [
        ("lost-ring", 600, 1690, 190, 10, .5f), ("lost-key", 520, 280, 260, -40, .55f), ("lost-letter", 880, 1420, 270, -14, .35f), ("lost-glasses", 190, 1090, 270, 16, .3f),
        ("lost-teddy", 830, 420, 360, -18, .42f), ("lost-teapot", 250, 1560, 370, -20, .15f), ("lost-umbrella", 250, 590, 430, 24, .25f),
    ];
    static readonly (float X, float Y, float Length)[] Air = [(90, 180, 300), (400, 60, 220), (1010, 240, 340), (380, 1330, 260), (690, 1420, 240), (1000, 1060, 220), (60, 1180, 200), (720, 700, 300), (250, 820, 240)];

    readonly SceneObject _sock = Thing("film-sock", 720);
    readonly SceneObject[] _lost = [.. Lost.Select(static it => Thing(it.Key, it.Size))], _air = [.. Air.Select(static it => Streak(it.Length))];

    public Falling()
    {
        AddGround(static (c, box) =>
        {
            using var evening = Paints.Vertical(0, box.Height, Palette.Hex("3B3C9C"), Palette.Hex("7A5CC4"), Palette.Hex("F08AA8"), Palette.Hex("FFD79A"));
            c.DrawRect(box, evening);
        });
        Act([.. _air, .. _lost, _sock]);
    }

    public override float Length => 2.5f;
    public override IReadOnlyList<FilmSound> Sounds => [new(0, "Sound_Gear_Return", .5f), new(.5f, "Sound_Gear_PickUp_Metal", .7f), new(1, "Sound_Gear_PickUp_Cloth", 1.2f)];

    public override void Show(float time)
    {
        for (var i = 0; i < _air.Length; i++)
        {
            var (x, y, length) = Air[i];
            // The air rushes up.
            _air[i].Place(x, (y - time * (1500 + 3 * length)) % 2600 + (y - time * (1500 + 3 * length) < 0 ? 2300 : -300));
        }
        for (var i = 0; i < _lost.Length; i++)
        {
            var (_, x, y, size, turn, late) = Lost[i];
            _lost[i].Place(x, Fall(time, late, y) + 14 * Wave(time, .7f, i * .3f), turn + (i % 2 == 0 ? 50 : -50) * (time - 1.2f) * 260 / size, 1);
        }
        _sock.Place(600, Fall(time, 0, 960), -32 + 70 * (time - 1.2f));
    }

    /// <summary>In from above, then hardly any faster than the view, and out below at the end.</summary>
    static float Fall(float time, float late, float y) =>
        Way(time, late * .6f, .7f, y - 2100, y - 50, Ease.OutCubic) + 60 * (time - 1) + 2000 * Ease.InCubic.At(Part(time, 1.95f + late * .3f, .5f));

    static SceneObject Streak(float length) => Drawing(length, c =>
    {
        using var air = Paints.Stroke(SKColors.White.Fade(.34f), 16);
        c.DrawLine(0, -length / 2, 0, length / 2, air);
    });
}
