namespace Game;

/// <summary>
/// Shows the short-lived texts of a fight: numbers over units, callouts over gears, messages over widgets. Whoever wants one
/// names the object that it belongs to; how fast texts of one object follow each other is decided here. The object also
/// decides where they stand and how places count: over the interface, in points of the canvas, when it is an element; else
/// in the world.
/// </summary>
public sealed partial class FloatingTextSpawner : Component
{
    // Up to so many numbers at a time a unit may have two that grow. What comes from yet others is added to them.
    const int Few = 8;
    // More at a time nobody reads: they wait.
    const int Most = 14;
    // Of a letter that can still be read at a glance.
    const float Smallest = 40;
    // Seconds until the next number that waits looks for a place.
    const float Patience = .02f;

    static FloatingTextSpawner? _instance;

    readonly List<FloatingTextSubSpawner> _allSubSpawners = [];
    readonly Dictionary<SceneObject, FloatingTextSubSpawner> _damgeTextSpawners = [];
    readonly List<SynercyFloatingTextSubSpawner> _allSynercySubSpawners = [];
    readonly Dictionary<SceneObject, SynercyFloatingTextSubSpawner> _synercyTextSpawners = [];
    readonly List<GeneralUiFloatingTextSubSpawner> _allGeneralUiSubSpawners = [];
    readonly Dictionary<SceneObject, GeneralUiFloatingTextSubSpawner> _generalUiSpawners = [];

    /// <summary>Numbers that have found no place yet: one for each unit and kind, with the way from the unit to where it would stand.</summary>
    readonly List<(Tally Tally, Vector3 Way)> _waiting = [];

    float _usual;
    double _nextPlace;

    /// <summary>The youngest one, or null when there is none.</summary>
    public static FloatingTextSpawner? Instance => _instance.OrNull();

    // Seconds of game time between two texts of one object on one channel.
    public float _damageTextMinInterval = .1f, _playerHealNShieldTextMinInterval = .1f, _synercyTextMinInterval = .2f, _textUiMinInterval = .2f;
    /// <summary>The most callouts that begin in one frame, over all gears.</summary>
    public int _maxSynercyAtAFrame = 3;

    public float SynercyTextInterval => _synercyTextMinInterval;

    /// <summary>Heard with every callout.</summary>
    public SoundClip? SynercySound { get; set; }

    /// <summary>Off, numbers of elements are dropped.</summary>
    public bool ShowUiText { get; set; } = true;

    /// <summary>By middle and size in the world: numbers go round it, or wait.</summary>
    public Func<Vector2, Vector2, bool>? IsKeptFree { get; init; }

    /// <summary>The more numbers there are, the smaller they get and the sooner they go: whoever is hit wants to be seen behind them.</summary>
    float Loudness => 1 - .5f * Math.Clamp((_floatingTextPool.InUse - 4) / 8f, 0, 1);

    // ---- asking for texts ----

    /// <param name="source">The unit; or the bar that shows its health, for a number that shall stand there.</param>
    /// <param name="position">What has the smaller z stands in front.</param>
    public void CreateDamageHealShieldText(SceneObject source, string content, TextVisualData profile, float fontSizeOverride, Vector3 position, float durationScale, int channel) =>
        CreateDamageHealShieldText(source, content, profile.Color, (int)MathF.Round(fontSizeOverride), position, profile.FontStyles, durationScale, FloatingTextSubSpawner.PreviousHandleLogic.Fade, channel);

    public void CreateDamageHealShieldText(
        SceneObject source, string content, SKColor color, int fontSize, Vector3 position, FontStyles fontStyles, float durationScale,
        FloatingTextSubSpawner.PreviousHandleLogic previousHandleLogic, int channel)
    {
        if (source is UiObject && !ShowUiText) return;
        if (source is not UiObject) fontSize = (int)MathF.Round(Loudness * fontSize);
        if (!_damgeTextSpawners.TryGetValue(source, out var spawner))
        {
            spawner = new(source, source is UiObject ? _playerHealNShieldTextMinInterval : _damageTextMinInterval, at => Take(_floatingTextPool, source, at), _numbers);
            _damgeTextSpawners[source] = spawner;
            _allSubSpawners.Add(spawner);
        }
        spawner.Push(channel, new(content, color, fontSize, position, fontStyles, durationScale, previousHandleLogic));
    }

    /// <summary>How large a hit's number is, so that what stands out can be seen: what is usual grows with the hero.</summary>
    public float Weigh(float damage)
    {
        _usual = _usual == 0 ? damage : float.Lerp(_usual, damage, .04f);
        return Math.Clamp(MathF.Pow(damage / _usual, .3f), .66f, 1.2f);
    }

    /// <summary>Adds to the number that the same has already brought, or begins one. A small one waits until there is room.</summary>
    /// <param name="position">What has the smaller z stands in front.</param>
    public void Count(in Tally tally, Vector3 position)
    {
        _numbers.RemoveAll(static other => !other.Exists() || !other.Object.Active);
        var growing = 0;
        foreach (var shown in _numbers)
        {
            if (shown.Add(tally)) return;
            if (shown.Counts(tally)) growing++;
        }
        if (growing >= (tally.Sign == "" && _numbers.Count <= Few ? 2 : 1))
            foreach (var shown in _numbers) if (shown.Add(tally, ofOthers: true)) return;
        if (!Place(tally, position)) Wait(tally, position - new Vector3(tally.Source.WorldPosition, 0));
    }

