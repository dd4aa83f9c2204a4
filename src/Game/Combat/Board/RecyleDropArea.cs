/*
 * Takes dropped gears, books their value at once in a RecycleProgress and lets the bar catch up.
 * Drop calls AddValue and then ContinueProgress, which turns the booked value into segments and
 * marks the bar dirty. OnLateUpdate makes one paused sequence of the segments and starts the
 * queued sequences one at a time. Level, Value and the charges can therefore be ahead of what the
 * view shows, and UntoldLevels counts the levels between. OnRecycleFullCompleteEvent is raised
 * from the sequence, once the bar has run full.
 */
namespace Game.Combat;

/// <summary>
/// The bin. Whatever is dropped here is gone and fills a bar; each full bar is a free reroll. What counts is booked at once,
/// the bar runs behind it.
/// </summary>
public class RecyleDropArea : DropArea
{
    // Bar lengths a second.
    const float ProgressBarSpeed = 2, DelayWhenReachFull = .5f;
    const float PuffStrength = .2f, PuffDuration = .2f;

    /// <summary>
    /// Segments that are booked but not yet part of a sequence. UpdateProgressBar empties the list.
    /// </summary>
    readonly List<RecycleProgress.Segment> _animationDatas = [];
    /// <summary>
    /// Paused sequences in the order of their booking. OnLateUpdate starts the next only when none
    /// is running.
    /// </summary>
    readonly Queue<Sequence> _sequences = new();
    RecycleProgress _progress = null!;
    Gear? _previewing;
    bool _dirty, _isAnimating;

    public required CounterDropArea CounterDropArea { get; init; }
    /// <summary>It shows only when these hold.</summary>
    public IReadOnlyList<LockConditionData> UnlockConditions { get; set; } = [];
    public required RecycleView View { get; init; }
    public FeedbackPlayer? DropGearFeedback { get; init; }
    public FeedbackPlayer? FullRequireFeedback { get; init; }
    public FeedbackPlayer? ClickShowTooltipFeedback { get; init; }
    public Particles? SuckingVFX { get; init; }
    /// <summary>Don't take over what a saved run left.</summary>
    public bool DoNotLoadSave { get; set; }

    /// <summary>The bar has shown a full level.</summary>
    public event Action? OnRecycleFullCompleteEvent;
    public event Action? OnFreeRerollChargeRefilledEvent;

    public int Level => _progress.Level;
    public float Value => _progress.Value;
    public float TargetValue => _progress.TargetValue;
    public bool CanProduceFreeReroll => _progress.IsFull;
    public int FreererollRemainCharges => _progress.RemainCharges;
    public int FreererollTotalCharges { get; private set; } = 2;
    /// <summary>Levels that are booked while the bar hasn't told of them yet: a saved run must not lose them.</summary>
    public int UntoldLevels { get; private set; }
    /// <summary>What gears will bring that have left the shelf and fly here.</summary>
    public float ValueOnItsWay => Object.Children.Sum(static child => child.Exists() && child.Get<Gear>() is { } gear ? gear.GearData.RecycleValue : 0);
    /// <summary>Seconds for which the bin looks busy.</summary>
    public float TimeEffectLast { get; set; }

    public override bool CanAccept(DragDropHandler handler) => handler.Object.Get<Gear>() is not null;

    /// <summary>
    /// The value is booked before the gear is taken off the shelf and destroyed, since it is read
    /// from the gear's data. A handler without a gear changes nothing but the tooltip's delay.
    /// </summary>
    public override void Drop(DragDropHandler handler)
    {
        DelayTooltip();
        if (handler.Object.Get<Gear>() is not { } gear) return;
        Globals.TrackGearOutcome(gear.GearData.Id, 1, "recycle");
        gear.SetState(GearState.Destroyed);
        DropGearFeedback?.Play();
        AddValue(gear.GearData.RecycleValue);
        ContinueProgress();
        CounterDropArea.Remove(handler);
        CounterDropArea.SafeRefreshItemPositions();
        // The dragged gear is static state; left as it is, it would point at a destroyed gear.
        if (Gear.DraggingGear == gear) Gear.DraggingGear = null;
        gear.Object.Destroy();
        DefaultSoundConfig.PlaySound("UI_Recycle");
    }

