using Game.Combat;
using static Game.Intro.Props;

namespace Game.Intro;

/// <summary>There is the other sock. The Bag rises until it fills the screen, and the game begins.</summary>
sealed class Meeting : Moment
{
    const float Lands = .55f, Meets = .9f, Rises = 2.7f;

    readonly SceneObject _tansy = Actor("tansy-cheer", 660), _goose = Actor("film-goose", 700), _hearts = Thing("film-hearts", 260);
    readonly Limb _arm, _own, _other, _eyes;
    readonly BagFabric _bag = new() { Anchor = Anchor.Top, Size = new(BagFabric.Across, 2600) };

    public Meeting()
    {
        SetLand("field-1", 442);
        Act(_goose, _tansy, _hearts);
        AddPart(_bag);
        (_arm, _own, _other, _eyes) = (_tansy.Limb("body/arm"), _tansy.Limb("body/arm/held"), _goose.Limb("body/thing"), _goose.Limb("body/eyes"));
    }

    public override float Length => 3.75f;
    public override IReadOnlyList<FilmSound> Sounds => [new(Lands, "Sound_Gear_Land", .9f), new(Meets, "Sound_Monster_Quack", .9f), new(1.2f, "UI_Reward_Appear", 1.2f), new(Rises, "Sound_Bag_Grow")];

    public override void Show(float time)
    {
        // She jumps down, and the two socks know each other at once.
        _tansy.Place(Way(time, 0, Lands, 330, 230), Way(time, 0, Lands, -200, 1330, Ease.InQuad) - 50 * Hop(time - Meets, 1.6f) * Part(time, Meets, .1f));
        _tansy.Squash(.16f * Sway(time, Lands, 2.4f, 6));
        _arm.Turn = 8 * Wave(time, 1.6f);
        _own.Turn = 26 * Sway(time, Meets, 2, .4f);
        _goose.Place(830, 1250);
        _goose.Squash(.08f * Sway(time, Meets, 2.2f, 3));
        _other.Turn = -26 * Sway(time, Meets, 2, .4f);
        _eyes.Object.Scale = new(1 + .25f * Sway(time, Meets, .8f, 2));
        _hearts.Place(560, 520 - 70 * Part(time, 1.2f, 2), 5 * Wave(time, .8f), Pop(time, 1.2f) * (1 + .06f * Wave(time, 1.6f)));
        _bag.Y = -Way(time, 1.4f, .5f, 2200, BagFabric.ClosedTop, Ease.OutBack) + Way(time, Rises, .9f, 0, 1900, Ease.InCubic);
        _bag.Scale = new(1 + .2f * Part(time, Rises, .9f), 1);
    }
}
