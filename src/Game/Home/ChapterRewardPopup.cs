/*
 * Leads the player through the levels that carry a milestone reward and hands out one reward at a
 * time. RefreshCurrentChapter picks the first level whose reward is unclaimed, keeps it in
 * _current and rebuilds the stops, the rewards and the action below them. OnButtonClaimed acts on
 * that same _current: it records the claim, pays, and leaves it to the callback ChangeChapter to
 * move on. The position itself is not stored; it follows from the claims in the player's profile.
 */
namespace Game;

/// <summary>The rewards of certain waves, one after the other in the order of the chapters.</summary>
public sealed class ChapterRewardPopup : Component
{
    public const string ScreenName = "Page_ChapterRewardPopup";

    const int Ahead = 2;
    /// <summary>
    /// RewardSize is an upper limit: where there are many rewards they shrink to share ShelfWidth.
    /// </summary>
    const float RewardSize = 196, ShelfWidth = 768, ButtonHeight = 166;

    readonly Label _chapterText = new("", Style.Heading) { Wraps = false };
    readonly Row _way = new("Way", 26) { Align = Anchor.Center };
    readonly Row _content = new("Rewards", Style.GroupGap) { Anchor = Anchor.Center };
    readonly UiObject _shelf;
    readonly Button _claimButton;
    readonly Label _nextRewardTxt = new("", Style.Body with { Size = 40 }) { Anchor = Anchor.StretchMiddle, Height = ButtonHeight };
    /// <summary>
    /// Null when no unclaimed milestone is left; a claim then does nothing.
    /// </summary>
    LevelData? _current;

    ChapterRewardPopup()
    {
        _shelf = new("Shelf", Style.Well) { Anchor = Anchor.StretchTop, Height = 290, Children = [_content] };
        _claimButton = new("CHAPTERREWARD/Take", Tone.Green) { Name = "Claim", Anchor = Anchor.StretchMiddle, Height = ButtonHeight, OnClick = OnButtonClaimed };
    }

    internal static SceneObject Build()
    {
        var popup = new ChapterRewardPopup();
        var card = new PopupCard("CHAPTERREWARD/Title", close: () => UINagivator.Instance?.Close(popup));
        // Button and text lie in one box of the same height, because RefreshCurrentChapter
        // activates just one of the two.
        foreach (var part in (UiObject[])[popup._chapterText, popup._way, popup._shelf, new("Action") { Anchor = Anchor.StretchTop, Height = ButtonHeight, Children = [popup._claimButton, popup._nextRewardTxt] }]) card.Add(part);
        return new Popup(ScreenName, card) { ClosesOutside = true, Components = [popup] };
    }

    public void OnButtonClaimed()
    {
        var profile = Globals.PlayerInfo;
        // Asks the profile again instead of relying on the button's state, as this method can be
        // called from elsewhere too.
        if (_current is not { } level || profile.IsMainCampaginRewardClaimed(level.GetMilestoneRewardId()) || !profile.IsMilestoneReached(level)) return;
        // Recorded before the reward is handed out, so that a second call for the same level stops
        // at the check above.
        profile.SetClaimedMainCampaignReward(level.GetMilestoneRewardId());
        ChapterPanel.RefreshChapterReward();
        // Stays off until the callback reaches RefreshCurrentChapter, which turns it on for the
        // next level.
        _claimButton.Interactable = false;
        RewardManager.Instance.Reward(level.MilestoneRewards!.GetReward(), _ => ChangeChapter(), "chapter_milestone", claim: true, showRewardPopup: true);
    }

    /// <summary>For testers: every reward can be taken again.</summary>
    public static void ClearPlayer()
    {
        Globals.PlayerInfo.ClearClaimedCampaginRewards();
        ChapterPanel.RefreshChapterReward();
    }

    protected override void OnStart() => RefreshCurrentChapter();

    /// <summary>The next one arrives.</summary>
    void ChangeChapter()
    {
        // The reward's callback may come when the popup is already gone.
        if (!this.Exists()) return;
        RefreshCurrentChapter();
        // The index runs on from the rewards into the stops: after two rewards the first stop is
        // number 2 and starts .1 seconds late.
        foreach (var (part, i) in _content.Children.Concat(_way.Children).Select(static (part, i) => (part, i)))
        {
            part.Scale = Vector2.Zero;
            Tween.Scale(part, 1, .3f).Ease(Ease.OutBack).Delay(.05f * i).Unscaled();
        }
    }

