/*
 * Shows the season's points as a bar with three faces: progress within a level, a box being
 * filled, or a full bar with a star when nothing is left. Current works out the face from the
 * payload through BattlePassService, and Show writes it to the labels, icons and bar. ForceReset
 * jumps straight to that state, also on enabling, while SetDisplayValueOffset rebuilds the state
 * before a change and lets Animate run from there. Both kill the tween on imageFill before they
 * draw, and an animation ends by showing Current again.
 */
namespace Game.BattlePass;

/// <summary>The season's bar: how far the level is, and after the last one the box that is being filled.</summary>
public sealed class BattlePassCurrencyView : Component, IResourceReturnValueUI
{
    const float Duration = .5f;

    /// <param name="Level">0 when there is nothing left to fill.</param>
    /// <param name="IsBox">The levels are complete, and a box is being filled.</param>
    public readonly record struct State(int Level, int Progress, int Needed, bool IsBox = false)
    {
        /// <summary>
        /// A Needed of 0 is divided as 1, and the clamp keeps surplus points inside the bar: 30 of
        /// 120 gives .25, 150 of 120 gives 1.
        /// </summary>
        public float Fill => Math.Clamp((float)Progress / Math.Max(1, Needed), 0, 1);
    }

    readonly Label textLevel = new("", Style.Caption with { Size = 56 }) { Y = 4, Wraps = false }, textProgress = new("", Style.Heading with { Size = 40 }) { Rect = new(512, 14, 176, 56), Wraps = false };
    readonly UiObject levelMaxObject = new Image("star", 70) { Y = 4 }, _box = new Image("package", 84) { Y = 4 };
    readonly ProgressBar imageFill = new(Tone.Gold) { Rect = new(116, 26, 390, 34) };
    /// <summary>
    /// The point total last drawn or animated to. SetDisplayValueOffset compares with it, so that a
    /// total already on screen doesn't run a second time.
    /// </summary>
    int lastPoint;

    /// <summary>Whether points that are shown already need no animation.</summary>
    public bool shouldCompareLastPoint { get; set; } = true;

    public static UiObject Build()
    {
        var view = new BattlePassCurrencyView();
        var level = new UiObject("Level", static (c, box) => c.Block(box, Tone.Gold, 52, 8)) { Anchor = Anchor.Left, Pivot = new(.5f), X = 44, Y = 2, Size = new(108), Children = [view._box, view.textLevel, view.levelMaxObject] };
        var knock = new FeedbackPlayer { TweenStep.PunchScale(.2f, .2f) };
        level.Add(knock);
        return new Panel("Points", static (c, box) => c.Panel(box, 46))
        {
            Size = new(700, 92),
            // New points fly here.
            Components = [view, new ResourceReturnUI(ReturnUIType.Currency, ResourceId.BattlePassPoint) { _autoGetCurrencyId = false, Target = level, _hitFeedback = knock }],
            Children = [level, view.imageFill, view.textProgress],
        };
    }

    /// <summary>What a bar shows now.</summary>
    public static State Current(BattlePassPayload payload)
    {
        // While levels remain, the out value is the level being worked on, and the progress is
        // counted within that level.
        if (!BattlePassService.IsMaximumLevel(out _, out var stage))
        {
            var (progress, needed) = BattlePassService.GetPoint(payload, stage);
            return new(stage, progress, needed);
        }
        // Boxes count only with a paid track. Without one the bar stays full at the size of the
        // last level, and level 0 brings up the star.
        if (!BattlePassService.OwnsPaidTrack(payload)) return Full(BattlePassService.LevelsOf(payload)[^1].BP_Count);
        var (box, (filled, size)) = (BattlePassService.CurrentExtraStage(payload), BattlePassService.GetExtraPoint(payload));
        if (!IsLastBox(payload, box)) return new(box, filled, size, IsBox: true);
        // The last box has no successor, so surplus points are cut off: 130 of 100 reads 100/100
        // until it is claimed, then the star takes over.
        return payload.HasExtraClaimed(box) ? Full(size) : new(box, Math.Min(filled, size), size, IsBox: true);
    }

    /// <summary>Shows the points as they are.</summary>
    public void ForceReset()
    {
        // A tween still running would go on writing the bar and its text over what Show sets
        // below.
        Tween.Kill(imageFill);
        if (!BattlePassService.TryGetPayload(out var payload)) return;
        lastPoint = BattlePassService.Points;
        Show(Current(payload));
    }

