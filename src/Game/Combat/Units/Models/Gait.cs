/*
 * Builds the walking, idling and striking clips of Keepers, once for each gait, in static fields.
 * Of picks the gait for a Keeper's number, Clips hands out its three clips with the quick or the
 * heavy strike, and Blow tells the timing of that strike. The clips move a Pose through its lift,
 * stretch, tilt and forward tracks, and the glow on the ground through BlowSign. As the clips are
 * shared, a change to one shows in all Keepers that use it.
 */
namespace Game.Combat;

/// <summary>How a Keeper gets along, stands, and strikes. Keepers of one gait share its clips.</summary>
public sealed class Gait
{
    /// <summary>
    /// Seconds: how long each strike lasts, and when in it the blow lands. A hit must come before
    /// its length, or the curves in Strike would run backwards.
    /// </summary>
    const float Quick = .5f, QuickHit = .3f, Heavy = .8f, HeavyHit = .5f;

    /// <summary>
    /// Holds a track at zero, so that a clip also resets what it doesn't move itself. It has to
    /// stay above the gaits: static fields are initialised in this order, and their constructor
    /// uses it.
    /// </summary>
    static readonly Curve Still = new((0, 0), (1, 0));

    /// <summary>Both feet at once, and a rest.</summary>
    public static readonly Gait Hop = new(.6f, static t =>
    [
        Pose.Lift(new(new CurveKey(0, 0, 0, 0), new CurveKey(.25f * t, 0, 0, 2.2f), new CurveKey(.55f * t, .26f, 0, 0), new CurveKey(.85f * t, 0, -2.2f, 0), new CurveKey(t, 0))),
        Pose.Stretch(new((0, -.03f), (.2f * t, -.13f), (.34f * t, .1f), (.6f * t, .03f), (.85f * t, .05f), (.92f * t, -.12f), (t, -.03f))),
        Pose.Tilt(Still), Pose.Forward(Still),
    ]);

    /// <summary>From one foot to the other.</summary>
    public static readonly Gait Waddle = new(.64f, static t =>
    [
        Pose.Tilt(new(new CurveKey(0, 0, 56, 56), new CurveKey(.25f * t, 7, 0, 0), new CurveKey(.5f * t, 0, -56, -56), new CurveKey(.75f * t, -7, 0, 0), new CurveKey(t, 0, 56, 56))),
        Pose.Lift(new((0, 0), (.25f * t, .05f), (.5f * t, 0), (.75f * t, .05f), (t, 0))),
        Pose.Stretch(new((0, -.04f), (.25f * t, .02f), (.5f * t, -.04f), (.75f * t, .02f), (t, -.04f))),
        Pose.Forward(Still),
    ]);

    /// <summary>Three quick steps and a look around.</summary>
    public static readonly Gait Scuttle = new(.8f, static t =>
    [
        Pose.Lift(new((0, 0), (.1f * t, .08f), (.2f * t, 0), (.3f * t, .08f), (.4f * t, 0), (.5f * t, .08f), (.6f * t, 0), (t, 0))),
        Pose.Stretch(new((0, -.02f), (.1f * t, .04f), (.2f * t, -.09f), (.3f * t, .04f), (.4f * t, -.09f), (.5f * t, .04f), (.62f * t, -.06f), (.8f * t, 0), (t, -.02f))),
        Pose.Forward(new((0, 0), (.3f * t, .04f), (.6f * t, .04f), (.72f * t, -.02f), (t, 0))),
        Pose.Tilt(Still),
    ]);

    /// <summary>Heavy and steady.</summary>
    public static readonly Gait Plod = new(.9f, static t =>
    [
        Pose.Lift(new((0, 0), (.25f * t, .04f), (.5f * t, 0), (.75f * t, .04f), (t, 0))),
        Pose.Stretch(new((0, -.035f), (.25f * t, .015f), (.5f * t, -.035f), (.75f * t, .015f), (t, -.035f))),
        Pose.Forward(new((0, 0), (.25f * t, .02f), (.5f * t, 0), (.75f * t, .02f), (t, 0))),
        Pose.Tilt(Still),
    ]);

    /// <summary>Draws itself together and pushes on.</summary>
    public static readonly Gait Slither = new(1, static t =>
    [
        Pose.Stretch(new(new CurveKey(0, -.14f, 0, 0), new CurveKey(.5f * t, .1f, 0, 0), new CurveKey(t, -.14f, 0, 0))),
        Pose.Forward(new(new CurveKey(0, .08f, 0, 0), new CurveKey(.5f * t, -.05f, 0, 0), new CurveKey(t, .08f, 0, 0))),
        Pose.Lift(Still), Pose.Tilt(Still),
    ]);