    void RefreshCurrentChapter()
    {
        var profile = Globals.PlayerInfo;
        var milestones = Database.AllLevels.Where(static level => level.HasMilestoneReward()).ToList();
        // The order of Database.AllLevels decides, so a reached milestone still waits behind an
        // earlier unclaimed one. -1 means that none is left to claim.
        var at = milestones.FindIndex(level => !profile.IsMainCampaginRewardClaimed(level.GetMilestoneRewardId()));
        _current = at < 0 ? null : milestones[at];
        var isReached = _current is not null && profile.IsMilestoneReached(_current);

        Clear(_way);
        Clear(_content);
        // Must follow the lines that test for -1. Past the end, the last milestone is still drawn
        // as done, and the Skip below finds nothing.
        if (at < 0) at = milestones.Count;
        // Of five milestones with at = 2, the row shows 1 as done, 2 as current, then 3 and 4.
        if (at > 0) _way.Add(Stop(milestones[at - 1], Tone.Green, isDone: true));
        if (_current is not null) _way.Add(Stop(_current, Tone.Gold, isCurrent: true));
        foreach (var next in milestones.Skip(at + 1).Take(Ahead)) _way.Add(Stop(next, Tone.Cream));
        // True only while the current milestone is the last one, so that the row doesn't end
        // without a word.
        if (at + 1 == milestones.Count) _way.Add(new Label("CHAPTERREWARD/Soon", Style.Quiet with { Size = 32 }) { Width = 240 });

        var rewards = _current?.MilestoneRewards!.Rewards ?? [];
        _content.Spacing = rewards.Count > 3 ? Style.Gap : Style.GroupGap;
        // An equal share of the shelf less the spacing, but no more than RewardSize. Max keeps the
        // divisor above zero when there are no rewards.
        var size = Math.Min(RewardSize, (ShelfWidth - Style.Gap) / Math.Max(1, rewards.Count) - _content.Spacing);
        foreach (var reward in rewards)
        {
            var view = ResourceView.Build(size);
            view.Require<ResourceView>().UpdateInfo(reward.Id, reward.Value);
            _content.Add(view);
        }
        _shelf.Active = _current is not null;
        _chapterText.Active = _current is not null;
        if (_current is not null)
        {
            var chapter = CampaignOf(_current)?.Index;
            (_chapterText.Text, _chapterText.Values) = ("CHAPTERREWARD/Content_1", [chapter]);
            (_nextRewardTxt.Text, _nextRewardTxt.Values) = ("CHAPTERREWARD/Content_3", [_current.WaveId, chapter]);
        }
        else _nextRewardTxt.Text = "CHAPTERREWARD/Content_4";
        (_claimButton.Active, _claimButton.Interactable, _nextRewardTxt.Active) = (isReached, true, !isReached);
    }

    /// <summary>
    /// Null if no campaign uses the level; the texts then get a null in place of the chapter's
    /// number.
    /// </summary>
    static Campaign? CampaignOf(LevelData level) => Database.AllCampaigns.FirstOrDefault(campaign => campaign.LevelId == level.Id);

    static void Clear(Row row)
    {
        // Goes through a copy, since destroying a part may change Children during the loop.
        foreach (var part in row.Children.ToArray()) part.Destroy();
    }

    static UiObject Stop(LevelData level, Tone tone, bool isDone = false, bool isCurrent = false)
    {
        var text = new Label("CHAPTERREWARD/Content_2", Style.Heading with { Size = isCurrent ? 44 : 32 }) { Values = [CampaignOf(level)?.Index, level.WaveId], Anchor = Anchor.Stretch, Margin = new(12, 0, 12, 10), Wraps = false };
        var stop = new UiObject("Stop", Style.Block(tone, 30)) { Size = isCurrent ? new(230, 104) : new(150, 78), Children = [text] };
        if (isDone) stop.Add(new UiObject("Done", Style.Done) { Anchor = Anchor.TopRight, Pivot = new(.5f), Position = new(-8, -4), Size = new(44) });
        return stop;
    }
}
