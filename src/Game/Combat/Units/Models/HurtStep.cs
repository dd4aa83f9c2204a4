namespace Game.Combat;

/// <summary>The answer of the struck: a white flash, and a lean away that changes no position of the fight.</summary>
public sealed class HurtStep : FeedbackStep
{
    const float FlashTime = .09f, LeanTime = .2f;

    Tween? _flash, _lean;

    public HurtStep() => Duration = LeanTime;

    /// <summary>Whose figure lights up.</summary>
    public CharacterModel? Model { get; set; }
    /// <summary>What leans. It moves for nothing else.</summary>
    public required SceneObject Leaning { get; init; }
    /// <summary>World units; Keepers lean to the right, whence they came.</summary>
    public float Reach { get; init; } = .1f;
    public SKColor Colour { get; init; } = SKColors.White;

    public override void Play(FeedbackPlayer player, Vector2 at, float intensity)
    {
        Stop(player);
        if (Model is { } model)
            _flash = Tween.Value(.85f, 0, FlashTime, alpha => model.SetMaterialColor(Colour.Fade(alpha))).Ease(Ease.InCubic).Link(player);
        var reach = Reach * intensity;
        _lean = Tween.Value(1, 0, LeanTime, left => Leaning.Position = new(reach * left, 0)).Ease(Ease.OutCubic).Link(player);
    }

    public override void Stop(FeedbackPlayer player)
    {
        _flash?.Complete();
        _lean?.Complete();
    }
}
