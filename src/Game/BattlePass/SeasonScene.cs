/*
 * Builds the clipped window of a season: a stage with the hero's picture at the left, the
 * chapter's first keeper at the right if it has one, and the chapter's strip laid behind both.
 */
namespace Game.BattlePass;

/// <summary>Where a season plays: another land each time, with Tansy and somebody who lives there.</summary>
static class SeasonScene
{
    public static UiObject Build(BattlePassBundleData season, float width, float height)
    {
        // The chapters come round again: with 5 campaigns, pass 1 and pass 6 both take index 0.
        var chapter = Database.AllCampaigns[(season.Pass_ID - 1) % Database.AllCampaigns.Count];
        var stage = new Stage { Anchor = Anchor.Stretch, Pivot = Anchor.Bottom, Children = [Actor.Build(Heroes.Picture(), 210, 116 - width / 2, 46)] };
        if (chapter.GetKeepers().FirstOrDefault() is { } keeper) stage.Add(Actor.Build(keeper.ModelPath, 140, width / 2 - 120, 56));
        var window = new Group("Window") { Anchor = Anchor.StretchTop, Height = height, Clips = true, Children = [stage] };
        Landscape.LayBehind(window, $"strip-{chapter.BackgroundPath}", 190);
        return window;
    }
}
