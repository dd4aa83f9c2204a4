namespace Game.AFKRewardSystem;

/// <summary>The patrol's finds, and below them the quick way for those who can't wait.</summary>
static class PatrolPage
{
    const float Gap = 40;

    public static GameScreen Build()
    {
        var idle = AFKRewardPanel.Build(() => UINagivator.Instance?.PopPage());
        var content = new Column("Patrol", Gap) { Y = -20, Children = [idle] };
        if (Globals.PlayerInfo.GetMainCampaignProgress() >= GlobalConfigs.QuickMineChapterUnlock) content.Add(QuickAFKRewardPanel.Build());
        return new Popup(nameof(UINameType.Page_PatrolPanel), content) { CloseButton = (Button)idle.Find("Close")!, ClosesOutside = true };
    }
}
