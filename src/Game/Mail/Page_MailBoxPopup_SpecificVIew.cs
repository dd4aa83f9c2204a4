/*
 * Shows one letter on paper above a dimming veil, marks it as read and lets the player take its
 * rewards. A single view serves one letter after another: UpdateInfo swaps in the letter with its
 * callbacks, and the veil or the close button hides the view. The letter object is shared with the
 * list, while the saved mail is changed through PlayerInfo, so reading and claiming have to update
 * both.
 */
namespace Game.MailBox;

/// <summary>One letter, opened over the list.</summary>
public sealed class Page_MailBoxPopup_SpecificVIew
{
    const float Width = 900;
    const int MostInRow = 4;

    readonly CloseButton _closeButton = new() { Anchor = Anchor.TopRight, Pivot = Anchor.Center, Position = new(-8, -8) };
    readonly Button _claimRewardButton = new("MAIL/Take", Tone.Green) { Name = "Take", Anchor = Anchor.Bottom, Pivot = Anchor.Center, Y = 30, Size = new(500, 164), Radius = 46, IgnoresLayout = true };
    readonly Label _mailTitleText = new("", Style.Heading) { Width = Width - 100 };
    readonly Label _contentText = new("", Style.Body with { Size = 40, Leading = 1.22f }) { Width = Width - 180 };
    readonly Grid _hasRewardGroup = new("Well", MostInRow, new(164), new(22)) { Look = Style.Well, Width = Width - 140, Padding = new(0, 28) };
    readonly List<ResourceView> _resourceViews = [];
    readonly Column _paper;
    Mail_Content_DTO _mailContent = new();
    Action? _onClosed, _onClaimed;

    public Page_MailBoxPopup_SpecificVIew()
    {
        var first = ResourceView.Build(164);
        _hasRewardGroup.Add(first);
        _resourceViews.Add(first.Require<ResourceView>());
        // The close button, the picture and the claim button are positioned by their anchors and
        // take no place in the column.
        _closeButton.IgnoresLayout = true;
        _paper = new("Paper", 40) { Look = Envelope.Unread, TakesHits = true, Width = Width, Padding = new(50, 116, 50, 130) };
        foreach (var part in (UiObject[])[_mailTitleText, _contentText, new Label("MAIL/Yours", Style.Quiet with { Size = 38 }) { Width = Width - 180 }, _hasRewardGroup, _closeButton, new Image("love-letter", 190) { Anchor = Anchor.Top, Pivot = new(.5f), Y = -6, IsLifted = true, IgnoresLayout = true }, _claimRewardButton]) _paper.Add(part);
        var veil = new Panel("Veil", Style.Dim) { Anchor = Anchor.Stretch };
        veil.GetOrAdd<PointerEvents>().Clicked += _ => OnCloseButtonClicked();
        _closeButton.OnClick = OnCloseButtonClicked;
        _claimRewardButton.OnClick = OnClaimRewardButtonClicked;
        Object = new Group("OpenLetter") { veil, _paper };
        Object.Active = false;
    }

    public UiObject Object { get; }

    /// <summary>Opening a letter is reading it.</summary>
    public void UpdateInfo(Mail_Content_DTO mailContent, Action? onClaimed, Action? onClosed)
    {
        // A letter still open counts as closed when another replaces it, so its row hears of it
        // first. After an ordinary close nothing is left to call.
        TellClosed();
        Object.Active = true;
        _mailContent = mailContent;
        // Only the first opening writes to the saved mail.
        if (!mailContent.Read)
        {
            mailContent.Read = true;
            Globals.PlayerInfo.SetMailRead(mailContent.Id);
        }
        UpdateGeneralInfo();
        UpdateState();
        UpdateRewards();
        (_onClaimed, _onClosed) = (onClaimed, onClosed);
        _paper.Scale = new(.85f);
        Tween.Scale(_paper, 1, .24f).Ease(Ease.OutBack);
        DefaultSoundConfig.PlaySound("UI_Popup_Open");
    }

    public void UpdateGeneralInfo()
    {
        _mailTitleText.Text = _mailContent.Title;
        _contentText.Text = _mailContent.Content;
    }

    public void UpdateState()
    {
        _hasRewardGroup.Active = _mailContent.HasRewards;
        _claimRewardButton.Active = _mailContent.IsClaimable;
    }

    public void UpdateRewards()
    {
        var views = _resourceViews.UpdateInfo(_mailContent.Rewards, sort: false);
        foreach (var view in views) view.SetStatus(_mailContent.Claimed ? ResourcesState.Claimed : ResourcesState.None);
        // Spreads the rewards evenly over as few rows as possible: 5 give (5 + 3) / 4 = 2 rows and
        // (5 + 1) / 2 = 3 columns, so 3 and 2 instead of 4 and 1. With no views rows is 0, and the
        // check avoids dividing by it.
        var rows = (views.Count + MostInRow - 1) / MostInRow;
        if (rows > 0) _hasRewardGroup.Columns = (views.Count + rows - 1) / rows;
    }

    public void OnClaimRewardButtonClicked()
    {
        if (!_mailContent.IsClaimable) return;
        // Set even if the saved mail is gone or was claimed elsewhere: the button then disappears
        // and nothing is granted.
        _mailContent.Claimed = true;
        // What is in it now: another letter of its kind may have taken its place.
        if (Globals.PlayerInfo.GetMail(_mailContent.Id) is { Claimed: false } mail)
        {
            // The rewards are read from the saved mail after this call, so it must leave them in
            // the list.
            Globals.PlayerInfo.SetMailClaimed(mail.Id);
            Page_MailBoxPopup.Grant([.. mail.Rewards.Select(static reward => reward.ToResourceRewardData())]);
        }
        UpdateState();
        UpdateRewards();
        _onClaimed?.Invoke();
        // Cleared after use, so one opening reports at most one claim.
        _onClaimed = null;
    }

    public void OnCloseButtonClicked()
    {
        Object.Active = false;
        TellClosed();
    }

    void TellClosed()
    {
        var tell = _onClosed;
        // Cleared before the call, so a callback that closes the view or opens another letter
        // isn't told a second time.
        _onClosed = null;
        tell?.Invoke();
    }
}
