namespace Game.Combat;

// What others see of somebody's life: bar, feedbacks and numbers. All of it may be missing.
public partial class Health
{
    const string Folder = "FloatingTexts/";
    // From the head to a number that leaves the bar free.
    const float OverBar = .9f;

    UnitHealthBar? _healthBar;

    public UnitHealthBar? HealthBar { get => _healthBar ??= Object.GetInChildren<UnitHealthBar>(includeInactive: true); set => _healthBar = value; }
    public FeedbackPlayer? DamagedFeedback { get; private set; }
    public FeedbackPlayer? BlockedFeedback { get; private set; }
    public FeedbackPlayer? DeathFeedback { get; private set; }
    public FeedbackPlayer? HealFeedback { get; init; }
    public FeedbackPlayer? GainShieldFeedback { get; init; }
    /// <summary>For whoever drains life from others.</summary>
    public FeedbackPlayer? LifestealFeedback { get; init; }
    public ShieldView? ShieldView { get; set; }

    /// <summary>Of the head, in its own measure; hers is that of her feet, where no face is.</summary>
    public Vector2 FloatingTextOffset { get; set; }
    /// <summary>Of numbers over the player's bar, in units of the canvas. The middle belongs to the bag's strength.</summary>
    public Vector2 FloatingTextUiOffset { get; init; } = new(230, 60);
    public Vector2 FloatingTextUiXRandom { get; init; } = new(-30, 30);
    /// <summary>Where numbers of heals rise; from the unit when it is not given.</summary>
    public SceneObject? HealTextPoint { get; init; }
    /// <summary>Under whom "Dodged" waits for its turn, so that it doesn't hold up numbers.</summary>
    public SceneObject? DodgeTextSource { get; init; }
    public float ImmuneTextCooldown { get; init; } = 3;
    public bool ShowHealText { get; init; } = true;
    public bool ShowShieldText { get; init; } = true;
    /// <summary>Takes the place of the usual size of damage numbers; below 0 there is none.</summary>
    public int DamageFontSize { get; private set; } = -1;

    public int SetDamageFontSize(int size) => DamageFontSize = size;
    public void SetDamageFeedback(FeedbackPlayer? feedback) => DamagedFeedback = feedback;
    public void SetDeathFeedback(FeedbackPlayer? feedback) => DeathFeedback = feedback;

    /// <summary>The player's may bring the shield that is seen around them.</summary>
    public void SetBlockFeedback(FeedbackPlayer? feedback)
    {
        BlockedFeedback = feedback;
        if (Object.Tag == PlayerTag && feedback?.Object.Find(ShieldView.Name)?.Get<ShieldView>() is { } shield) ShieldView = shield;
    }

    public void PlayDeathFeedback()
    {
        if (DeathFeedback is { IsPlaying: false }) DeathFeedback.Play();
    }

    public void UpdateHealthBar()
    {
        if (HealthBar is not { } bar) return;
        if (!IsPlayer && CurrentHP >= MaxHP && !bar.AlwaysVisible) bar.Hide();
        else bar.Show(CurrentHP, MaxHP);
    }

    // ---- numbers ----