    /// <summary>Lets the bar run from where it was before a change.</summary>
    /// <param name="value">The change, which has already happened.</param>
    public void SetDisplayValueOffset(int value)
    {
        // Only the size of the change counts, not its sign. As it has already happened, now -
        // change is the total from before it.
        var (now, change) = (BattlePassService.Points, Math.Abs(value));
        if (value == 0 || (now == lastPoint && shouldCompareLastPoint)) return;
        Tween.Kill(imageFill);
        (lastPoint, shouldCompareLastPoint) = (now, true);
        // Asked with the old total, so points that complete the last level still run as a level
        // and not as a box. Without a payload neither branch draws.
        if (BattlePassService.IsMaximumLevel(now - change, out var payload, out var stage)) AnimateBoxes(payload, change);
        else if (payload is not null)
        {
            var (before, after) = (BattlePassService.GetPoint(now - change, payload, stage), BattlePassService.GetPoint(payload, stage));
            Animate(payload, new(stage, before.Progress, before.Needed), new(stage, after.Progress, after.Needed), BattlePassService.CurrentStage(payload, payload.PrePoint) != stage);
        }
    }

    protected override void OnEnable() => ForceReset();

    void AnimateBoxes(BattlePassPayload payload, int change)
    {
        // Points that went into the levels never reached the boxes, hence the floor: with 40 extra
        // points after a change of 100, the boxes start from 0.
        var (points, extraBefore) = (payload.ExtraPoint, Math.Max(0, payload.ExtraPoint - change));
        var (before, after) = (BattlePassService.GetExtraPoint(payload, extraBefore), BattlePassService.GetExtraPoint(payload, points));
        var (stageBefore, stage) = (BattlePassService.CurrentExtraStage(payload, extraBefore), BattlePassService.CurrentExtraStage(payload, points));
        // Nothing moves any more.
        if (!BattlePassService.OwnsPaidTrack(payload) || (stage == stageBefore && (IsLastBox(payload, stage) || before.Progress > before.Needed))) Show(Current(payload));
        else Animate(payload, new(stageBefore, before.Progress, before.Needed, IsBox: true), new(stage, after.Progress, after.Needed), stage != stageBefore);
    }

    /// <param name="wraps">Whether the bar is filled on the way, and begins anew.</param>
    void Animate(BattlePassPayload payload, State before, State after, bool wraps)
    {
        Show(before);
        // The target is measured against the old size. If the sizes differ, the next line forces a
        // wrap, since one run can't count in two sizes.
        var (from, to) = (before.Fill, Math.Clamp((float)after.Progress / Math.Max(1, before.Needed), 0, 1));
        wraps |= before.Needed != after.Needed;
        if (!wraps)
        {
            Run(to, Duration, after.Needed, Finish);
            return;
        }
        // Both parts at the same speed.
        var first = (1 - from) / Math.Max(.001f, to + 1 - from) * Duration;
        // From .6 to .2 of the next bar is .4 + .2 of the way, so of .5 seconds the first part
        // takes about .33 and the second .17.
        Run(1, first, before.Needed, () =>
        {
            // Run starts from what is shown, so the bar has to be emptied before the second part.
            imageFill.Shown = 0;
            Run(to, Duration - first, after.Needed, Finish);
        });

        // The animated text is cut down to whole points and the icons stay as they were before, so
        // the end state is drawn afresh from the payload.
        void Finish() => Show(Current(payload));
    }

    void Run(float to, float duration, int needed, Action then) => Tween.To(imageFill, static bar => bar.Shown, (bar, value) =>
    {
        bar.Shown = value;
        textProgress.Text = $"{Math.Min(needed, (int)(needed * value))}/{needed}";
    }, to, duration).Unscaled().OnDone(then);

    void Show(State state)
    {
        (textLevel.Active, levelMaxObject.Active, _box.Active) = (state.Level > 0, state.Level == 0, state.IsBox);
        textLevel.Text = $"{state.Level}";
        textProgress.Text = $"{state.Progress}/{state.Needed}";
        imageFill.Shown = state.Fill;
    }

    static State Full(int size) => new(0, size, size);
    /// <summary>
    /// Needs at least one extra level. Callers get here only once a paid track is known to be
    /// owned.
    /// </summary>
    static bool IsLastBox(BattlePassPayload payload, int stage) => stage == BattlePassService.ExtraLevelsOf(payload)[^1].Pass_Level;
}
