namespace Game.Combat;

/// <summary>The answer of the struck: a white flash, and a lean away that changes no position of the fight. Both are as strong as the blow.</summary>
public sealed class HurtStep : FeedbackStep
{
    // The eye needs the flash and the time between two as long as it does, however fast the fight goes.
    const float FlashTime = .09f, BetweenFlashes = .25f, LeanTime = .2f;

    Wince? _wince;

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
        if (_wince is null) Leaning.Add(_wince = new(this));
        _wince.Begin(intensity);
    }

    public override void Stop(FeedbackPlayer player) => _wince?.End();

    // Hundreds of hits fall in a second, so that none may leave anything behind.
    sealed class Wince(HurtStep step) : Component
    {
        float _age = LeanTime, _blow, _light;
        double _lit = double.MinValue;
        bool _isLit;

        public void Begin(float blow)
        {
            (_age, _blow) = (0, blow);
            // Who is struck again and again keeps their own colours in between.
            if (Time.UnscaledNow - _lit > BetweenFlashes) (_lit, _light) = (Time.UnscaledNow, blow);
            Show();
        }

        public void End()
        {
            if (_age >= LeanTime) return;
            _age = LeanTime;
            Show();
        }

        protected override void OnUpdate()
        {
            if (_age >= LeanTime) return;
            _age = Math.Min(LeanTime, _age + Time.Delta);
            Show();
        }

        void Show()
        {
            var flash = _age >= LeanTime ? 0 : 1 - Ease.InCubic.At((float)Math.Min(1, (Time.UnscaledNow - _lit) / FlashTime));
            // Others may colour the figure once the flash is over.
            if (flash > 0 || _isLit) step.Model?.SetMaterialColor(step.Colour.Fade(.85f * _light * flash));
            _isLit = flash > 0;
            Object.Position = new(step.Reach * _blow * (1 - Ease.OutCubic.At(_age / LeanTime)), 0);
        }
    }
}
