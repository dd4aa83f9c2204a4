/*
 * Keeps a figure moving in two ways: OnUpdate sways and breathes it from the clock, and Hop plays
 * a tween on top. Taps through Speak and the timer in HopNowAndThen both end in Hop, which drops a
 * call while its last tween lives. Enter scales the outer object, while breathing and hops scale
 * only the figure below it, so the entrance and these don't overwrite each other.
 */
namespace Game.Title;

/// <summary>A creature that stands about: blinks, shifts its weight, and hops when the mood takes it.</summary>
sealed class Onlooker : Component
{
    readonly SceneObject _figure;
    readonly string _voice;
    readonly float _height, _number;
    readonly bool _isAsleep;
    Tween? _hop;

    Onlooker(string key, int number, float height, string voice, bool isAsleep)
    {
        (_figure, _voice, _height, _number, _isAsleep) = (Figure.Build(key, height), voice, height, number, isAsleep);
        if (isAsleep) ClosedEyes.Close(_figure, height);
        else Blinking.Begin(_figure);
    }

    /// <param name="height">World units.</param>
    /// <param name="voice">What it says when it is tapped.</param>
    public static SceneObject Build(string key, int number, float height, string voice, bool isAsleep = false)
    {
        var onlooker = new Onlooker(key, number, height, voice, isAsleep);
        return new(key)
        {
            Components = [onlooker, new GroundShadow(height * .8f)],
            Children = [onlooker._figure, new("Middle") { Y = height * .5f, Components = [new Touchable(height * .55f, onlooker.Speak)] }],
        };
    }

    bool IsHopping => _hop is { IsAlive: true };

    /// <summary>Pops up.</summary>
    public void Enter(float delay)
    {
        // Set at once, since the tween waits out its delay and the creature would stand there at
        // full size until then.
        Object.Scale = Vector2.Zero;
        Tween.Scale(Object, 1, .4f).Ease(Ease.OutBack).Delay(delay);
    }

    protected override void OnEnable()
    {
        if (!_isAsleep) RunWhileActive(HopNowAndThen);
    }

    protected override void OnUpdate()
    {
        // Each number shifts the phase by 1.7 seconds, so numbers 1 and 2 don't sway in step.
        var t = Time.Now + _number * 1.7;
        _figure.X = _height * (.012f * (float)Math.Sin(t * .9) + .01f * Breeze.At(Object.X));
        // A hop plays this same scale, and breathing would overwrite it.
        if (!IsHopping) _figure.Scale = new(1, 1 + .012f * (float)Math.Sin(t * 2.3));
    }

    void Speak()
    {
        DefaultSoundConfig.PlaySound(_voice);
        // Higher than the idle hops: at height 2.62 about .73 units, against .31 to .58.
        Hop(_height * .28f);
    }

    async Task HopNowAndThen()
    {
        while (true)
        {
            await Frame.Seconds(ViewRng.Range(2.5f, 8));
            for (var hops = (int)ViewRng.Range(1, 3.99f); hops > 0; hops--)
            {
                Hop(_height * ViewRng.Range(.12f, .22f));
                await Frame.Seconds(ViewRng.Range(.42f, .55f));
            }
        }
    }

    /// <summary>Crouches, leaps, and lands softly.</summary>
    void Hop(float height)
    {
        if (IsHopping) return;
        _hop = new Sequence()
            .Append(Tween.Scale(_figure, new Vector2(1.1f, .86f), .08f))
            .Append(Tween.Jump(_figure, Vector2.Zero, height, 1, .3f)).Join(Tween.Scale(_figure, new Vector2(.95f, 1.07f), .12f))
            .Append(Tween.Scale(_figure, new Vector2(1.09f, .9f), .06f)).Append(Tween.Scale(_figure, Vector2.One, .2f).Ease(Ease.OutBack));
    }
}
