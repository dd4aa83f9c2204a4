/*
 * Turns the player's total experience into a level number and a bar towards the next level. Build
 * puts together the face, the bar and the level badge, and hands the label and bar to the
 * component. OnStart fills them once and then follows the experience resource until OnDestroy lets
 * go of it.
 */
namespace Game;

/// <summary>The player's level, and how far the next one is.</summary>
public class PlayerProfilePanel : Component
{
    OwnedResourceEntity? _exp;

    public required Label LevelText { get; init; }
    public required ProgressBar Progress { get; init; }

    /// <summary>The face in the upper left corner, 116 units wide.</summary>
    public static UiObject Build()
    {
        var level = new Label("", Style.Number with { Size = 28, Color = Palette.GoldLight }) { Anchor = Anchor.Stretch, Margin = new(0, 0, 0, 4), Wraps = false };
        var progress = new ProgressBar(Tone.Gold) { Rect = new(12, 108, 92, 18) };
        // One player serves both as a component here and as the hit feedback of the returning
        // experience, so each arrival can punch the panel.
        var knock = new FeedbackPlayer { TweenStep.PunchScale(.15f, .2f) };
        return new UiObject("PlayerProfilePanel", Style.Block(Tone.Sky, 30))
        {
            Size = new(116),
            Components = [new PlayerProfilePanel { LevelText = level, Progress = progress }, knock, new ResourceReturnUI(ReturnUIType.Currency, ResourceId.Exp) { _hitFeedback = knock }],
            Children =
            [
                new UiObject("Frame") { Clips = true, ClipRadius = 26, Rect = new(4, 4, 108, 98), Children = [new Image(null, 104) { Rect = new(2, 6, 104, 104), Components = [new HeroPicture("-face")] }] },
                progress,
                new UiObject("Level", static (c, box) => c.Block(box, Tone.Plum, box.Height / 2, 4, 4, shadow: false)) { Rect = new(-10, -10, 76, 46), Children = [level] },
            ],
        };
    }

    public void UpdateLevelTxt(int exp)
    {
        var level = Database.PlayerExp.GetLevel(exp);
        var (from, to) = (Database.PlayerExp.GetExpTarget(level), Database.PlayerExp.GetExpTarget(level + 1));
        LevelText.Text = Texts.Get("GENERIC/Level", level);
        // The bar shows the share of the current level: with thresholds 100 and 300, a total of
        // 150 gives 0.25. Where the next threshold is not higher, the bar is full, which also
        // avoids a division by zero.
        Progress.Value = to > from ? (float)(exp - from) / (to - from) : 1;
    }

    protected override void OnStart()
    {
        _exp = Globals.PlayerInfo.Exp;
        UpdateLevelTxt(_exp.Value);
        // Sets the shown value equal to the target, so the two agree from the start.
        Progress.Shown = Progress.Value;
        _exp.OnValueChanged += UpdateLevelTxt;
    }

    protected override void OnDestroy()
    {
        // The resource is still null if OnStart has not run, and then there is nothing to
        // unsubscribe.
        if (_exp is not null) _exp.OnValueChanged -= UpdateLevelTxt;
    }
}
