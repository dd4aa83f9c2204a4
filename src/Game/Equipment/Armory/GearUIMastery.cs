/*
 * Draws a family's mastery points as a bar with a station for each level. Refresh looks up points
 * and claimed level by DeclaredGroupId, so gears that share the id show the same progress.
 * Stations are placed by First and step, and Filled turns the same two into the bar's share; they
 * have to change together, or the bar would stop beside the prizes it has reached.
 */
namespace Game;

/// <summary>Points that all gears of a family earn together by fighting, and the prizes on their way.</summary>
public sealed class GearUIMastery : UiObject
{
    /// <summary>
    /// Across is the whole width, First the middle of the first station and Bar the left end of the
    /// bar. The bar reaches to 864 - 108 = 756, the middle of the last station, and is 756 - 40 =
    /// 716 wide.
    /// </summary>
    const float Across = 864, First = 108, Bar = 40;

    readonly GearData _gear;

    public GearUIMastery(GearData gear) : base("Mastery")
    {
        (_gear, Size) = (gear, new(Across, 230));
        Refresh();
    }

    public void Refresh()
    {
        foreach (var old in Children.ToArray()) old.Destroy();
        var player = Globals.PlayerInfo;
        var (points, claimed) = (player.GetGearMasteryPoint(_gear.DeclaredGroupId), player.GetGearMasteryLevelClaimed(_gear.DeclaredGroupId));
        var levels = _gear.GetGearMasteryData()?.LevelDatas ?? [];
        Add(new Image("sports-medal", 64) { Rect = new(8, 0, 64, 64) });
        Add(new Label("GEARVIEW/Mastery", Style.Heading with { Size = 42, Align = SKTextAlign.Left }) { Rect = new(84, 2, 300, 60) });
        if (levels.Count == 0) return;
        Add(new Label(LargeNumberFormatterFloat.Format(points), Style.Heading with { Size = 42, Align = SKTextAlign.Right, Color = Palette.CreamInk }) { Rect = new(556, 2, 300, 60) });
        // Four levels stand (864 - 216) / 3 = 216 apart, at 108, 324, 540 and 756. A single level
        // would divide by zero without the Max.
        var step = (Across - 2 * First) / Math.Max(1, levels.Count - 1);
        Add(new ProgressBar(Tone.Gold, Filled(levels, points, step)) { Rect = new(Bar, 118, Across - First - Bar, 30) });
        for (var i = 0; i < levels.Count; i++) Add(Station(levels[i], First + i * step, isTaken: levels[i].Level <= claimed, isReached: levels[i].MasteryRequire <= points));
    }

    /// <summary>Reaches a prize when its points are there, and lies between two in proportion.</summary>
    static float Filled(List<GearMasteryData.LevelData> levels, int points, float step)
    {
        // Gives -1 before the first prize. Levels have to be sorted by rising MasteryRequire,
        // since the one after the last reached is taken as the next goal.
        var reached = levels.FindLastIndex(level => level.MasteryRequire <= points);
        if (reached == levels.Count - 1) return 1;
        var (from, to) = (reached < 0 ? 0 : levels[reached].MasteryRequire, levels[reached + 1].MasteryRequire);
        var start = reached < 0 ? 0 : First + reached * step - Bar;
        var way = reached < 0 ? First - Bar : step;
        // For prizes at 10, 20, 40 and 80 and 30 points, the start is 108 + 216 - 40 = 284 and the
        // way 216 * 10 / 20 = 108, so the share is 392 / 716, midway between the second and third
        // station.
        return (start + way * (points - from) / Math.Max(1, to - from)) / (Across - First - Bar);
    }

    static UiObject Station(GearMasteryData.LevelData level, float x, bool isTaken, bool isReached)
    {
        // A level that teaches a trait shows that alone.
        var teaches = level.UnlockBuffIds.Count > 0;
        // Ids without a buff in the database are passed over. If none is known, the station has no
        // icon, as the reward is left out for a teaching level.
        var trait = level.UnlockBuffIds.Select(static id => Database.AllBuffs.GetValueOrDefault(id)).FirstOrDefault(static buff => buff is not null);
        var reward = teaches ? null : level.Reward.Rewards.FirstOrDefault();
        var icon = trait?.IconName ?? (reward is null ? null : Database.GetResource<ResourceEntityHasVisual>(reward.Id)?.IconName);
        var tone = isTaken ? Tone.Green : trait is null ? Tone.Cream : Tone.Rarity((int)trait.Rarity);
        var station = new UiObject("Station", (c, box) => c.Block(box, tone, 26, 8, shadow: false))
        {
            Rect = new(x - 52, 80, 104, 104),
            Children =
            [
                new Image(icon, 66) { Y = 12 },
                new Label(reward is { Value: > 1 } ? LargeNumberFormatterFloat.Format(reward.Value) : "", Style.Caption with { Size = 30 }) { Anchor = Anchor.Bottom, Y = 2, Wraps = false },
                new Label(LargeNumberFormatterFloat.Format(level.MasteryRequire), Style.Number with { Size = 30, Color = Palette.CreamInk }) { Anchor = Anchor.Bottom, Pivot = new(.5f), Y = -26, Wraps = false },
            ],
        };
        // Taken goes before reached: a claimed level shows its tick, and only a reached one that
        // is still unclaimed gets the badge.
        if (isTaken) station.Add(new UiObject("Done", Style.Done) { Anchor = Anchor.TopRight, Pivot = new(.5f), Position = new(-8, -4), Size = new(40) });
        else if (isReached) station.Add(new Badge());
        return station;
    }
}
