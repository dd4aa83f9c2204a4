/*
 * Shows one letter as a wide button that the list can reuse for another letter. Build puts the
 * component on its own button; UpdateInfo then stores a letter, RefreshCellView writes its texts,
 * and SetState derives look, icons and rewards from its flags. A click hands the same letter
 * object to ViewPopup, which changes its flags directly and calls RefreshCellView back after a
 * claim and on closing.
 */
namespace Game.MailBox;

/// <summary>A letter in the list.</summary>
public sealed class Mail_ListItem : Component
{
    public const float Height = 234;
    const float Slot = 108, RewardsRoom = 680;

    readonly Button _openButton = new() { Name = "Letter", Height = Height };
    readonly Image _unreadIcon = new("love-letter", 116) { Rect = new(34, 48, 124, 124), IsLifted = true }, _readIcon = new("envelope", 92) { Rect = new(34, 48, 124, 124) };
    readonly Image _hasAttachmentIcon = new("package", 58) { Rect = new(108, 126, 58, 58) };
    readonly Label _titleText = new("", Style.Heading with { Size = 40, Align = SKTextAlign.Left }) { Anchor = Anchor.StretchTop, Margin = new(184, 0, 250, 0), Y = -24, Height = 56, Wraps = false };
    readonly Label _sentTimeText = new("", Style.Small with { Align = SKTextAlign.Right }) { Anchor = Anchor.TopRight, Position = new(-34, -30), Size = new(206, 44), Wraps = false };
    readonly Label _contentText = new("", Style.Quiet with { Align = SKTextAlign.Left }) { Anchor = Anchor.StretchTop, Margin = new(184, 0, 46, 0), Y = -86, Height = 108 };
    readonly Row _rewards = new("Rewards", spacing: 14) { Anchor = Anchor.TopLeft, Pivot = Anchor.Left, Position = new(184, -144), Size = new(RewardsRoom, 112), Align = Anchor.Left };
    readonly Badge _notificationIcon = new();
    readonly List<ResourceView> _resourceViews = [];
    Mail_Content_DTO _mailContent = new();

    Mail_ListItem()
    {
        var first = ResourceView.Build(Slot);
        _rewards.Add(first);
        _resourceViews.Add(first.Require<ResourceView>());
        _openButton.OnClick = OnListItemClickedHandler;
        foreach (var part in (UiObject[])[_unreadIcon, _readIcon, _hasAttachmentIcon, _titleText, _sentTimeText, _contentText, _rewards, _notificationIcon]) _openButton.Add(part);
    }

    /// <summary>Where it is read.</summary>
    public Page_MailBoxPopup_SpecificVIew? ViewPopup { get; set; }
    /// <summary>It was opened.</summary>
    public event Action? OnClickedEvent;

    /// <summary>
    /// Returns the button and not the item, because the button is what the list places; the item is
    /// found again with Require.
    /// </summary>
    public static UiObject Build()
    {
        var item = new Mail_ListItem();
        item._openButton.Add(item);
        return item._openButton;
    }

    public void UpdateInfo(Mail_Content_DTO mail)
    {
        _mailContent = mail;
        RefreshCellView();
    }

    public void RefreshCellView()
    {
        _titleText.Text = _mailContent.Title;
        _contentText.Text = _mailContent.Content;
        _sentTimeText.Text = Helper.FormatDateTime(_mailContent.SentTime);
        SetState();
    }

    public void SetState()
    {
        var mail = _mailContent;
        // A letter that was read keeps its badge until its rewards are taken; one without rewards
        // loses it on reading.
        _notificationIcon.Active = !mail.Read || mail.IsClaimable;
        _openButton.Look = mail.Read ? Envelope.Read : Envelope.Unread;
        _readIcon.Active = mail.Read;
        _unreadIcon.Active = !mail.Read;
        _hasAttachmentIcon.Active = mail.HasRewards;
        _hasAttachmentIcon.Tint = SKColors.White.Fade(mail.Claimed ? .5f : 1);
        _titleText.Color = mail.Read ? Palette.CreamInk : Palette.Plum;
        // Text and rewards share the same space, so the text gives way when there are rewards.
        _contentText.Active = !mail.HasRewards;
        foreach (var view in _resourceViews.UpdateInfo(mail.Rewards, sort: false)) view.SetStatus(mail.Claimed ? ResourcesState.Claimed : ResourcesState.None);
        // Shrinks a long row of rewards to fit but never enlarges a short one: 850 wide gives 680
        // / 850 = 0.8, 500 wide gives 1. The inner Max keeps an empty row from dividing by zero.
        _rewards.Scale = new(Math.Min(1, RewardsRoom / Math.Max(1, _rewards.PreferredSize.X)));
    }

    public void OnListItemClickedHandler()
    {
        // Both callbacks redraw whatever letter the row holds when they run, so they still fit if
        // the row was reused meanwhile.
        ViewPopup?.UpdateInfo(_mailContent, onClaimed: RefreshCellView, onClosed: RefreshCellView);
        OnClickedEvent?.Invoke();
    }
}
