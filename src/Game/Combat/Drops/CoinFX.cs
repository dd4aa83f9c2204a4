/*
 * Flies pooled coins from a point of the world to a bar. A Create method takes a coin by template
 * name, Take resets it and stores the way and the callback, and Play makes it grow, waits and
 * calls Fly. Arrival only switches the object off; OnDisable then finishes this and any earlier
 * end, handing the coin back to the pool and calling the callback. RegisterTemplates has to run
 * before the first coin is asked for.
 */
namespace Game.Combat;

/// <summary>A coin that pops up and flies to a bar. Switched off, it waits to be used again.</summary>
public sealed class CoinFX : Component
{
    const string Plain = "Combat/Misc/CoinFX", Dropped = "Combat/Misc/CoinFX_Combat", GoldCave = "Combat/Misc/GoldCaveCoinFX";
    const int OverTop = 10;

    /// <summary>
    /// One instance for each template name, made at the first Take and given to KitPool as the
    /// model for its coins.
    /// </summary>
    static readonly Dictionary<string, SceneObject> Originals = [];

    Action? _onFlyFinished;
    Vector2 _origin, _destination;
    float _scale;
    bool _isUsed;

    static CoinFX() => Engine.Changed += Originals.Clear;

    /// <summary>Seconds for each unit of the way.</summary>
    public required float tweenTimePerUnit { get; init; }
    /// <summary>Before it sets off.</summary>
    public float delay { get; init; }
    /// <summary>
    /// A factor on the scale the coin was created with, not a scale of its own.
    /// </summary>
    public float scaleDestination { get; init; } = 1;
    public float scaleDuration { get; init; }
    public Ease scaleEase { get; init; } = Ease.OutCubic;
    /// <summary>Before it is drawn above the fight.</summary>
    public float delayUpdateLayer { get; init; } = .2f;
    /// <summary>For coins that a monster drops.</summary>
    public DropHop Hop { get; init; } = new();

    /// <param name="around">Points of the world.</param>
    /// <param name="onFlyFinished">Called once, also when the coin goes before it arrives.</param>
    public static void Create(Vector2 around, Vector2 destination, Action? onFlyFinished = null) => Take(Plain, around, destination, onFlyFinished).Play();
    /// <summary>Out of a monster's pocket.</summary>
    public static void CreateCombatVariant(Vector2 around, Vector2 destination, Action? onFlyFinished = null) => Take(Dropped, around, destination, onFlyFinished).PlayCombatVariant();
    public static void CreateGoldCaveCoin(Vector2 around, Vector2 destination, Action? onFlyFinished = null) => Take(GoldCave, around, destination, onFlyFinished).Play();
    /// <summary>
    /// Shares the template of GoldCoinFx but plays the motion of this class, without a hop.
    /// </summary>
    public static void CreateGoldCaveCoinCombatVariant(Vector2 around, Vector2 destination, Action? onFlyFinished = null) => Take(GoldCoinFx.Template, around, destination, onFlyFinished).Play();

    internal static void RegisterTemplates()
    {
        Templates.Register(Plain, static () => Build(.5f, new() { tweenTimePerUnit = .07f, delay = .12f, scaleDestination = .8f, scaleDuration = .12f }));
        // The flight starts at .55 s, after the hop, which takes .5 s at most, so the two don't
        // move the coin at the same time.
        Templates.Register(Dropped, static () => Build(.42f, new()
        {
            tweenTimePerUnit = .07f, delay = .55f, scaleDestination = .8f, scaleDuration = .15f,
            Hop = new() { randomXRange = new(-.9f, .9f), moveXDuration = .45f, randomYRange = new(.6f, 1.1f), moveYDuration = .5f, moveYEase = Leap },
        }));
        Templates.Register(GoldCoinFx.Template, GoldCoinFx.Build);
        Templates.Register(GoldCave, static () => Build(.6f, new() { tweenTimePerUnit = .06f, delay = .12f, scaleDestination = .8f, scaleDuration = .12f }));
    }

    /// <summary>Up, down to where it began, and a small bounce.</summary>
    internal static readonly Curve Leap = new(new CurveKey(0, 0, Out: 4), new CurveKey(.36f, 1, 0, 0), new CurveKey(.72f, 0, -5, 1.6f), new CurveKey(.86f, .14f, 0, 0), new CurveKey(1, 0, -1.6f));

    internal static SceneObject Build(float size, CoinFX coin) => new("Coin") { new SpriteRenderer("coin") { Height = size, SortingLayer = "Effects" }, coin };

    /// <summary>
    /// Read before Play sets the scale to zero; a reused coin gets its full size back from here.
    /// </summary>
    protected override void OnCreate() => _scale = Object.Scale.X;

    protected override void OnDisable()
    {
        if (!_isUsed) return;
        // Cleared first, so that a second disabling, also one caused by the steps below, does
        // nothing.
        _isUsed = false;
        Tween.Kill(Object);
        var call = _onFlyFinished;
        _onFlyFinished = null;
        KitPool.Destroy(Object);
        // Last, when the coin holds nothing of this flight any more: the callback may create
        // coins, and may get this one again.
        call?.Invoke();
    }

    static CoinFX Take(string template, Vector2 around, Vector2 destination, Action? onFlyFinished)
    {
        if (!Originals.TryGetValue(template, out var original))
        {
            Originals[template] = original = Templates.Instantiate(template);
            original.Name = template;
        }
        KitPool.RegisterPool(original);
        var coin = KitPool.Instantiate<CoinFX>(original)!;
        coin.Object.SetParent(Scenes.Active.Root, keepWorld: false);
        (coin.Object.Position, coin.Object.Scale, coin.Object.Require<SpriteRenderer>().Order) = (around, new(coin._scale), 0);
        (coin._origin, coin._destination, coin._onFlyFinished, coin._isUsed) = (around, destination, onFlyFinished, true);
        return coin;
    }

    void Play()
    {
        Object.Scale = Vector2.Zero;
        Tween.Scale(Object, _scale, scaleDuration).Ease(scaleEase);
        // The delay counts from now, not from the end of the growing. The id lets OnDisable cancel
        // a flight that hasn't begun.
        Tween.Call(delay, Fly).Link(Object).Id(Object);
    }

    void PlayCombatVariant()
    {
        Play();
        Hop.Play(Object);
        Tween.Call(delayUpdateLayer, () => Object.Require<SpriteRenderer>().Order = OverTop).Link(Object).Id(Object);
    }

    void Fly()
    {
        // Wherever it has hopped: gold comes at the same moment in the same fight.
        var time = tweenTimePerUnit * Vector2.Distance(_origin, _destination);
        // A way of 10 units at .07 takes .7 s, and the coin shrinks over just that time.
        Tween.Scale(Object, scaleDestination * _scale, time).Ease(Ease.InQuart);
        Tween.MoveWorld(Object, _destination, time).Ease(Ease.InQuart).OnEnd(() => Object.Active = false);
    }
}
