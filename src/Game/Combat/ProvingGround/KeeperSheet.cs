/*
 * Lays out one model for each distinct path in the monster table and lets them all act in step, in
 * rounds of four seconds. Build places the models and fills the component's list, which OnStart
 * then loops over. The models stand alone here, with no hero or registered player.
 */
namespace Game.Combat;

/// <summary>All Keepers side by side, going through what they can do: walk, strike, wince, stand, tumble off.</summary>
sealed class KeeperSheet : Component
{
    public const string SceneName = "ProvingKeepers";
    const int Columns = 6;
    const float Room = 1.2f;

    readonly List<CharacterModel> _models = [];

    public static SceneObject Build()
    {
        // Monsters that share a model get one place; ordinal order doesn't depend on the culture.
        string[] keys = [.. Database.AllMonsters.Values.Select(static monster => monster.ModelPath).Distinct().Order(StringComparer.Ordinal)];
        var sheet = new KeeperSheet();
        var scene = new SceneObject(SceneName)
        {
            Components = [sheet],
            Children = [RunCamera.Build(), new("Ground") { Components = [new ShapeRenderer(Painter.Around(0, 0, 1080, 2600), static c => c.DrawColor(Palette.Hex("9DCB7E"))) { SortingLayer = "Background" }] }],
        };
        // Rounds up, so that 13 models get 3 rows.
        var rows = (keys.Length + Columns - 1) / Columns;
        for (var i = 0; i < keys.Length; i++)
        {
            var model = Templates.Instantiate(keys[i]);
            var size = ((CharacterModelAnimator)model.Require<CharacterModel>()).Size;
            // The wrapper carries place and scale, so the model's own stay untouched. The longer
            // side is fitted to Room: 2.4 by 1.8 is scaled by .5.
            var place = new SceneObject(keys[i])
            {
                Position = RunLayout.At((i % Columns + .5f) * 1080 / Columns, (i / Columns + .88f) * 1920 / rows),
                Scale = new(Room / MathF.Max(size.X, size.Y)), Z = -i / Columns, Children = [model],
            };
            scene.Add(place);
            sheet._models.Add(model.Require<CharacterModel>());
        }
        return scene;
    }

    protected override void OnStart() => Run(async () =>
    {
        while (true)
        {
            foreach (var model in _models) model.PlayMoveAnimation();
            await Frame.Seconds(2);
            foreach (var model in _models) model.PlayAttackAnimation();
            await Frame.Seconds(1);
            foreach (var model in _models) model.Object.Find("HitFeedback")?.Get<FeedbackPlayer>()?.Play();
            await Frame.Seconds(1);
        }
    });
}
