namespace Game.Combat;

/// <summary>
/// The land of a chapter: near while there is a fight, and farther away, as a strip above the bag, while the player packs.
/// The hero stands in both.
/// </summary>
public sealed class Battlefield : Component
{
    const float FieldHorizon = 442, StripHorizon = 336;
    const float Far = 224 / 384f, StepTime = .5f;
    // A blow that takes an eighth of her life.
    const float Heavy = .56f;
    static readonly Vector2 Near = RunLayout.At(236, 1196), Away = RunLayout.At(246, 476), Heels = new(-.55f, .05f);

    readonly BackdropRenderer _field, _strip;
    readonly DrawGroup _stripGroup = new() { SortingLayer = "Background", Order = 1 };

    Battlefield(string land) => (_field, _strip) = (new($"field-{land}"), new($"strip-{land}"));

    /// <summary>Steps back with the land, and comes near again.</summary>
    public SceneObject? Hero { get; init; }
    /// <summary>Whose bag needs the room.</summary>
    public WorldUI? WorldUI { get; init; }

    public static Task Load(string land) => Task.WhenAll(Landscape.Load($"field-{land}"), Landscape.Load($"strip-{land}"));

    public static SceneObject Build(string land, SceneObject? hero = null, WorldUI? worldUI = null)
    {
        var battlefield = new Battlefield(land) { Hero = hero, WorldUI = worldUI };
        var built = new SceneObject("Battlefield")
        {
            Components = [battlefield, new Surroundings(battlefield._field.Backdrop) { Horizon = RunLayout.DesignHeight - FieldHorizon }],
            Children =
            [
                new("Field") { Position = RunLayout.At(Screen.Width / 2, FieldHorizon), Components = [battlefield._field] },
                new("Strip") { Position = RunLayout.At(Screen.Width / 2, StripHorizon), Components = [battlefield._strip, battlefield._stripGroup] },
                Wall.Build(-1), Wall.Build(1),
            ],
        };
        if (hero?.Require<Health>() is not { } health) return built;
        built.Add(Ground("WallHitFeedback", hero, health.DamagedFeedback));
        built.Add(Ground("WallBlockFeedback", hero, health.BlockedFeedback));
        return built;
    }

    /// <summary>What the ground adds when she or her shield is hit: a heavy blow pushes her heels through the dust.</summary>
    static SceneObject Ground(string name, SceneObject hero, FeedbackPlayer? own)
    {
        var dust = new Particles("Dust") { PlaysOnEnable = false };
        var heels = new SceneObject("Heels") { dust };
        return new(name)
        {
            Components =
            [
                new FeedbackPlayer
                {
                    new CallStep((at, blow) => own?.Play(at, blow)),
                    new CallStep((_, blow) =>
                    {
                        if (blow < Heavy) return;
                        (heels.Position, heels.Z) = (hero.WorldPosition + Heels, hero.WorldZ - .01f);
                        dust.Play();
                    }),
                },
            ],
            Children = [heels],
        };
    }

    public void Show(bool near, float duration)
    {
        Tween.Kill(this);
        Tween.Value(_stripGroup.Opacity, near ? 0 : 1, duration, Place).Ease(Ease.InOutCubic).Id(this).Link(this);
    }

    protected override void OnCreate()
    {
        if (WorldUI is not { } world) return;
        Place(far: 1);
        world.OnMoveEvent += MakeRoom;
    }

    protected override void OnStart()
    {
        if (Hero?.Get<Health>() is not { } health) return;
        if (Object.Find("WallHitFeedback")?.Get<FeedbackPlayer>() is { } hit) health.SetDamageFeedback(hit);
        if (Object.Find("WallBlockFeedback")?.Get<FeedbackPlayer>() is { } block) health.SetBlockFeedback(block);
    }

    protected override void OnUpdate()
    {
        // A taller window moves the camera up, but nobody steps to the side.
        if (Camera.Main is { } camera) _field.Rest = _strip.Rest = camera.Object.WorldPosition;
    }

    protected override void OnDestroy()
    {
        if (WorldUI is { } world) world.OnMoveEvent -= MakeRoom;
    }

    void MakeRoom(bool isBagOpening) => Show(near: !isBagOpening, StepTime);

    void Place(float far)
    {
        _stripGroup.Opacity = far;
        if (Hero is null) return;
        Hero.Position = Vector2.Lerp(Near, Away, far);
        Hero.Scale = new(1 + (Far - 1) * far);
        Hero.Z = Field.Depth(Hero.Y);
    }
}
