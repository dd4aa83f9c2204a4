/*
 * Plays the numbers of the gears and calls back when the show ends by itself or is skipped. Run
 * drops an earlier show and starts InternalRun, which readies the gears, counts the links between
 * them and hands both to Show. Show goes through groups of equal buff count: PlayNoBuff writes the
 * final number at once, while PlayHasBuff climbs to it in a task of its own. Both share the
 * growing text scale and the rising pitch. Dispose cancels without calling back.
 */
namespace Game.Combat;

/// <summary>
/// Shows what the bag is worth before a fight: each gear its power, the weakest first, and those that neighbours help step by
/// step, ever faster.
/// </summary>
public sealed class GearSynercyPhase(SynercyPhaseData? data = null) : IDisposable
{
    const int StartsInAFrame = 4, InFront = 10;
    const float Fade = .1f;
    const double LastLook = 1;

    readonly SynercyPhaseData _data = data ?? new();
    RisingScale _scale = new();
    /// <summary>
    /// Not null only while a show is running; Skip relies on that.
    /// </summary>
    CancellationTokenSource? _cts;
    List<Gear> _gears = [];
    List<GearStats> _playedGears = [];
    float _currentTextScale, _currentDelayBetweenBuff, _currentDelayBetweenGear;
    Action? _onCompleted;

    /// <param name="onCompleted">Called once, unless the show is cancelled.</param>
    public void Run(IEnumerable<Gear> gears, Action onCompleted)
    {
        // The earlier show's callback is replaced below without being called.
        Dispose();
        (_gears, _playedGears, _onCompleted, _cts, _scale) = ([.. gears], [], onCompleted, new(), new());
        // Taken now, because the field may be replaced or null by the time the task uses it.
        var token = _cts.Token;
        Frame.Run(() => InternalRun(token));
    }

    /// <summary>Ends the show at once, as if it had been seen.</summary>
    public void Skip()
    {
        if (_cts is null) return;
        Dispose();
        Complete();
    }

    /// <summary>
    /// May be called repeatedly, and leaves the callback uncalled, which is what FightPhase needs
    /// when it breaks a wave off.
    /// </summary>
    public void Dispose()
    {
        _cts?.Cancel();
        _cts?.Dispose();
        _cts = null;
    }

    async Task InternalRun(CancellationToken token)
    {
        // Without gears there is nothing to show, and the callback comes without the last look.
        if (_gears.Count > 0)
        {
            if (FloatingTextSpawner.Instance is { } texts)
            {
                texts.DestroyAllSynercyTexts();
                texts.SynercySound = _data.SynercySound == "" ? null : Audio.Find(_data.SynercySound);
            }
            await Show(Prepare(), CountBuffs(_gears[0].Bag!.ContentDropArea.GetSynercyDatas()), token);
            await Frame.Seconds(LastLook, token);
        }
        // Cleared before the callback, so that a later Skip finds no show to end.
        _cts?.Dispose();
        _cts = null;
        Complete();
    }

    /// <summary>
    /// The field is emptied before the call, so a callback that starts a new Run keeps the callback
    /// it has just set.
    /// </summary>
    void Complete()
    {
        var call = _onCompleted;
        _onCompleted = null;
        call?.Invoke();
    }

    async Task Show(List<GearStats> stats, Dictionary<SceneObject, int> buffs, CancellationToken token)
    {
        var total = stats.Count(gear => buffs.ContainsKey(gear.Object));
        (_currentTextScale, var shownBuffed, var started) = (0, 0, 0);
        SetDelays(0);
        // Grouping and sorting keep the order within a group, so the weakest still comes first
        // there. Buff counts 2, 0, 1, 0 give three groups: both gears with 0, then the one with 1,
        // then the one with 2.
        var groups = stats.GroupBy(gear => buffs.GetValueOrDefault(gear.Object)).OrderBy(static group => group.Key).ToList();
        for (var i = 0; i < groups.Count; i++)
        {
            // The delay is read before SetDelays changes it, so the pause after a group keeps the
            // pace from before that group.
            var (group, count, delay) = (groups[i], groups[i].Key, _currentDelayBetweenGear);
            if (count > 0) SetDelays((float)++shownBuffed / total);
            foreach (var gear in group)
            {
                if (!gear.Exists()) continue;
                // Comes before the gear joins _playedGears, so it doesn't fade itself.
                Dim(gear);
                // Not awaited, so that all gears of a group climb side by side.
                if (count > 0) _ = Frame.Run(() => PlayHasBuff(gear, count, token));
                else PlayNoBuff(gear);
                _playedGears.Add(gear);
                // After every fourth start the loop waits a frame, which spreads the work of a
                // large group.
                if (++started < StartsInAFrame) continue;
                await Frame.Next(token);
                started = 0;
            }
            if (count > 0)
            {
                // The steps of a gear with 3 buffs fall at 0, 1 and 2 delays, so waiting 2 delays
                // reaches the last one.
                await Frame.Seconds(_currentDelayBetweenBuff * (count - 1), token);
                started = 0;
            }
            if (i < groups.Count - 1) await Frame.Seconds(delay, token);
        }
    }