    public override void OnHover(DragDropHandler handler) => View.ShowHover(FreererollRemainCharges > 0);
    public override void OnExit(DragDropHandler handler) => View.ShowHover(false);

    public override void OnClick()
    {
        if (!CanShowToolTip) return;
        ClickShowTooltipFeedback?.Play();
        CoolDownShowTooltip("BATTLE/Recycle", Texts.Get("BATTLE/Title_Recycle"), TooltipType.Right);
    }

    /// <summary>As if the player had dropped it here.</summary>
    public void AutoRecycleGear(SceneObject gear)
    {
        if (gear.Get<DragDropHandler>() is { } handler) Drop(handler);
    }

    /// <summary>
    /// Only adds to the value. Levels are filled, and the bar moves, with the next
    /// ContinueProgress.
    /// </summary>
    public void AddValue(float value) => _progress.Value += value;

    public void ContinueProgress()
    {
        // With targets 10, 15 and 20, a value of 27 and two charges, the bar runs from where it is
        // to full, from empty to full, and from empty to 2 of 20, a tenth. Both charges are spent
        // and two levels are untold.
        foreach (var segment in _progress.Continue(View.Progress))
        {
            _animationDatas.Add(segment);
            if (!segment.CompletesLevel) continue;
            UntoldLevels++;
            FullRequireFeedback?.Play();
        }
        View.ShowPreview(null);
        TimeEffectLast = 1;
        _dirty = true;
    }

    /// <summary>
    /// Sets the charges that are left and the total alike, where a refill adds only to those that
    /// are left. A value that waited for a charge stays waiting until ContinueProgress is called,
    /// as WorldUI does when the bag has opened.
    /// </summary>
    public void ResetFreeRerollCharge(int charges)
    {
        _progress.RemainCharges = FreererollTotalCharges = charges + ExtraCharges;
        UpdateChargeText();
    }

    public void RefillFreeRerollCharge(int amount)
    {
        _progress.RemainCharges += amount;
        UpdateChargeText();
        // A full bar may have waited for a charge, so the new ones are spent on it at once.
        ContinueProgress();
        OnFreeRerollChargeRefilledEvent?.Invoke();
    }

    /// <summary>What an advert gives.</summary>
    public static int GetRewardedCharges() => Globals.LevelCount > 0 ? Globals.Level.RecycleChargeByAds : 0;
    public static bool IsPremium() => Globals.PlayerInfo.IsRecyclePremium();

    public void CheckChargeView()
    {
        // IsUnlimited is set first, because it decides whether levels cost charges and whether the
        // value counts as waiting. The view learns of premium before the charges are shown.
        _progress.IsUnlimited = IsPremium();
        View.ShowPremium(_progress.IsUnlimited);
        UpdateChargeText();
    }

    public void UpdateChargeText() => View.ShowCharges(_progress.RemainCharges, _progress.IsFull);
    public void UpdateText() => View.ShowValue(_progress.Value, _progress.TargetValue, isWaiting: _progress.RemainCharges <= 0 && !_progress.IsUnlimited);

    /// <summary>A gear hovers here in this frame.</summary>
    public void Preview(Gear gear) => _previewing = gear;
    /// <summary>New gears come out of the bin.</summary>
    public void SetGearPositionHere(Gear gear) => gear.Object.WorldPosition = Object.WorldPosition;
    public void PlaysuckingVFX() => SuckingVFX?.Play();

    /// <summary>For testers.</summary>
    public void TestPunchScale() => PunchScale();

    protected override void OnCreate() => _progress = new(Database.RecycleValues);

    protected override void OnEnable() => Object.Active = FeatureLockConditionResolver.Resolve(UnlockConditions);

