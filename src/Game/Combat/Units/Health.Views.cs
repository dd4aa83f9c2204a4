namespace Game.Combat;

// What others see of somebody's life: bar, feedbacks and numbers. All of it may be missing.
public partial class Health
{
    const string Folder = "FloatingTexts/";
    const int HealLanes = 5;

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

    /// <summary>Numbers rise from the point of the hit, not from the unit.</summary>
    public bool UseDamageSourcePositionAsOrigin { get; init; }
    public Vector2 FloatingTextOffset { get; set; }
    public Vector2 FloatingTextXRandom { get; init; } = new(-.3f, .3f);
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

    /// <summary>The player's brings the shield that is seen around them.</summary>
    public void SetBlockFeedback(FeedbackPlayer? feedback)
    {
        BlockedFeedback = feedback;
        if (Object.Tag == PlayerTag) ShieldView = feedback?.Object.Find(ShieldView.Name)?.Get<ShieldView>();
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
        var isImmune = data.Immune && !data.IsDodged && Time.Now - _lastImmuneText >= ImmuneTextCooldown;
        if (isImmune) _lastImmuneText = Time.Now;
        else if (!data.IsDodged && (data.DontShowTextDamage || data.Damage <= 0)) return;

        var profile = Look("Damage");
        var special = DataAsset.Get<DamageTextSpecificData>(Folder + "SpecialHits");
        var isCrit = data.Crit && !isImmune;
        if (isCrit) DefaultSoundConfig.PlaySound("Sound_Hit_Critical", cooldown: .3f);
        var colour = DataAsset.Get<ElementalTextColorData>(Folder + (isCrit ? "CriticalElements" : IsPlayer ? "PlayerElements" : "Elements")).GetColor(data.Elemental);
        float size = DamageFontSize >= 0 ? DamageFontSize : profile.FontSize;
        var (style, source, lift) = (profile.FontStyles, Object, Vector3.Zero);
        string text;
        if (data.IsDodged)
        {
            profile = Look("Dodge");
            (text, colour, size, style, source, lift) = (Texts.Get("COMBAT/Dodged"), profile.Color, profile.FontSize, profile.FontStyles, DodgeTextSource ?? Object, new(0, 0, -.2f));
        }
        else if (isImmune) text = Texts.Get("COMBAT/Immune");
        else
        {
            text = LargeNumberFormatterFloat.Format(MathF.Max(shown, 1));
            if (isCrit) text = $"<sprite name=crit_{data.Elemental.ToString().ToLowerInvariant()}>{text}";
            (size, style, lift) = (isCrit, data.Effective) switch
            {
                (true, true) => (Round(size * special.EffectiveAndCriticalFontSizeScale), special.EffectiveAndCriticalFontStyles, new(0, .5f, -.2f)),
                (false, true) => (Round(size * special.EffectiveFontSizeScale), special.EffectiveFontStyles, new(0, .3f, -.1f)),
                (true, false) => (Round(size * special.CriticalFontsizeScale), special.CriticalFontStyles, new(0, .3f, -.2f)),
                _ => (size, style, lift),
            };
        }
        texts.CreateDamageHealShieldText(source, text, colour, (int)Round(data.FloatingTextScale * size), PlaceOfHit(data.Position, data.FloatingTextChannel, data.IsDodged) + lift, style,
            profile.DurationScale, FloatingTextSubSpawner.PreviousHandleLogic.Fade, data.FloatingTextChannel);
    }

    void ShowShieldDamage(float absorbed, Vector2 position, int channel)
    {
        if (FloatingTextSpawner.Instance is not { } texts) return;
        var profile = Look("ShieldDamage");
        texts.CreateDamageHealShieldText(Object, LargeNumberFormatterFloat.Format(MathF.Max(absorbed, 1)), profile, profile.FontSize, PlaceOfHit(position, channel, isDodged: false), profile.DurationScale, channel);
    }

    void ShowHeal(float amount, float scale)
    {
        if (!ShowHealText || FloatingTextSpawner.Instance is not { } texts) return;
        var profile = Look("Heal");
        // Fixed lanes, so that several small heals stay readable.
        var x = FloatingTextXRandom.X + (FloatingTextXRandom.Y - FloatingTextXRandom.X) * ViewRng.Range(0, HealLanes) / HealLanes;
        var at = (HealTextPoint ?? Object).WorldPosition;
        texts.CreateDamageHealShieldText(Object, amount.ToString("0", CultureInfo.InvariantCulture), profile, scale * profile.FontSize, new(at.X + x, at.Y, Object.WorldZ), profile.DurationScale, 0);
    }

    void ShowShieldGain(float gained, float scale)
    {
        if (!ShowShieldText || FloatingTextSpawner.Instance is not { } texts) return;
        var profile = Look("GainShield");
        var (source, at, offset, random) = IsPlayer && HealthBar?.Target is { } bar && bar.Exists()
            ? (bar, bar.WorldPosition, FloatingTextUiOffset, FloatingTextUiXRandom)
            : (Object, Object.WorldPosition, FloatingTextOffset, FloatingTextXRandom);
        at += offset + new Vector2(ViewRng.Range(random.X, random.Y), 0);
        texts.CreateDamageHealShieldText(source, "+" + gained.ToString("0", CultureInfo.InvariantCulture), profile, scale * profile.FontSize, new(at, Object.WorldZ), profile.DurationScale, 0);
    }

    Vector3 PlaceOfHit(Vector2 hit, int channel, bool isDodged)
    {
        var own = Object.WorldPosition;
        var at = IsPlayer && !isDodged ? new(MathF.Min(hit.X, own.X), hit.Y) : UseDamageSourcePositionAsOrigin ? hit : own;
        at += FloatingTextOffset + new Vector2(ViewRng.Range(FloatingTextXRandom.X, FloatingTextXRandom.Y), 0);
        return new(at, Object.WorldZ - channel);
    }

    static TextVisualData Look(string kind) => DataAsset.Get<TextVisualData>(Folder + kind);
    static float Round(float size) => MathF.Round(size);
}
