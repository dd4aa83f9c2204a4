namespace Game.MailBox;

/// <summary>The mailbox: letters, newest first.</summary>
public sealed class Page_MailBoxPopup : Component, IListSource
{
    const float CardWidth = 980;

    readonly Page_MailBoxPopup_SpecificVIew _specificView = new();
    readonly RecyclingList _scroller = new("Letters") { Anchor = Anchor.Stretch, Margin = new(8, 80, 8, 190), Spacing = 24, Padding = new(28, 24) };
    readonly Button _deleteReadMailButton = new("MAIL/DeleteRead", Tone.Sky, Style.Button with { Size = 46 }) { Name = "DeleteRead", Anchor = Anchor.BottomLeft, Position = new(36, 52), Size = new(330, 112), Radius = 40 };
    readonly Button _claimAllMailButton = new("MAIL/TakeAll", Tone.Green) { Name = "TakeAll", Anchor = Anchor.BottomRight, Position = new(-36, 38), Size = new(548, 140), Radius = 46 };
    readonly Label _nothing = new("MAIL/Nothing", Style.Quiet with { Size = 40 }) { Anchor = Anchor.StretchMiddle, Margin = new(80, 0, 80, 0), Height = 120 };
    readonly List<Mail_Content_DTO> _mailDisplayData = [];

    public static GameScreen Build()
    {
        var page = new Page_MailBoxPopup();
        var close = new CloseButton(() => UINagivator.Instance?.PopPage()) { Anchor = Anchor.TopRight, Pivot = Anchor.Center, Position = new(-16, 32) };
        var card = new Panel("Card", Style.Sheet)
        {
            Anchor = Anchor.Stretch, Margin = new(0, 346, 0, 0),
            Children =
            [
                page._scroller, page._nothing, page._deleteReadMailButton, page._claimAllMailButton,
                new Ribbon("HOME/Mail") { Anchor = Anchor.Top, Pivot = Anchor.Center, Position = new(0, 8), Size = new(560, 116) }, close,
            ],
        };
        var content = new UiObject("Mailbox")
        {
            Anchor = Anchor.StretchCenter, Width = CardWidth, Margin = new(0, 20, 0, 236),
            Children = [new Stage("Postman") { Look = Wallpaper.Light, Overhang = 400, Anchor = Anchor.Top, Y = -340, Size = new(600, 340), Children = [Actor.Build("keeper-103", 270, 30, 2)] }, card],
        };
        return new Popup(nameof(UINameType.Page_MailBox), content) { CloseButton = close, ClosesOutside = true, Components = [page], Children = [page._specificView.Object] };
    }

    protected override void OnStart()
    {
        _scroller.Source = this;
        _claimAllMailButton.OnClick = OnClaimAllMail;
        _deleteReadMailButton.OnClick = OnDeleteAllReadMail;
        InitializeDatas();
        RefreshList();
    }

    // Letters are also emptied one by one.
    protected override void OnUpdate() => _claimAllMailButton.Tone = _mailDisplayData.Exists(static mail => mail.IsClaimable) ? Tone.Green : Tone.Slate;

    public void InitializeDatas()
    {
        _mailDisplayData.Clear();
        _mailDisplayData.AddRange(Globals.PlayerInfo.GetAllMails().Select(Mail_Content_DTO.FromSaveData).Order(Comparer<Mail_Content_DTO>.Create(SortMail)));
    }

    public void RefreshList()
    {
        _scroller.Reload();
        _nothing.Active = _mailDisplayData.Count == 0;
    }

    /// <summary>The newest first.</summary>
    public static int SortMail(Mail_Content_DTO a, Mail_Content_DTO b) => b.SentTime.CompareTo(a.SentTime);

    public void OnClaimAllMail()
    {
        // A letter may have come since the box was opened.
        InitializeDatas();
        List<ResourceRewardData> rewards = [.. _mailDisplayData.Where(static mail => !mail.Claimed).SelectMany(static mail => mail.Rewards)];
        // Marked and granted in one frame, so that both are saved or neither.
        Globals.PlayerInfo.SetAllMailClaimed();
        Grant(rewards);
        InitializeDatas();
        RefreshList();
    }

    public void OnDeleteAllReadMail()
    {
        Globals.PlayerInfo.DeleteAllReadMail();
        InitializeDatas();
        RefreshList();
    }

    internal static void Grant(List<ResourceRewardData> rewards)
    {
        if (rewards.Count == 0) return;
        rewards = [.. rewards];
        rewards.StackSameId();
        RewardManager.Instance.Reward([.. rewards.OrderByDescending(static reward => reward.IsVisualAvailable(out var visual) ? (int)visual.Rarity : -1)], null, "mailbox", claim: true, showRewardPopup: true);
    }

    int IListSource.Count => _mailDisplayData.Count;
    float IListSource.SizeOf(int index) => Mail_ListItem.Height;

    UiObject IListSource.ViewOf(RecyclingList list, int index)
    {
        var row = list.Take("letter", Mail_ListItem.Build);
        var item = row.Require<Mail_ListItem>();
        item.ViewPopup = _specificView;
        item.UpdateInfo(_mailDisplayData[index]);
        return row;
    }
}