    void SetDelays(float progress)
    {
        _currentDelayBetweenBuff = _data.DelayBetweenBuffed * _data.DelayBetweenBuffedCurve.At(progress);
        _currentDelayBetweenGear = _data.DelayBetweenGears * _data.DelayBetweenGearCurve.At(progress);
    }

    /// <summary>The weakest first.</summary>
    List<GearStats> Prepare()
    {
        var stats = new List<GearStats>();
        foreach (var gear in _gears)
        {
            gear.Object.GetInChildren<GearStatusVFX>()?.ResetScale();
            gear.Object.GetInChildren<NewGearAppearCheck>()?.OffCompletely();
            if (gear.Object.GetInChildren<GearSynercyStars>() is { } stars)
            {
                stars.ClearEffects();
                stars.Fetch();
            }
            if (!gear.IsFloatable())
            {
                Tween.To(gear.Renderer, static renderer => renderer.Opacity, static (renderer, opacity) => renderer.Opacity = opacity, _data.SupportGearAlpha, Fade);
                gear.Object.GetInChildren<GearShadow>()?.Hide();
            }
            if (gear.Object.GetInChildren<GearStats>() is { } own) stats.Add(own);
        }
        // A gear whose main figure isn't damage counts as 0 and so comes to the front.
        return [.. stats.OrderBy(static gear => Hit(gear).With)];
    }

    static Dictionary<SceneObject, int> CountBuffs(IReadOnlyList<BagSynercyMap.Data> links)
    {
        var counts = new Dictionary<SceneObject, int>();
        foreach (var link in links)
        {
            // A source that targets itself credits the giver. Two links to the same receiver make
            // 2, which becomes its number of steps.
            var receiver = (link.Source.IsTargetSelf() ? link.ItemGiven : link.ItemReceived).Transform;
            counts[receiver] = counts.GetValueOrDefault(receiver) + 1;
        }
        return counts;
    }

    void Dim(GearStats next)
    {
        foreach (var played in _playedGears)
            if (played.Exists()) played.ReduceAlphaCpText(_data.CpTextAlphaReduce, _data.CpTextMinAlphaAlpha, Fade);
        next.SetAlphaCpText(1, Fade);
    }

    /// <summary>As its card tells it, and as the fight will show it.</summary>
    static (float With, float Without) Hit(GearStats gear) => GearFigures.Of(gear.Gear, gear.Gear.GearData) is { Main: GearFigures.Kind.Damage, Value: var hit } ? hit : default;

    void PlayNoBuff(GearStats gear)
    {
        // A gear without damage shows no number and leaves the text scale as it is.
        if (Hit(gear) is not { With: > 0 and var hit }) return;
        _currentTextScale += _data.CpTextScaleIncrease;
        gear.ShowCpUi(true);
        gear.UpdateCpText(hit, 0);
        gear.ScaleTextUp(_currentTextScale * gear.InitialCpScale);
        Answer(gear);
    }

    async Task PlayHasBuff(GearStats gear, int steps, CancellationToken token)
    {
        if (Hit(gear) is not { With: > 0 and var power, Without: var plain }) return;
        var sizes = new float[steps];
        for (var i = 0; i < steps; i++) sizes[i] = ViewRng.Range(.5f, 1);
        // Random shares make the climb uneven. From 10 to 40 with shares .5 and 1, the first step
        // shows 10 + 30 * .5 / 1.5 = 20 and the last one 40.
        var (sum, reached) = (sizes.Sum(), 0f);
        gear.ShowCpUi(true);
        gear.UpdateCpText(plain, 0);
        Raise(gear, InFront);
        try
        {
            _currentTextScale += _data.CpTextScaleIncrease;
            // Worked out before the first wait, as other gears raise the shared scale meanwhile.
            // Steps is at least 1 here, since Show sends only gears with buffs.
            var growth = gear.InitialCpScale * _currentTextScale / steps;
            for (var i = 0; i < steps; i++)
            {
                reached += sizes[i];
                // The last step takes the power itself, so no rounding is left in the final
                // number.
                var shown = i == steps - 1 ? power : plain + (power - plain) * Math.Clamp(reached / sum, 0, 1);
                gear.UpdateCpText(shown, shown - plain);
                gear.ScaleTextUp(growth * (i + 1));
                Answer(gear);
                await Frame.Seconds(_currentDelayBetweenBuff, token);
            }
        }
        finally
        {
            // Also reached when the show is cancelled, or a skipped gear would stay in front of
            // the others.
            if (gear.Exists()) Raise(gear, -InFront);
        }
    }

    /// <summary>
    /// Adds to the present order, so each raise needs its opposite afterwards.
    /// </summary>
    static void Raise(GearStats gear, int by)
    {
        if (gear.Object.Get<Gear>() is { } owner) owner.Renderer.Order += by;
        gear.IncreaseSortingOrderText(by);
    }

    /// <summary>It nods, a step higher each time.</summary>
    void Answer(GearStats gear)
    {
        gear.Object.Get<Gear>()?.SynercyBuffedFeedback?.Play();
        DefaultSoundConfig.PlaySound("UI_Text_Tick", pitch: _scale.Next(1, Time.UnscaledNow));
    }
}