    protected override void OnStart()
    {
        // Level, value and charges come from the save. The total is never less than what is left:
        // with 5 left, 2 a wave and none extra, it is 5.
        if (!DoNotLoadSave && CombatSaveManager.HasSave && CombatSaveManager.Load() is { } save)
        {
            (_progress.Level, _progress.Value, _progress.RemainCharges) = (save.RecycleLevel, save.RecycleValue, save.RecycleFreererollRemainCharges);
            // No later wave sets the total any more.
            FreererollTotalCharges = Math.Max(_progress.RemainCharges, (Globals.LevelCount > 0 ? Globals.Level.RecycleFreeChargePerWave : 0) + ExtraCharges);
        }
        // Has to come before UpdateText and ContinueProgress, which both depend on IsUnlimited.
        CheckChargeView();
        UpdateText();
        // What was on its way may have filled it.
        if (CanProduceFreeReroll) ContinueProgress();
        else RunBar(0, _progress.Share).Link(this);
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        // Whoever hovers must call Preview again in each frame; the gear is forgotten right after
        // it is shown, so the text goes away by itself.
        View.ShowPreview(_previewing?.GearData.RecycleValue);
        _previewing = null;
        // Zero still passes, so that one more step takes the time below zero and turns the sparks
        // off.
        if (TimeEffectLast >= 0)
        {
            TimeEffectLast -= Time.Delta;
            View.ShowBusy(TimeEffectLast > 0 && FreererollRemainCharges > 0);
        }
        // However often ContinueProgress was called since the last update, the segments end up in
        // one sequence.
        if (_dirty) UpdateProgressBar();
        if (_isAnimating || !_sequences.TryDequeue(out var next)) return;
        _isAnimating = true;
        next.OnEnd(() => _isAnimating = false).Resume();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Tween.Kill(this);
    }

    /// <summary>
    /// Rounded down, so 1.9 gives one more charge. Without a first player it is 0.
    /// </summary>
    static int ExtraCharges => (int)MathF.Floor(Globals.GetPlayerUnit(1)?.StatHolder.GetValue(StatName.RecycleUseCount) ?? 0);

    void UpdateProgressBar()
    {
        _dirty = false;
        var sequence = new Sequence();
        foreach (var segment in _animationDatas)
        {
            // A completing segment holds the value from before the level was taken off, so the
            // text can read 27 of 10 while the bar fills. The last segment shows what remains.
            sequence.Then(() => View.ShowValue(segment.CompletesLevel ? Math.Max(segment.Value, segment.FullValue) : segment.Value, segment.FullValue, isWaiting: false));
            var run = RunBar(segment.Start, segment.End);
            sequence.Append(run);
            if (!segment.CompletesLevel) continue;
            // The punch begins about .07 seconds before the bar is full, or with the run itself if
            // that is shorter, so it can't begin before its own segment.
            sequence.InsertCall(sequence.Duration - Math.Min(run.Duration, PuffDuration / 3), PunchScale);
            sequence.Then(() =>
            {
                // Counted down before the event, so that listeners no longer find this level among
                // the untold ones.
                UntoldLevels--;
                OnRecycleFullCompleteEvent?.Invoke();
            });
            sequence.Wait(DelayWhenReachFull);
            // After the pause the texts start over with the next level's target. The charges come
            // from the segment, since the live count may already include levels that the bar has
            // yet to show.
            sequence.Then(() =>
            {
                View.ShowValue(0, segment.TargetValue, isWaiting: false);
                View.ShowCharges(segment.Charges, isFull: false);
            });
        }
        _animationDatas.Clear();
        // At the end the texts take the live values again. The sequence stays paused until
        // OnLateUpdate takes it from the queue.
        sequence.Id(this).Link(this).Unscaled().OnDone(() =>
        {
            UpdateText();
            UpdateChargeText();
        }).Pause();
        _sequences.Enqueue(sequence);
    }

    void PunchScale() => Tween.PunchScale(View.Model, PuffStrength, PuffDuration, vibrato: 2, elasticity: 0).Link(this);

    /// <summary>
    /// The time grows with the distance: a whole bar takes half a second, a tenth takes .05.
    /// </summary>
    Tween RunBar(float from, float to) => Tween.Value(from, to, MathF.Abs(to - from) / ProgressBarSpeed, value => View.Progress = value);
}
