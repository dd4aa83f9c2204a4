/*
 * Drops an item's picture at a point, lets it hop, and sends it to the player when the game phase
 * is Prepare. The create method fills a fresh instance, lists it in Items, adds it to the scene
 * and plays it; from then on OnUpdate polls the phase until the flight has begun. Arrival plays
 * the feedback, raises the event and destroys the object shortly after, and OnDisable takes it off
 * the list.
 */
using Game.CodedAnimation;

namespace Game.Combat;

/// <summary>An item that a monster drops. It lies there until the fight of the wave is over, then flies to the player.</summary>
public sealed class ItemDropFX : Component
{
    const string Template = "Combat/Misc/ItemFX_Combat";
    /// <summary>
    /// Each counts within its own sorting layer, Background and Effects, so 10 in flight is not
    /// beneath 30.
    /// </summary>
    const int OnTheGround = 30, OverTop = 10;
    const float LastMoment = .033f;

    Vector2 _origin;
    bool _isFlying;

    /// <summary>Those that are under way: the end of a fight waits until there are none.</summary>
    public static List<ItemDropFX> Items { get; } = [];

    public required SpriteRenderer _renderer { get; init; }
    public float _scaleDuration { get; init; }
    public Ease _scaleEase { get; init; } = Ease.OutCubic;
    public DropHop Hop { get; init; } = new();
    public required FlyAnimOptions Flight { get; init; }
    /// <summary>The picture's width in world units.</summary>
    public float _worldSize { get; init; } = 1;

    /// <summary>It has reached the player. Raised once.</summary>
    public event Action? OnFlyFinishedEvent;

    /// <param name="around">A point of the world.</param>
    public static ItemDropFX CreateCombatVariantWitCustomIcon(Vector2 around, Sprite icon)
    {
        var spawned = Templates.Instantiate(Template);
        var item = spawned.Require<ItemDropFX>();
        spawned.Position = around;
        (item._origin, item._renderer.Sprite, item._renderer.Size) = (around, icon, new(item._worldSize, 0));
        Items.Add(item);
        Scenes.Active.Add(spawned);
        item.Play();
        return item;
    }

    public static ItemDropFX CreateCombatVariantWitCustomIcon(Vector2 around, string iconName) => CreateCombatVariantWitCustomIcon(around, Sprites.Get(iconName));

    internal static void RegisterTemplate() => Templates.Register(Template, static () =>
    {
        var picture = new SpriteRenderer { SortingLayer = "Background", Order = OnTheGround };
        return new SceneObject("Item")
        {
            picture,
            new ItemDropFX
            {
                _renderer = picture, _worldSize = .7f, _scaleDuration = .2f, _scaleEase = Ease.OutBack, Flight = new(new(12, 16), Ease.InCubic),
                Hop = new() { randomXRange = new(-.8f, .8f), moveXDuration = .5f, randomYRange = new(.8f, 1.3f), moveYDuration = .6f, moveYEase = CoinFX.Leap },
            },
        };
    });

    protected override void OnUpdate() => FollowPhase();
    protected override void OnDisable() => Items.Remove(this);

    void Play()
    {
        var scale = Object.Scale.X;
        Object.Scale = Vector2.Zero;
        Tween.Scale(Object, scale, _scaleDuration).Ease(_scaleEase);
        Hop.Play(Object);
        // Something dropped while the phase is already Prepare flies at once.
        FollowPhase();
    }

    void FollowPhase()
    {
        if (!_isFlying && Globals.GamePhase == GamePhase.Prepare) Fly();
    }

    void Fly()
    {
        _isFlying = true;
        (_renderer.SortingLayer, _renderer.Order) = ("Effects", OverTop);
        // The hop moves the same position and would pull against the flight. The growing doesn't
        // carry the hop's id and goes on.
        DropHop.Stop(Object);
        // The target is read once, here. From 6 units away a speed of 12 gives .5 s, measured from
        // the drop point.
        Flight.Fly(Object, _origin, DropArrival.PlayerUnit.GetTargetPointPosition()).OnDone(OnEnd);
    }

    void OnEnd()
    {
        DropArrival.Play(Object.WorldPosition);
        // Emptied before the call, so that handlers run once. When they are called the item is
        // still in Items.
        var call = OnFlyFinishedEvent;
        OnFlyFinishedEvent = null;
        call?.Invoke();
        Object.Destroy(LastMoment);
    }
}