    bool Place(in Tally tally, Vector3 position)
    {
        if (_numbers.Count >= Most) return false;
        var number = Take(_floatingTextPool, tally.Source, position).Require<FloatingText>();
        var loudness = Loudness;
        number.Begin(tally with { FontSize = MathF.Max(Smallest, loudness * tally.FontSize), DurationScale = loudness * tally.DurationScale });
        var hasPlace = number.Settle(_numbers, IsKeptFree);
        if (hasPlace) _numbers.Add(number);
        else number.Object.Active = false;
        return hasPlace;
    }

    void Wait(Tally tally, Vector3 way)
    {
        var at = _waiting.FindIndex(other => other.Tally.Source == tally.Source && other.Tally.Sign == tally.Sign);
        if (at < 0) _waiting.Add((tally, way));
        else _waiting[at] = (tally with { Amount = tally.Amount + _waiting[at].Tally.Amount }, way);
    }

    // One at a time: places don't come in heaps, and looking for them costs more than anything else here.
    void PlaceNext()
    {
        if (_waiting.Count == 0 || Time.Now < _nextPlace) return;
        _nextPlace = Time.Now + Patience;
        _waiting.RemoveAll(static waiting => !waiting.Tally.Source.Exists());
        if (_waiting.Count == 0) return;
        _numbers.RemoveAll(static other => !other.Exists() || !other.Object.Active);
        var (tally, way) = _waiting[0];
        _waiting.RemoveAt(0);
        if (!Place(tally, way + new Vector3(tally.Source.WorldPosition, 0))) _waiting.Add((tally, way));
    }

    /// <param name="color">Left out, it has the usual one.</param>
    public void CreateSynercyText(
        SceneObject source, string content, Vector3 position, SynercyFloatingText.TextType textType = SynercyFloatingText.TextType.None, FeedbackPlayer?[]? feedbacks = null, int variant = 0, SKColor color = default, int channel = 0)
    {
        if (!_synercyTextSpawners.TryGetValue(source, out var spawner))
        {
            spawner = new(source, _synercyTextMinInterval, at => Take(_synercyFloatingTextUiPool, source, at), _synercyAnimations, _callouts, _getSynercySound);
            _synercyTextSpawners[source] = spawner;
            _allSynercySubSpawners.Add(spawner);
        }
        spawner.Push(channel, new(content, color, position, feedbacks ?? [], variant));
    }

    public void CreateUiText(SceneObject source, string content, Vector3 position, SKColor color, int variant = 0, int channel = 0)
    {
        if (!_generalUiSpawners.TryGetValue(source, out var spawner))
        {
            if (_floatingTextUiPools.Length == 0) return;
            spawner = new(source, _textUiMinInterval, (kind, at) => Take(_floatingTextUiPools[Math.Clamp(kind, 0, _floatingTextUiPools.Length - 1)], source, at));
            _generalUiSpawners[source] = spawner;
            _allGeneralUiSubSpawners.Add(spawner);
        }
        spawner.Push(channel, new(content, color, position, variant));
    }

    // ---- taking them back ----

    /// <summary>Drops what an object still had to say, but for callouts. What shows already stays.</summary>
    public void RemoveAllRemainTextInQueue(SceneObject source)
    {
        _damgeTextSpawners.GetValueOrDefault(source)?.ClearWaitingTexts();
        _generalUiSpawners.GetValueOrDefault(source)?.ClearWaitingTexts();
        _waiting.RemoveAll(waiting => waiting.Tally.Source == source);
    }

    /// <summary>The widget leaves, and takes its messages with it.</summary>
    public void HideUiTexts(SceneObject source) => _generalUiSpawners.GetValueOrDefault(source)?.Dispose();

    public void DestroyAllSynercyTextFromSource(SceneObject source)
    {
        if (!_synercyTextSpawners.Remove(source, out var spawner)) return;
        _allSynercySubSpawners.Remove(spawner);
        spawner.Dispose();
    }

    public void DestroyAllSynercyTexts()
    {
        foreach (var spawner in _allSynercySubSpawners) spawner.Dispose();
        _allSynercySubSpawners.Clear();
        _synercyTextSpawners.Clear();
    }

    // ---- every frame ----

    // The youngest first, so that those which are over can leave on the way.
    protected override void OnUpdate()
    {
        PlaceNext();
        for (var i = _allSubSpawners.Count - 1; i >= 0; i--)
        {
            var spawner = _allSubSpawners[i];
            spawner.Update();
            if (!spawner.IsSourceDestroyed) continue;
            spawner.Dispose();
            _damgeTextSpawners.Remove(spawner.Source);
            _allSubSpawners.RemoveAt(i);
        }
        var budget = _maxSynercyAtAFrame;
        for (var i = _allSynercySubSpawners.Count - 1; i >= 0; i--)
        {
            var spawner = _allSynercySubSpawners[i];
            budget -= spawner.Update(budget);
            if (!spawner.IsSourceDestroyed) continue;
            spawner.Dispose();
            _synercyTextSpawners.Remove(spawner.Source);
            _allSynercySubSpawners.RemoveAt(i);
        }
        for (var i = _allGeneralUiSubSpawners.Count - 1; i >= 0; i--)
        {
            var spawner = _allGeneralUiSubSpawners[i];
            spawner.Update();
            if (!spawner.IsSourceDestroyed) continue;
            spawner.Dispose();
            _generalUiSpawners.Remove(spawner.Source);
            _allGeneralUiSubSpawners.RemoveAt(i);
        }
    }
}
