namespace Game.Combat;

/// <summary>Who comes in the next wave stands on the land behind the bag while the player packs.</summary>
public sealed class WaitingKeepers : Component
{
    // As on the target: the strongest stands in front.
    static readonly Vector2[] Places = [RunLayout.At(930, 458), RunLayout.At(788, 484), RunLayout.At(672, 444)];
    /// <summary>The land is farther away than in a fight.</summary>
    const float Far = .7f;
    /// <summary>World units beyond which nobody would fit beside the others.</summary>
    const float MostWidth = 1.7f, MostHeight = 2;
    const float ComeTime = .4f, GoTime = .35f, Interval = .08f, Way = 5;

    readonly List<SceneObject> _standing = [];
    Work? _coming;

    public required WorldUI WorldUI { get; init; }

    protected override void OnCreate()
    {
        WorldUI.OnMoveEvent += OnBagMoves;
        PlayerActionEvent.PlayerActionObserver.Where(static action => action.EventType == PlayerActionEventType.EnterShop).Subscribe(_ => Come()).RegisterTo(DestroyToken);
    }

    protected override void OnDestroy() => WorldUI.OnMoveEvent -= OnBagMoves;

    void OnBagMoves(bool isOpening)
    {
        if (!isOpening) Go();
    }

    void Come()
    {
        Go();
        _coming = Run(async () =>
        {
            var kinds = (Database.GetSpawnData(Globals.Level.SpawnId) ?? []).Select(static row => row.GetMonsterData()).Distinct().OrderByDescending(static monster => monster.Scale).Take(Places.Length).ToArray();
            for (var i = 0; i < Places.Length && kinds.Length > 0; i++)
            {
                // Where few kinds come, many of the smallest do.
                var kind = kinds[Math.Min(i, kinds.Length - 1)];
                var model = Assets.Load<SceneObject>(kind.ModelPath);
                if (await model is { } figure) Place(figure.CopyAsleep(), kind.Scale * Far, Places[i]);
                model.Release();
                await Frame.Seconds(Interval);
            }
        });
    }

    void Place(SceneObject keeper, float scale, Vector2 place)
    {
        var size = KeeperModel.SizeOf(keeper.Name);
        keeper.Scale = new(Math.Min(scale, Math.Min(MostWidth / size.X, MostHeight / size.Y)));
        (keeper.Position, keeper.Z) = (place + new Vector2(Way, 0), Field.Depth(place.Y));
        Object.Add(keeper);
        _standing.Add(keeper);
        var model = keeper.Require<CharacterModel>();
        model.PlayMoveAnimation();
        Tween.MoveX(keeper, place.X, ComeTime).Ease(Ease.OutCubic).OnDone(model.PlayIdleAnimation);
    }

    /// <summary>They take their places for the fight.</summary>
    void Go()
    {
        _coming?.Stop();
        foreach (var keeper in _standing)
        {
            Tween.Kill(keeper);
            keeper.Require<CharacterModel>().PlayMoveAnimation();
            Tween.MoveX(keeper, keeper.X + Way, GoTime).Ease(Ease.InCubic).OnEnd(keeper.Destroy);
        }
        _standing.Clear();
    }
}
