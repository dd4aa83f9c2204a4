using static Game.Intro.Props;

namespace Game.Intro;

/// <summary>Off they fly, the lonely sock in her paw, while the land slides by below.</summary>
sealed class Flight : Moment
{
    const float Pace = 620, Overlap = 3;

    // Parcel comes twice, behind Tansy and before her: only the one behind is a whole pig, only the one before has the wing.
    readonly SceneObject _parcel = Actor("film-parcel", 900, hasShadow: false), _before = Actor("film-parcel", 900, hasShadow: false), _tansy = Actor("tansy-cheer", 720, hasShadow: false);
    readonly Limb _wing, _arm, _sock, _head;
    readonly Breezes _wind = new();
    readonly UiObject[] _lands;

    public Flight()
    {
        Clips = true;
        // Each second one is mirrored, so that they meet without a seam.
        _lands = [.. Enumerable.Range(0, 3).Select(static i => new UiObject("Land")
        {
            Anchor = Anchor.StretchLeft, Pivot = new(.5f), Size = new(Screen.Width, 0), Clips = true, Scale = new(i % 2 == 0 ? 1 : -1, 1), Children = [new Landscape("field-1") { Horizon = 330 }],
        })];
        foreach (var land in _lands) Add(land);
        Act(_wind, _parcel, _tansy, _before);
        foreach (var pig in (SceneObject[])[_parcel, _before]) pig.Limb("body/thing-3").Object.Active = false;
        _before.Limb("body/thing").Object.Active = _tansy.Limb("body/tail").Object.Active = false;
        (_wing, _arm, _sock, _head) = (_parcel.Limb("body/thing"), _tansy.Limb("body/arm"), _tansy.Limb("body/arm/held"), _tansy.Limb("body/head"));
    }

    public override float Length => 2.5f;
    public override IReadOnlyList<FilmSound> Sounds => [new(0, "Sound_Skill_Throw", .7f), new(.7f, "Sound_Monster_Huff", 1.6f)];

    public override void Show(float time)
    {
        for (var i = 0; i < _lands.Length; i++) _lands[i].X = (Screen.Width - Overlap) * (.5f - i) + Pace * time;
        var x = 540 + Way(time, 0, .7f, 1100, 0, Ease.OutBack) + Way(time, 2.1f, .5f, 0, -1100, Ease.InCubic);
        var (y, tilt) = (1460 - 40 * Wave(time, .8f) - 300 * Ease.InQuad.At(Part(time, 2.1f, .5f)), 4 * Wave(time, .8f, .25f));
        _parcel.Place(x, y, tilt);
        _before.Place(x, y, tilt);
        _tansy.Place(x - 110, y - 450 - 14 * Hop(time, 1.6f), tilt);
        _wing.Turn = 26 * Wave(time, 3);
        _arm.Turn = 10 * Wave(time, 1.2f);
        _sock.Turn = 24 + 16 * Wave(time, 4);
        _head.Turn = 4 * Wave(time, 1.6f);
        _wind.Show(time + 1, 1.1f, repeats: true);
    }
}
