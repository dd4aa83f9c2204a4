using Game.Combat;
using static Game.Intro.Props;

namespace Game.Intro;

/// <summary>At the office, thing after thing is gone from the shelves. Parcel brings the sock that was left behind; and one Bag is left.</summary>
sealed class LostAndFound : Moment
{
    const float Arrives = 1.5f, Lands = 2.3f, Light = 3.75f, Caught = 5.4f;

    static readonly (string Key, float X, float Gone)[] Shelf = [("lost-teapot", 190, .3f), ("lost-alarm-clock", 530, .65f), ("lost-teddy", 860, 1)];

    readonly SceneObject[] _kept = [.. Shelf.Select(static it => Thing(it.Key, 250))], _gone = [.. Shelf.Select(static it => Silhouette(it.Key))];
    readonly SceneObject _sad = Tansy("tansy-sad", 780), _glad = Tansy("tansy-cheer", 880), _parcel = Actor("film-parcel", 560, hasShadow: false), _sock = Thing("film-sock", 330, hangs: true), _bag = Thing("film-bag", 600);
    readonly Limb _head, _wing, _arm, _joy;
    readonly UiObject _dark = new("Dark", static (c, _) => c.DrawColor(Palette.Night.Fade(.5f))) { Anchor = Anchor.Stretch };
    readonly UiObject _glow = new("Glow", static (c, _) => c.Glow(0, 0, 900, Palette.Hex("FFC65C"), overDark: true)) { Rect = new(600, 420, 0, 0), Overhang = 900 };
    readonly UiObject _rays = new("Rays", static (c, _) => c.Rays(0, 0, 1300, Palette.GoldLight.Fade(.5f), 16)) { Rect = new(600, 420, 0, 0), Overhang = 1300 };
    readonly UiObject _bell = new Image("bell", 190) { Rect = new(800, 1402, 190, 190), Pivot = Anchor.Bottom };

    public LostAndFound()
    {
        AddGround(static (c, box) =>
        {
            using var wall = Paints.Vertical(0, box.Height, Palette.Hex("9A78C4"), Palette.Hex("7650A4"), Palette.Hex("5A3A8C"));
            c.DrawRect(box, wall);
        });
        foreach (var y in (ReadOnlySpan<float>)[690, 1130]) AddPart(new UiObject("Shelf", BoardArt.Plank) { Rect = new(0, y, Screen.Width, 104) });
        var sign = Thing("left-luggage", 290);
        sign.Place(540, 220);
        Act([sign, .. _gone, .. _kept]);
        AddPart(_dark);
        AddPart(_glow);
        AddPart(_rays);
        Act(_bag, _sad, _glad, _sock, _parcel);
        AddPart(new UiObject("Desk", static (c, box) =>
        {
            using (var front = Paints.Vertical(0, box.Height, Palette.Hex("AE6842"), Palette.Hex("7A4238"))) c.DrawRect(box, front);
            BoardArt.Plank(c, new(0, 0, box.Width, 104));
        })
        { Rect = new(0, 1570, Screen.Width, 950) });
        AddPart(_bell);
        (_head, _wing, _arm, _joy) = (_sad.Limb("body/head"), _parcel.Limb("body/thing"), _glad.Limb("body/arm"), _glad.Limb("body/head"));
        // She carries the sock here, not her package.
        _parcel.Limb("body/thing-3").Object.Active = false;
    }

    public override float Length => 6.25f;
    public override float? Turn => Light;
    public override IReadOnlyList<FilmSound> Sounds =>
        [.. Shelf.Select(static it => new FilmSound(it.Gone, "Sound_Gear_PickUp", 1 - .1f * it.Gone)), new(Lands, "Sound_Gear_PickUp_Metal", 1.5f), new(Light, "UI_Chest_Open"), new(Caught, "Sound_Gear_Land", .8f)];

    public override void Show(float time)
    {
        for (var i = 0; i < Shelf.Length; i++)
        {
            var (_, place, gone) = Shelf[i];
            _kept[i].Place(place, 572 - 40 * Part(time, gone, .25f), 0, 1 - Ease.InBack.At(Part(time, gone, .25f)));
            _gone[i].Place(place, 572);
            _gone[i].Active = time > gone;
        }
        var isBright = time >= Light;
        (_dark.Active, _glow.Active, _rays.Active, _bag.Active, _sad.Active, _glad.Active) = (isBright, isBright, isBright, isBright, !isBright, isBright);
        _dark.Alpha = _glow.Alpha = Part(time, Light, .3f);
        (_rays.Rotation, _rays.Scale) = (24 * time, new(Pop(time, Light, .5f)));

        // She hangs her head, until somebody comes.
        _sad.Place(300, 1700);
        _head.Turn = -4 + 3 * Wave(time, .5f) + 9 * Part(time, Lands, .25f);
        _sad.Squash(.02f * Wave(time, .9f) + .05f * Sway(time, Lands, 2.5f, 5));

        // From the right, and out above when she has done her part.
        var (x, y) = (Way(time, Arrives, .8f, 1500, 800, Ease.OutCubic), 1230 - 24 * Wave(time, 1.3f));
        if (isBright) (x, y) = (x + 90 * Part(time, Light, .5f), y - 1900 * Ease.InQuad.At(Part(time, Light, .8f)));
        _parcel.Place(x, y);
        _wing.Turn = 24 * Wave(time, 3);
        _sock.Place(x - 20, y - 90, 22 * Wave(time, 1.1f) * (1 - .6f * Part(time, Lands, .6f)));
        _bell.Position = _bell.Position with { Y = -1592 + 46 * MathF.Abs(Sway(time, Lands, 1.6f, 2.6f)) };
        _bell.Rotation = 16 * Sway(time, Lands, 4, 3);

        // The Bag comes down in its light, and falls into her arms.
        var falls = Ease.InQuad.At(Part(time, Caught - .35f, .35f));
        _bag.Place(600 - 130 * falls, Way(time, Light, .8f, -360, 400, Ease.OutBack) + 18 * Wave(time, .6f) + 560 * falls, 5 * Wave(time, .5f), Pop(time, Light, .6f) * (1 - .25f * falls));
        _glad.Place(370, 1700 - 70 * Hop(time - Light, 1.5f) * (1 - Part(time, Caught - .1f, .1f)));
        _glad.Squash(.12f * Sway(time, Caught, 2.2f, 4));
        _arm.Turn = 14 * Wave(time, 2);
        _joy.Turn = 5 * Wave(time, 1.5f);
    }

    /// <summary>Before she had a Bag, and with empty paws.</summary>
    static SceneObject Tansy(string mood, float height)
    {
        var tansy = Actor(mood, height, hasShadow: false);
        foreach (var part in (ReadOnlySpan<string>)["body/bag", "body/arm/held"]) tansy.Limb(part).Object.Active = false;
        return tansy;
    }

    /// <summary>Where something used to be.</summary>
    static SceneObject Silhouette(string key)
    {
        var thing = Thing(key, 250);
        var group = thing.Require<DrawGroup>();
        (group.Overlay, group.Opacity) = (Palette.PlumDeep, .34f);
        return thing;
    }
}
