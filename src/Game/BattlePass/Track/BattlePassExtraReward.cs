/*
 * A button that shows how full the current box is and opens it. SetProgress takes over the
 * numbers, lets the bar run if they rose, and leaves titles, counts and badge to its local Finish.
 * A click goes to Open, which tries to claim through BattlePassService and reports either OnClaim
 * or, if nothing was claimed, OnOpenExtraReward. Until SetProgress has run once, clicks do
 * nothing.
 */
namespace Game.BattlePass;

/// <summary>The box below the last level: points that are left over fill it, and each time it is full it gives one find.</summary>
public sealed class BattlePassExtraReward : Button
{
    public const float RowHeight = 300;

    readonly Label textTitle = new("", Style.Heading with { Size = 44, Align = SKTextAlign.Left }) { Rect = new(250, 24, 480, 56), Wraps = false };
    readonly Label textDescription = new("", Style.Quiet with { Size = 32, Align = SKTextAlign.Left }) { Rect = new(250, 82, 590, 100), Vertical = VerticalAlign.Top };
    readonly Label textProgress = new("", Style.Caption with { Size = 30 }) { Rect = new(250, 198, 590, 42), Wraps = false };
    readonly ProgressBar imageFill = new(Tone.Gold) { Rect = new(250, 200, 590, 40) };
    readonly Note textRewardProgress = new("", 52) { Anchor = Anchor.TopRight, Position = new(-28, -24) };
    readonly Badge notifyObject = new() { Active = false };
    int extraStage, currentPoint, targetPoint;
    /// <summary>
    /// Null until the first SetProgress. A comparison with null is false, so the first showing is
    /// drawn at once and not animated.
    /// </summary>
    int? prevCurrentPosition;
    bool isClaimedReward;

    public BattlePassExtraReward() : base(Tone.Cream)
    {
        (Name, Radius) = ("Box", 44);
        Add(new UiObject("Picture", static (c, box) => c.Glow(box.MidX, box.MidY, 130, Palette.GoldLight)) { Rect = new(30, 36, 200, 200), Children = [new Image("package", 180) { IsLifted = true }] });
        foreach (var part in (UiObject[])[textTitle, textDescription, imageFill, textProgress, textRewardProgress, notifyObject]) Add(part);
        OnClick = Open;
    }

    /// <summary>One was opened.</summary>
    public Action? OnClaim { get; set; }
    /// <summary>The player wants to know what is inside.</summary>
    public Action? OnOpenExtraReward { get; set; }

    /// <summary>
    /// Combines the numbers of the last SetProgress with the payload as it is now: 80 of 100 is too
    /// little, 100 of 100 is enough, unless the last box was opened or the season has ended.
    /// </summary>
    public bool CanClaimedChest() => extraStage > 0 && currentPoint >= targetPoint && !isClaimedReward && BattlePassService.TryGetPayload(out var payload) && !payload.IsSessionEnded;

    /// <param name="isMaximumLevel">The last box was opened.</param>
    public void SetProgress(int stage, int currentProgress, int targetProgress, int totalChestClaimed, int totalChest, bool isMaximumLevel, float duration)
    {
        (extraStage, currentPoint, targetPoint, isClaimedReward, Interactable) = (stage, currentProgress, targetProgress, isMaximumLevel, !isMaximumLevel);
        var share = isMaximumLevel ? 1 : (float)currentProgress / Math.Max(1, targetProgress);
        // An earlier run is brought to its end first, so that two tweens don't write the same bar.
        Tween.Complete(imageFill);
        // Only a rise is animated. When a new box begins and the count falls from 100 to 20,
        // Finish sets the bar directly.
        if (currentProgress > prevCurrentPosition && duration > 0)
            Tween.To(imageFill, static bar => bar.Shown, (bar, value) =>
            {
                bar.Shown = value;
                textProgress.Text = $"{(int)MathF.Round(value * targetProgress)}/{targetProgress}";
            }, Math.Min(1, share), duration).OnDone(Finish);
        else Finish();
        prevCurrentPosition = currentProgress;

        void Finish()
        {
            imageFill.Shown = share;
            textProgress.Text = $"{(isMaximumLevel ? targetProgress : currentProgress)}/{targetProgress}";
            textTitle.Text = GlobalConfigs.BattlePassLocalizeExtraTitle(isMaximumLevel);
            // Counts the boxes still to be opened: 3 claimed of 10 reads 7/10.
            textRewardProgress.Text = isMaximumLevel ? Texts.Get("BATTLE/Button_BuySlot_Maxed") : $"{totalChest - totalChestClaimed}/{totalChest}";
            // Works from the fields, which SetProgress has set before Finish can run.
            notifyObject.Active = CanClaimedChest();
            if (!BattlePassService.TryGetPayload(out var payload)) return;
            var season = BattlePassService.SeasonOf(payload);
            textDescription.Text = isMaximumLevel ? season.Extra_Reward_Max_Description : season.Extra_Reward_Description;
        }
    }

    // Nothing to open before it was shown for the first time.
    void Open()
    {
        if (prevCurrentPosition is null) return;
        // The claim itself decides: a click on a box that isn't ready claims nothing and shows the
        // contents instead.
        if (!BattlePassService.ClaimChest())
        {
            OnOpenExtraReward?.Invoke();
            return;
        }
        OnClaim?.Invoke();
    }
}