    void ShowHit(in DamageData data, float shown)
    {
        if (FloatingTextSpawner.Instance is not { } texts) return;
        if (data.IsDodged)
        {
            DefaultSoundConfig.PlaySound("Sound_Hit_Dodged", cooldown: .2f);
            Say(texts, "COMBAT/Dodged", Look("Dodge"), DodgeTextSource ?? Object);
        }
        else if (data.Immune && Time.Now - _lastImmuneText >= ImmuneTextCooldown)
        {
            _lastImmuneText = Time.Now;
            Say(texts, "COMBAT/Immune", Look("Damage"), Object);
        }
        else if (!data.DontShowTextDamage && data.Damage > 0)
        {
            var (profile, special) = (Look("Damage"), DataAsset.Get<DamageTextSpecificData>(Folder + "SpecialHits"));
            var colour = DataAsset.Get<ElementalTextColorData>(Folder + (data.Crit ? "CriticalElements" : IsPlayer ? "PlayerElements" : "Elements")).GetColor(data.Elemental);
            var (scale, style) = (data.Crit, data.Effective) switch
            {
                (true, true) => (special.EffectiveAndCriticalFontSizeScale, special.EffectiveAndCriticalFontStyles),
                (false, true) => (special.EffectiveFontSizeScale, special.EffectiveFontStyles),
                (true, false) => (special.CriticalFontsizeScale, special.CriticalFontStyles),
                _ => (1, profile.FontStyles),
            };
            if (data.Crit) DefaultSoundConfig.PlaySound("Sound_Hit_Critical", cooldown: .3f);
            var sign = data.Crit ? $"<sprite name=crit_{data.Elemental.ToString().ToLowerInvariant()}>" : "";
            var size = data.FloatingTextScale * scale * (IsPlayer ? .6f + .6f * Blow(data.Damage) : texts.Weigh(shown) * (.7f + .3f * Blow(data.Damage))) * (DamageFontSize >= 0 ? DamageFontSize : profile.FontSize);
            Count(texts, data.Source, shown, sign, colour, size, style, -data.FloatingTextChannel - (data.Crit ? .2f : 0));
        }
    }

    void ShowShieldDamage(object? source, float absorbed)
    {
        if (FloatingTextSpawner.Instance is not { } texts) return;
        var profile = Look("ShieldDamage");
        Count(texts, source, absorbed, "", profile.Color, profile.FontSize, profile.FontStyles);
    }

    /// <summary>Whoever strikes her, she has one number: it tells how she fares.</summary>
    void Count(FloatingTextSpawner texts, object? source, float amount, string sign, SKColor colour, float size, FontStyles style, float z = 0) =>
        texts.Count(new(Object, IsPlayer ? this : source, amount, sign, colour, size, style, Look("Damage").DurationScale), new(NumberPlace, Object.WorldZ + z));

    void Say(FloatingTextSpawner texts, string words, TextVisualData look, SceneObject source) =>
        texts.CreateDamageHealShieldText(source, Texts.Get(words), look, look.FontSize, new(NumberPlace, Object.WorldZ - .2f), look.DurationScale, 0);

    void ShowHeal(object? source, float amount, float scale)
    {
        if (!ShowHealText || FloatingTextSpawner.Instance is not { } texts) return;
        var profile = Look("Heal");
        texts.Count(new(Object, IsPlayer ? this : source, amount, "+", profile.Color, scale * profile.FontSize, profile.FontStyles, profile.DurationScale), new((HealTextPoint ?? Object).WorldPosition, Object.WorldZ));
    }

    void ShowShieldGain(float gained, float scale)
    {
        if (!ShowShieldText || FloatingTextSpawner.Instance is not { } texts) return;
        var profile = Look("GainShield");
        var (source, at) = IsPlayer && HealthBar?.Target is { } bar && bar.Exists()
            ? (bar, bar.WorldPosition + FloatingTextUiOffset + new Vector2(ViewRng.Range(FloatingTextUiXRandom.X, FloatingTextUiXRandom.Y), 0))
            : (Object, NumberPlace);
        texts.CreateDamageHealShieldText(source, "+" + LargeNumberFormatterFloat.Format(MathF.Round(gained)), profile, scale * profile.FontSize, new(at, Object.WorldZ), profile.DurationScale, 0);
    }

    Vector2 NumberPlace => Object.WorldPosition + FloatingTextOffset * Object.Scale + new Vector2(0, IsPlayer ? 0 : OverBar);

    /// <summary>How hard it is felt, up to 1: the tenth part of a life is half a blow.</summary>
    internal float Blow(float damage) => MathF.Min(1, 1.6f * MathF.Sqrt(damage / MathF.Max(1, MaxHP)));

    static TextVisualData Look(string kind) => DataAsset.Get<TextVisualData>(Folder + kind);
}
