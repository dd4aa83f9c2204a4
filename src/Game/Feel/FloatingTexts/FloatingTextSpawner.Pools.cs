namespace Game;

// Where the texts come from and where they are drawn.
public sealed partial class FloatingTextSpawner
{
    const int Kept = 40;
    // All the same, and soon over: numbers that found room beside each other keep it.
    static readonly Vector2 Rise = new(0, .15f);

    /// <summary>How a callout moves, by variant.</summary>
    public SynercyFloatingTextAnimation[] _synercyAnimations = [new() { _startScale = .5f, _scaleDuration = .3f, _scaleEase = Ease.OutBack, _positionEase = Ease.OutCubic }];

    readonly Func<SoundClip?> _getSynercySound;
    readonly SimpleObjectPoolAuto _floatingTextPool = Pool(BuildNumber), _synercyFloatingTextUiPool = Pool(BuildCallout);
    /// <summary>Messages by variant: those that rise, and those that stay where they are.</summary>
    readonly SimpleObjectPoolAuto[] _floatingTextUiPools = [Pool(() => BuildMessage(rise: .7f)), Pool(() => BuildMessage(rise: 0))];
    readonly List<SynercyFloatingText> _callouts = [];
    readonly List<FloatingText> _numbers = [];
    readonly Stage _overInterface = new("Texts") { Anchor = Anchor.Stretch, Pivot = Anchor.BottomLeft };

    Canvas? _canvas;

    public FloatingTextSpawner() => _getSynercySound = () => SynercySound;

    /// <summary>Of the texts among the canvases: above the bars of the fight, below whatever opens over it.</summary>
    public int CanvasOrder { get; init; } = 1;

    protected override void OnCreate()
    {
        _instance = this;
        // Not below its own object: that may stand anywhere in the world.
        _canvas = new("Floating texts", CanvasOrder) { BlocksHits = false, Children = [_overInterface] };
        Object.Scene!.Root.Add(_canvas);
    }

    protected override void OnDestroy()
    {
        if (_instance == this) _instance = null;
        _floatingTextPool.Dispose();
        _synercyFloatingTextUiPool.Dispose();
        foreach (var pool in _floatingTextUiPools) pool.Dispose();
        _canvas!.Destroy();
    }

    /// <summary>The one rule for places: a text stands where its source does, in the source's own measure.</summary>
    SceneObject Take(SimpleObjectPoolAuto pool, SceneObject source, Vector3 at)
    {
        var isOnInterface = source is UiObject;
        pool.Parent = isOnInterface ? _overInterface : Object;
        var text = pool.Get()!.Object;
        var place = new Vector2(at.X, at.Y);
        (text.WorldPosition, text.Z) = (isOnInterface ? place / Camera.CanvasUnits : place, at.Z);
        return text;
    }

    static SimpleObjectPoolAuto Pool(Func<SceneObject> build) => new(SceneObject.Build(build), initialSize: 0, maxSize: Kept);

    static SceneObject BuildNumber() => new("Number") { Letters(), new FloatingText { _positioning = new() { _postionByMin = Rise, _postionByMax = Rise, _duration = .3f, _easeCurve = Ease.OutCubic } } };
    static SceneObject BuildCallout() => new("Callout") { Letters(), new SynercyFloatingText() };
    static SceneObject BuildMessage(float rise) => new("Message") { Letters(), new PassingText { Rise = rise } };

    static WorldText Letters() => new("", NumberStyle.Get(SKColors.White, 52)) { SortingLayer = "Effects", Order = 100 };
}
