namespace Game;

/// <summary>Closes a creature's eyes for a moment, now and then.</summary>
public sealed class Blinking : Component
{
    /// <param name="creature">A figure, or what holds one. Who has no eyes stays as they are.</param>
    public static SceneObject Begin(SceneObject creature)
    {
        creature.GetAllInChildren<SpriteRenderer>().Select(static part => part.Object).FirstOrDefault(static part => part.Name == "eyes")?.Add(new Blinking());
        return creature;
    }

    protected override void OnEnable() => RunWhileActive(async () =>
    {
        while (true)
        {
            await Frame.Seconds(ViewRng.Range(1.2f, 4.5f));
            for (var times = ViewRng.Range(0f, 1) < .3f ? 2 : 1; times > 0; times--)
            {
                await Tween.Scale(Object, new Vector2(1.06f, .12f), .06f);
                await Tween.Scale(Object, Vector2.One, .1f);
            }
        }
    });
}
