/*
 * Draws a chapter's waves as a bar with a station at each wave that pays a reward, and opens the
 * reward popup when tapped. The constructor makes the fixed parts once; UpdateInfo fills them from
 * the profile and builds the stations anew, so it can be called again for another chapter or after
 * progress. Prize finds the picture and name of a reward, and Standing decides how its station
 * looks.
 */
namespace Game;

/// <summary>How far the player came in a chapter, and which waves pay a reward. A tap leads to where they are taken.</summary>
public sealed class MilestoneTrack : Button
{
    const float FullHeight = 232, Line = 132, Station = 92;

    readonly Label _best = new("", Style.Quiet with { Align = SKTextAlign.Left }) { Anchor = Anchor.TopLeft, Position = new(38, -6), Size = new(256, 52), Wraps = false };
    readonly Label _next = new("", Style.Quiet with { Size = 32, Align = SKTextAlign.Right }) { Anchor = Anchor.TopRight, Position = new(-58, -6), Size = new(360, 52), Wraps = false };
    /// <summary>
    /// Has the same side margins as the stations, so that a share of the width means the same wave
    /// on both. The 16 is half its height and puts its middle on their line.
    /// </summary>
    readonly ProgressBar _bar = new(Tone.Gold) { Anchor = Anchor.StretchTop, Margin = new(40, 0, 80, 0), Height = 32, Y = -Line + 16 };
    readonly UiObject _stations = new("Stations") { Anchor = Anchor.StretchTop, Margin = new(40, 0, 80, 0), Y = -Line };

    readonly Badge _badge = new() { Position = new(-22, -4) };

    public MilestoneTrack()
    {
        (Name, Anchor, Height) = ("Milestones", Anchor.StretchBottom, FullHeight);
        OnClick = static () => UINagivator.Instance?.Push(ChapterRewardPopup.ScreenName);
        foreach (var part in (UiObject[])[_best, _next, _bar, _stations, _badge]) Add(part);
    }

    /// <summary>
    /// A locked chapter shows no texts, and its stations all stand as Ahead.
    /// </summary>
    public void UpdateInfo(Campaign chapter, bool locked)
    {
        var profile = Globals.PlayerInfo;
        var waves = chapter.LevelCount;
        // A chapter before the current one counts as fully reached, whatever wave is stored. With
        // a progress of 4, chapter 3 gets all its waves, while chapter 4 gets its stored wave, at
        // most the chapter's number of waves.
        var reached = profile.GetMainCampaignProgress() > chapter.Index ? waves : Math.Min(waves, profile.GetWaveReachedOfMainCampagin(chapter.Id));
        (_best.Text, _best.Values) = (locked ? "" : reached >= waves ? "HOME/Cleared" : reached == 0 ? "HOME/Untouched" : "HOME/Best", [reached, waves]);
        _bar.Shown = (float)reached / waves;

        // Also for a chapter that was won long ago.
        _badge.Active = profile.GetNextMainCampaginRewardLevelData(out _) is { } due && profile.IsMilestoneReached(due);
        // Takes the first match, so the levels have to be in the order of their waves.
        var next = locked ? null : chapter.LevelDatas.FirstOrDefault(level => level.HasMilestoneReward() && level.WaveId > reached);
        // Index counts from 1, so the last chapter's equals the number of campaigns.
        var isEnd = reached >= waves && chapter.Index == Database.AllCampaigns.Count;
        _next.Text = next is not null ? "HOME/Next" : isEnd ? "HOME/ComingSoon" : "";
        _next.Values = next is null ? [] : [Prize(next)?.LocalizedName, next.WaveId];

        // Goes through a copy, as destroying stations may change the list of children.
        foreach (var station in _stations.Children.ToArray()) station.Destroy();
        // Claimed is asked before reached. With 10 waves reached, a claimed wave 5 is green, an
        // unclaimed wave 10 gold and wave 15 cream.
        foreach (var level in chapter.LevelDatas)
            if (level.HasMilestoneReward()) _stations.Add(Build(level, (float)level.WaveId / waves, locked ? Standing.Ahead : profile.IsMainCampaginRewardClaimed(level.GetMilestoneRewardId()) ? Standing.Claimed : level.WaveId <= reached ? Standing.Claimable : Standing.Ahead));
    }

    /// <summary>
    /// The first reward that has something to show, or null if none has. Ask HasMilestoneReward
    /// before: the rewards are taken for granted here.
    /// </summary>
    static ResourceEntityHasVisual? Prize(LevelData level) =>
        level.MilestoneRewards!.Rewards.Select(reward => Database.GetResource<ResourceEntityHasVisual>(reward.Id)).FirstOrDefault(prize => prize is not null);

    /// <summary>
    /// The share is the place along the bar: wave 5 of 20 stands at .25, centred there by the
    /// pivot.
    /// </summary>
    static UiObject Build(LevelData level, float share, Standing standing)
    {
        var tone = standing switch { Standing.Claimed => Tone.Green, Standing.Claimable => Tone.Gold, _ => Tone.Cream };
        var plate = new UiObject("Station", (c, box) => c.Block(box, tone, 26, 8, shadow: false))
        {
            Anchor = new(share, .5f), Pivot = new(.5f), Size = new(Station),
            Children = [new Image(Prize(level)?.IconName, 66) { Y = 4 }, new Label($"{level.WaveId}", Style.Number with { Size = 30, Color = Palette.CreamInk }) { Anchor = Anchor.Bottom, Pivot = new(.5f), Y = -24 }],
        };
        if (standing == Standing.Claimed) plate.Add(new UiObject("Done", Style.Done) { Anchor = Anchor.TopRight, Pivot = new(.5f), Position = new(-10, -4), Size = new(38) });
        else if (standing == Standing.Claimable)
        {
            Tween.Scale(plate, 1.08f, .5f).Ease(Ease.InOutSine).Loops(-1, backAndForth: true).Unscaled();
        }
        return plate;
    }

    enum Standing
    {
        Ahead,
        Claimable,
        Claimed,
    }
}
