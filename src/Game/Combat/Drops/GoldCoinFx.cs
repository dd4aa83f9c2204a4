namespace Game.Combat;

/// <summary>A coin of the gold cave: it bounces three times, rests, and flies to the bar.</summary>
public sealed class GoldCoinFx : Component
{
    public const string Template = "Combat/Misc/GoldCaveCoinFX_Combat";

    const int OverTop = 10;
    const float LastMoment = .033f;

    Tween? _bounce;
    Vector2 origin, destination;
    Action<GoldCoinFx>? onFlyFinishedEvent;
    bool isFlying;

    /// <summary>Those that are under way.</summary>
    public static List<GoldCoinFx> Items { get; } = [];

    /// <summary>Milliseconds between the last bounce and the flight.</summary>
    public int delayToFly { get; init; } = 1000;
    public required FirstSpawnAnimOptions spawnAnimOptions { get; init; }
    public required FlyAnimOptions flyAnimOptions { get; init; }

    /// <param name="around">Points of the world.</param>
    public static GoldCoinFx Create(Vector2 around, Vector2 destination, Action<GoldCoinFx>? onFlyFinished = null)
    {
        var spawned = Templates.Instantiate(Template);
        var coin = spawned.Require<GoldCoinFx>();
        spawned.Position = around;
        (coin.origin, coin.destination, coin.onFlyFinishedEvent) = (around, destination, onFlyFinished);
        Items.Add(coin);
        Scenes.Active.Add(spawned);
        coin.Play();
        return coin;
    }

    /// <summary>All fly at once, wherever they are.</summary>
    public static void Clean()
    {
        foreach (var coin in Items.ToArray()) coin.Clear();
        Items.Clear();
    }

    public void Clear()
    {
        _bounce?.Kill();
        Fly();
        SetLayerOvertop();
    }

    public void Fly()
    {
        if (isFlying) return;
        isFlying = true;
        flyAnimOptions.Fly(Object, origin, destination).OnDone(OnEnd);
    }

    public void SetLayerOvertop() => Object.Require<SpriteRenderer>().Order = OverTop;

    internal static SceneObject Build()
    {
        // The bar's own coin may leave from the same place: both kinds of motion are on it, and whoever makes it chooses.
        var coin = CoinFX.Build(.55f, new() { tweenTimePerUnit = .06f, delay = .3f, scaleDestination = .8f, scaleDuration = .15f });
        coin.Add(new GoldCoinFx
        {
            spawnAnimOptions = new()
            {
                jumpPower = 2.2f, jumpDuration = .9f, jumpEase = Ease.Linear, scaleDuration = .15f, scaleEase = Ease.OutBack,
                randomXRange = new(-1, 1), randomYRange = new(-.35f, .35f), jumpRange = new(.6f, 1.8f),
            },
            flyAnimOptions = new(new(14, 20), Ease.InCubic),
        });
        return coin;
    }

    protected override void OnDisable() => Items.Remove(this);

    void Play()
    {
        var options = spawnAnimOptions;
        var scale = Object.Scale.X;
        Object.Scale = Vector2.Zero;
        Tween.Scale(Object, scale, options.scaleDuration).Ease(options.scaleEase);

        var way = new Vector2(Draw(options.randomXRange), Draw(options.randomYRange));
        way = way.Length() > .00001f ? Vector2.Normalize(way) : Vector2.Zero;
        way *= Draw(options.jumpRange);
        var start = Object.Position;
        _bounce = new Sequence().Append(Jump(4, 4)).Append(Jump(5.5f, 1.5f)).Append(Jump(6, .5f)).Wait(delayToFly / 1000f)
            .Then(() =>
            {
                Fly();
                SetLayerOvertop();
            }).Link(Object);

        // Each jump takes so many sixths of the way, the height and the time.
        Tween Jump(float until, float sixths) =>
            Tween.Jump(Object, start + way * until / 6, options.jumpPower * sixths / 6, 1, options.jumpDuration * sixths / 6).Ease(options.jumpEase);

        static float Draw(Vector2 range) => ViewRng.Range(range.X, range.Y);
    }

    void OnEnd()
    {
        DropArrival.Play(Object.WorldPosition);
        onFlyFinishedEvent?.Invoke(this);
        Object.Destroy(LastMoment);
    }
}