    /// <summary>Never touches the ground.</summary>
    public static readonly Gait Fly = new(.8f, static t =>
    [
        Pose.Lift(new(new CurveKey(0, .3f, 0, 0), new CurveKey(.5f * t, .42f, 0, 0), new CurveKey(t, .3f, 0, 0))),
        Pose.Stretch(new((0, .04f), (.125f * t, -.07f), (.25f * t, .04f), (.375f * t, -.07f), (.5f * t, .04f), (.625f * t, -.07f), (.75f * t, .04f), (.875f * t, -.07f), (t, .04f))),
        Pose.Tilt(Still), Pose.Forward(Still),
    ])
    { Height = .34f };

    /// <summary>
    /// One set for the whole gait, with both strikes ready, since heavy and quick Keepers may share
    /// it.
    /// </summary>
    readonly Clip _move, _idle, _quick, _heavy;

    /// <summary>
    /// The walk gets its own length, so that its key times can be written as shares of it. Hop, at
    /// .6 s, leaves the ground at .15 s, is highest at .33 s and lands at .51 s.
    /// </summary>
    Gait(float length, Func<float, ClipTrack[]> walk)
    {
        // The glow is held at 0 here and in the idle clip, so that a strike broken off early
        // doesn't leave it burning.
        _move = new("move", length, [.. walk(length), BlowSign.Shown(Still)]) { Loops = true };
        // Idle and strike add Height through Lifted, whereas the walk's curves hold their full
        // height already. Fly walks between .3 and .42 and idles between .34 and .36.
        _idle = new("idle", 1.6f,
            Pose.Stretch(new(new CurveKey(0, 0, 0, 0), new CurveKey(.8f, .045f, 0, 0), new CurveKey(1.6f, 0, 0, 0))),
            Lifted(new((0, 0), (.8f, .02f), (1.6f, 0))), Pose.Tilt(Still), Pose.Forward(Still), BlowSign.Shown(Still))
        { Loops = true };
        (_quick, _heavy) = (Strike(Quick, QuickHit), Strike(Heavy, HeavyHit));
    }

    /// <summary>How high it stays above the ground, in its own heights.</summary>
    public float Height { get; private init; }
    /// <summary>
    /// Seconds for one round of the walk.
    /// </summary>
    public float Length => _move.Length;

    /// <summary>
    /// A number that isn't listed plods, so a new Keeper needs an entry only for another gait.
    /// </summary>
    public static Gait Of(int keeper) => keeper switch
    {
        102 or 106 or 113 or 123 or 124 => Fly,
        103 or 105 or 116 => Slither,
        104 or 107 or 202 or 204 or 206 or 301 or 302 or 312 => Waddle,
        111 or 112 or 117 or 120 or 121 or 122 => Hop,
        101 or 108 or 109 or 114 or 115 or 118 or 304 or 308 => Scuttle,
        _ => Plod,
    };

    /// <param name="isHeavy">Its blows take longer to come, and can be seen coming.</param>
    public Clip[] Clips(bool isHeavy) => [_move, _idle, isHeavy ? _heavy : _quick];
    /// <summary>
    /// Reads the same constants that the clips are built from, so that whoever times a blow agrees
    /// with what is seen.
    /// </summary>
    public static (float Length, float Hit) Blow(bool isHeavy) => isHeavy ? (Heavy, HeavyHit) : (Quick, QuickHit);

    /// <summary>Draws back, strikes forward, and comes to rest again.</summary>
    Clip Strike(float length, float hit)
    {
        // The drawing back takes the first 72 percent of the time before the hit. A heavy blow
        // draws back until .36 s, lands at .5 s, has lost its glow by .65 s and is at rest at .8
        // s; a quick one does so at .216, .3, .4 and .5 s.
        var draw = hit * .72f;
        var clip = new Clip("atk", length,
            Pose.Forward(new(new CurveKey(0, 0, 0, 0), new CurveKey(draw, -.16f, 0, 0), new CurveKey(hit, .3f, 0, 0), new CurveKey(length, 0, 0, 0))),
            Pose.Stretch(new((0, 0), (draw * .6f, -.12f), (draw, -.1f), (hit, .1f), ((hit + length) / 2, -.05f), (length, 0))),
            Lifted(new((0, 0), (draw, 0), ((draw + hit) / 2, .08f), (hit, 0), (length, 0))),
            Pose.Tilt(new(new CurveKey(0, 0, 0, 0), new CurveKey(draw, -9, 0, 0), new CurveKey(hit, 12, 0, 0), new CurveKey(length, 0, 0, 0))),
            BlowSign.Shown(new((0, 0), (.12f, .8f), (hit, 1), ((hit + length) / 2, 0), (length, 0))))
        { Next = "idle" };
        // The event sits at the very moment when the forward and tilt curves peak, so the blow
        // counts when it seems to land.
        clip.Add(new ClipEvent(hit, MonsterModelSkeletonTriggerEvent.Happening));
        return clip;
    }

    // The gait's height is only known after its clips are made, so it is read when they play.
    ClipTrack Lifted(Curve curve) => new("Pose", curve, (o, v) => o.Y = (v + Height) * ((Pose)o).Height);
}
