namespace Game;

/// <summary>Tells in words what a chapter is called and how far the player came in it, in as many places as a screen has for that.</summary>
public sealed class CampaignInfoPanel : Component
{
    public required UiObject HardLevelUI { get; init; }
    public required UiObject EasyLevelUI { get; init; }
    public IReadOnlyList<Label> UITextChapterInfoList { get; init; } = [];
    public IReadOnlyList<Label> UITextProgressionList { get; init; } = [];

    public void UpdateInfo(Campaign chapter)
    {
        HardLevelUI.Active = chapter.Level_Type == LevelType.Hard;
        EasyLevelUI.Active = !HardLevelUI.Active;
        foreach (var name in UITextChapterInfoList) name.Text = chapter.LocalizedName;
        var (progress, reached, waves) = (Globals.PlayerInfo.GetMainCampaignProgress(), Globals.PlayerInfo.GetWaveReachedOfMainCampagin(chapter.Id), chapter.LevelCount);
        var state = progress < chapter.Index ? "HOME/Locked" : progress > chapter.Index || reached >= waves ? "HOME/Cleared" : reached == 0 ? "HOME/Untouched" : "HOME/Best";
        foreach (var text in UITextProgressionList) (text.Text, text.Values) = (state, [reached, waves]);
    }
}
