using static Game.Intro.Props;

namespace Game.Intro;

/// <summary>In the land below somebody finds the sock, and is in love. So is everybody there, each with their own.</summary>
sealed class Finders : Moment
{
    const float Caught = .75f, Mouse = 1.5f, Snail = 2.1f;

    readonly SceneObject _sock = Thing("film-sock", 330), _goose = Actor("film-goose", 800), _mouse = Actor("keeper-101", 350), _snail = Actor("keeper-103", 380);
    readonly SceneObject[] _hearts = [Thing("red-heart", 240), Thing("red-heart", 160), Thing("red-heart", 160)];
    readonly Limb _found, _body, _eyes;

    public Finders()
    {
        SetLand("field-1", 590);
        (_found, _body, _eyes) = (_goose.Limb("body/thing"), _goose.Limb("body"), _goose.Limb("body/eyes"));
        Act([_goose, _sock, _mouse, _snail, .. _hearts]);
    }

    public override float Length => 3.75f;
    public override IReadOnlyList<FilmSound> Sounds =>
        [new(Caught, "Sound_Monster_Quack"), new(1.15f, "UI_Reward_Appear"), new(Mouse + .3f, "Sound_Monster_Squeak", 1.2f), new(Mouse + .5f, "UI_Reward_Appear", 1.12f), new(Snail + .5f, "UI_Reward_Appear", 1.25f)];

    public override void Show(float time)
    {
        var isCaught = time >= Caught;
        _found.Object.Active = isCaught;
        _sock.Active = !isCaught;
        _sock.Place(390, Way(time, .1f, Caught - .1f, -300, 800, Ease.InQuad), 120 * (Caught - time));
        // She looks up, is startled, then dances.
        var dance = Hop(time - 1.2f, 1.6f) * Part(time, 1.2f, .1f);
        _goose.Place(600, 1290 - 46 * dance);
        _goose.Squash(.1f * Sway(time, Caught, 2.4f, 5) - .03f * dance);
        _body.Turn = 5 * Wave(time, .8f) * Part(time, 1.2f, .3f) - 6 * (1 - Part(time, Caught, .15f));
        _found.Turn = 20 * Sway(time, Caught, 1.6f, 1.4f);
        _eyes.Object.Scale = new(1 + .3f * Sway(time, Caught, .9f, 3));
        _mouse.Place(Way(time, Mouse - .5f, .7f, -260, 250, Ease.OutCubic), 1690 - 34 * Hop(time, 2.4f), 3 * Wave(time, 1.2f));
        _snail.Place(Way(time, Snail - .8f, 1.1f, 1300, 800, Ease.OutSine), 1700);
        _snail.Squash(.05f * Wave(time, 1.1f));
        Love(0, 230, 530, 1.15f, 12);
        Love(1, 110, 1240, Mouse + .5f, 14);
        Love(2, 940, 1290, Snail + .5f, -12);

        void Love(int heart, float x, float y, float at, float turn) => _hearts[heart].Place(x, y - 50 * Part(time, at, 2), turn + 5 * Wave(time, .9f, heart * .3f), Pop(time, at) * (1 + .08f * Wave(time, 1.8f)));
    }
}
