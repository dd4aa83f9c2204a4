/*
 * Plays the show of links between one gear and its neighbours. PlayEffects stops the previous show
 * and starts RunEffects, which sorts the links by who gains and plays them group by group through
 * thrown or self effects and floating texts. Timed steps go through Begin, so a later show can
 * stop them, and each effect object goes through Create, so ClearEffects can destroy it. The
 * profile supplies templates, durations and eases.
 */
namespace Game.Combat;

/// <summary>After a gear was placed, shows what it and its neighbours do for each other: lights fly, and words say it.</summary>
public class GearSynercyEffectManager : Component
{
    const float JumpPower = 1.5f, StayAfterArrival = .033f, StartDelayOfSelfSynergy = .1f;

    /// <summary>From here a text rises as far as the bag's numbers, which would cut it off.</summary>
    static readonly float HighestText = RunLayout.At(0, 800).Y;

    readonly List<SceneObject> _cacheVfxs = [];
    readonly List<Work> _routines = [];
    // Since the last drop: five neighbours that do the same say it once.
    readonly HashSet<string> _said = [];
    GearSynercyStars? _showing;

    public GearSynercyEffectProfile Profile { get; init; } = DataAsset.Get<GearSynercyEffectProfile>("Resources/GearSynercyEffectProfile");

    /// <param name="sequenceOther">One throw after the other instead of all together.</param>
    public void PlayEffects(IBagGridItem mainItem, IReadOnlyList<BagSynercyMap.Data> synercyData, bool sequenceOther, FeedbackPlayer? mmFeedback, float timeScale)
    {
        FloatingTextSpawner.Instance?.DestroyAllSynercyTextFromSource(mainItem.Transform);
        // Stops the old show's waiting steps, or their words would mix with the new ones. Effects
        // already in flight are left to their tweens.
        foreach (var routine in _routines) routine.Stop();
        _routines.Clear();
        _said.Clear();
        Announce(mainItem.Transform.Get<GearSynercyStars>());
        Begin(() => RunEffects(mainItem, synercyData, sequenceOther, mmFeedback, timeScale));
    }

    public void ClearEffects()
    {
        foreach (var vfx in _cacheVfxs) if (vfx.Exists()) vfx.Destroy();
        _cacheVfxs.Clear();
        Tween.Kill(this);
    }

    protected override void OnDestroy() => ClearEffects();

    async Task RunEffects(IBagGridItem mainItem, IReadOnlyList<BagSynercyMap.Data> synercyData, bool sequenceOther, FeedbackPlayer? mmFeedback, float timeScale)
    {
        if (Profile.InitialDelay > 0) await Frame.Seconds(Profile.InitialDelay);
        // Sorted by who gains. With a skill that targets its own gear, the giver gains, so the
        // flight runs from ItemReceived to ItemGiven; otherwise it runs from giver to receiver. A
        // main gear with a self-targeting skill and one partner thus gets one flight from that
        // partner to itself, in mainBuffSelf.
        List<EffectData> mainBuffOthers = [], mainBuffSelf = [], mainEffectOthers = [], mainReceiveFromOthers = [];
        foreach (var data in synercyData)
        {
            var isMain = data.ItemGiven == mainItem;
            // It always flies to whoever gains, and the words stand there.
            if (data.Source.IsTargetSelf()) (isMain ? mainBuffSelf : mainEffectOthers).Add(Flight(data, data.ItemReceived, data.ItemGiven));
            else (isMain ? mainBuffOthers : mainReceiveFromOthers).Add(Flight(data, data.ItemGiven, data.ItemReceived));
        }
        // What the main gear gives is waited for; the two self groups then start together without
        // a wait, and what it receives comes last.
        await ShowEffectBuffOthers(mainBuffOthers, sequenceOther, mmFeedback, timeScale);
        ShowEffectBuffSelf(mainBuffSelf, timeScale);
        ShowEffectBuffSelf(mainEffectOthers, timeScale);
        // The feedback plays once for the whole group, however many neighbours feed the main gear.
        if (mainBuffSelf.Count > 0) Begin(() => PlayFeedbackStarDrop(mmFeedback, timeScale));
        await ShowEffectBuffOthers(mainReceiveFromOthers, sequenceOther, mmFeedback, timeScale);
        // A show that is stopped early never gets here; the next PlayEffects lowers the flag
        // instead.
        Announce(null);
    }

    /// <summary>Hints of others wait while a gear has its show.</summary>
    void Announce(GearSynercyStars? stars)
    {
        // The old flag falls before the new one rises, so a gear that is shown twice in a row ends
        // up with it set.
        if (_showing.Exists()) _showing.InShowingSynercy = false;
        _showing = stars;
        if (_showing.Exists()) _showing.InShowingSynercy = true;
    }

    async Task ShowEffectBuffOthers(List<EffectData> datas, bool sequence, FeedbackPlayer? mmFeedback, float timeScale)
    {
        // An empty group costs no time and plays no feedback.
        if (datas.Count == 0) return;
        if (sequence)
        {
            foreach (var data in datas)
            {
                // The next throw starts only after this one's wait, and its words come in between.
                await ThrowSynercyVfx(data, timeScale);
                ShowSynercyBuffText(data, mmFeedback);
            }
            return;
        }
        // All throws start at once, so the feedback sounds here without waiting for any of them.
        // Each still has its own routine for its words.
        mmFeedback?.Play();
        foreach (var data in datas)
            Begin(async () =>
            {
                await ThrowSynercyVfx(data, timeScale);
                ShowSynercyBuffText(data, mmFeedback);
            });
        await Frame.Seconds(Profile.ThrowingDuration);
    }

    async Task ThrowSynercyVfx(EffectData data, float timeScale)
    {
        var thrown = Create(Profile.ThrownVfx, data.FromPosition);
        // The tween is not awaited. Words follow ThrowingDuration below, while the hit effects
        // follow the end of the movement, so the two durations can be tuned apart.
        _ = Tween.Jump(thrown, data.ToPosition, JumpPower, 1, Profile.ThrowingMovementDuration).Ease(Profile.ThrowingMovementEase).Speed(timeScale).OnDone(() =>
        {
            if (Profile.ThrownHitVfx != "") Create(Profile.ThrownHitVfx, data.ToPosition);
            if (Profile.ThrownRemainVfx != "") Create(Profile.ThrownRemainVfx, data.ToPosition);
            thrown.Destroy(StayAfterArrival);
        });
        await Frame.Seconds(Profile.ThrowingDuration * timeScale);
    }

    void ShowEffectBuffSelf(List<EffectData> datas, float timeScale)
    {
        foreach (var data in datas)
        {
            // The words appear at once, before the light sets off, and without feedback, which
            // RunEffects plays separately.
            ShowSynercyBuffText(data, null);
            Begin(() => CreateSelfSynercyVfx(data, timeScale));
        }
    }

    async Task CreateSelfSynercyVfx(EffectData data, float timeScale)
    {
        await Frame.Seconds(Profile.DelayBeforeSelfSynergy * timeScale);
        var vfx = Create(Profile.SelfSynergyVfx, data.FromPosition);
        // The id ties the flight to this component, which is how ClearEffects finds it.
        _ = Tween.Move(vfx, data.ToPosition, Profile.SelfSynergyMovementDuration).Ease(Profile.SelfSynergyMovementEase).Delay(StartDelayOfSelfSynergy).Speed(timeScale).Id(this).OnDone(() =>
        {
            if (Profile.SelfSynergyHitVfx != "") Create(Profile.SelfSynergyHitVfx, data.ToPosition);
            vfx.Destroy(StayAfterArrival);
        });
    }

    async Task PlayFeedbackStarDrop(FeedbackPlayer? mmFeedback, float timeScale)
    {
        await Frame.Seconds(Profile.SelfSynergyDuration * timeScale);
        mmFeedback.OrNull()?.Play();
    }

    void ShowSynercyBuffText(EffectData data, FeedbackPlayer? mmFeedback)
    {
        // The set is asked last, so an empty text or a vanished source does not use up the one
        // time a text may be said.
        if (data.FloatingText == "" || !data.Source.Exists() || !_said.Add(data.FloatingText)) return;
        FloatingTextSpawner.Instance?.CreateSynercyText(data.Source, data.FloatingText, new(data.ToPosition with { Y = Math.Min(data.ToPosition.Y, HighestText) }, data.Source.WorldZ), feedbacks: mmFeedback is null ? [] : [mmFeedback], variant: 1);
    }

    void Begin(Func<Task> routine)
    {
        // Finished routines are dropped here, so the list doesn't grow during a long show.
        _routines.RemoveAll(static old => old.IsDone);
        _routines.Add(Run(routine));
    }

    SceneObject Create(string template, Vector2 at)
    {
        _cacheVfxs.RemoveAll(static old => old.IsDestroyed);
        var vfx = Templates.Instantiate(template);
        vfx.WorldPosition = at;
        Scenes.Active.Root.Add(vfx);
        _cacheVfxs.Add(vfx);
        return vfx;
    }

    /// <summary>
    /// Places and text are read when the flight is built, after the initial delay; a gear that
    /// moves later does not bend its path.
    /// </summary>
    static EffectData Flight(BagSynercyMap.Data data, IBagGridItem from, IBagGridItem to) => new(PlaceOf(from), PlaceOf(to), to.Transform, data.Source.Skill.SynercyText);

    /// <summary>
    /// Without a bag, the item's own place in the world serves.
    /// </summary>
    static Vector2 PlaceOf(IBagGridItem item) => Globals.GetBag(1)?.ContentDropArea.GetWorldPositionOfItem(item) ?? item.Transform.WorldPosition;

    /// <summary>One flight.</summary>
    /// <param name="Source">To whom the words belong.</param>
    sealed record EffectData(Vector2 FromPosition, Vector2 ToPosition, SceneObject Source, string FloatingText);
}
