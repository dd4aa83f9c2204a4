/*
 * Runs the mailbox page: it turns saved mails into display letters, feeds them to a recycling list
 * and claims or deletes them in bulk. Build assembles the popup around the page, and OnStart
 * connects the list and the buttons before the first load. After a change to the saved mails,
 * InitializeDatas must rebuild _mailDisplayData before RefreshList makes the list show it. A
 * tapped letter opens in _specificView, which shares its display object with the row, so OnUpdate
 * notices when its flags change.
 */
namespace Game.MailBox;

/// <summary>The mailbox: letters, newest first.</summary>
public sealed class Page_MailBoxPopup : Component, IListSource
{
    const float CardWidth = 980, Postman = 346, Above = 20, Below = 236, Gap = 24;
    // Of the card, around its letters.
    const float Head = 80, Foot = 190;
    const int FewestRows = 1;

    readonly Page_MailBoxPopup_SpecificVIew _specificView = new();
    readonly RecyclingList _scroller = new("Letters") { Anchor = Anchor.Stretch, Margin = new(8, Head, 8, Foot), Spacing = Gap, Padding = new(28, Gap) };
    readonly Button _deleteReadMailButton = new("MAIL/DeleteRead", Tone.Sky, Style.Button with { Size = 46 }) { Name = "DeleteRead", Anchor = Anchor.BottomLeft, Position = new(36, 52), Size = new(330, 112), Radius = 40 };
    readonly Button _claimAllMailButton = new("MAIL/TakeAll", Tone.Green) { Name = "TakeAll", Anchor = Anchor.BottomRight, Position = new(-36, 38), Size = new(548, 140), Radius = 46 };
    readonly Label _nothing = new("MAIL/Nothing", Style.Quiet with { Size = 40 }) { Anchor = Anchor.StretchMiddle, Margin = new(80, 0, 80, 0), Height = 120 };
    readonly List<Mail_Content_DTO> _mailDisplayData = [];
    readonly UiObject _mailbox = new("Mailbox") { Anchor = Anchor.StretchCenter, Width = CardWidth };

    public static GameScreen Build()
    {
        var page = new Page_MailBoxPopup();
        var close = new CloseButton(() => UINagivator.Instance?.PopPage()) { Anchor = Anchor.TopRight, Pivot = Anchor.Center, Position = new(-16, 32) };
        var card = new Panel("Card", Style.Sheet)
        {
            Anchor = Anchor.Stretch, Margin = new(0, Postman, 0, 0),
            Children =
            [
                page._scroller, page._nothing, page._deleteReadMailButton, page._claimAllMailButton,
                new Ribbon("HOME/Mail") { Anchor = Anchor.Top, Pivot = Anchor.Center, Position = new(0, 8), Size = new(560, 116) }, close,
            ],
        };
        page._mailbox.Add(new Stage("Postman") { Look = Wallpaper.Light, Overhang = 400, Anchor = Anchor.Top, Y = 6 - Postman, Size = new(600, 340), Children = [Actor.Build("keeper-103", 270, 30, 42)] });
        page._mailbox.Add(card);
        return new Popup(nameof(UINameType.Page_MailBox), page._mailbox) { CloseButton = close, ClosesOutside = true, Components = [page], Children = [page._specificView.Object] };
    }

    protected override void OnStart()
    {
        // The source has to be in place before RefreshList below reloads the list.
        _scroller.Source = this;
        _claimAllMailButton.OnClick = OnClaimAllMail;
        _deleteReadMailButton.OnClick = OnDeleteAllReadMail;
        InitializeDatas();
        RefreshList();
    }

    // Letters are also emptied one by one.
    protected override void OnUpdate()
    {
        Fit();
        _claimAllMailButton.Tone = _mailDisplayData.Exists(static mail => mail.IsClaimable) ? Tone.Green : Tone.Slate;
        // A read letter whose rewards still wait doesn't count here, only one with nothing left to
        // take.
        _deleteReadMailButton.Tone = _mailDisplayData.Exists(static mail => mail is { Read: true, IsClaimable: false }) ? Tone.Sky : Tone.Slate;
    }

    /// <summary>Few letters need no whole page.</summary>
    void Fit()
    {
        // An empty box keeps the height of one row, which leaves room for the label that says
        // there is nothing.
        var rows = Math.Max(FewestRows, _mailDisplayData.Count);
        var needed = Postman + Head + Foot + rows * (Mail_ListItem.Height + Gap) + Gap;
        // Half of the height left over goes above the box and half below. Three letters need 346 +
        // 80 + 190 + 3 * 258 + 24 = 1414; on a page 1920 high that leaves (1920 - 20 - 236 - 1414)
        // / 2 = 125, so the margins are 145 and 361. With many letters spare is 0 and the list
        // scrolls.
        var spare = Math.Max(0, ((UiObject)Object).Size.Y - Above - Below - needed) / 2;
        _mailbox.Margin = new(0, Above + spare, 0, Below + spare);
    }

    public void InitializeDatas()
    {
        _mailDisplayData.Clear();
        // Makes new display objects, so rows and an open letter hold the old ones until they are
        // updated. The sort is stable: letters sent at the same time keep their saved order.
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
        // The display letters are copies of the saved ones, so they are read again to show up as
        // claimed.
        InitializeDatas();
        RefreshList();
    }

    public void OnDeleteAllReadMail()
    {
        Globals.PlayerInfo.DeleteAllReadMail();
        InitializeDatas();
        RefreshList();
    }

    /// <summary>
    /// Pays out for the whole box as well as for a single letter. An empty list ends here, so no
    /// reward popup appears for it.
    /// </summary>
    internal static void Grant(List<ResourceRewardData> rewards)
    {
        if (rewards.Count == 0) return;
        // Stacking is done on a copy, which leaves the caller's list as it was.
        rewards = [.. rewards];
        rewards.StackSameId();
        // The rarest come first; a reward without a visual gets -1 and so goes behind rarity 0.
        RewardManager.Instance.Reward([.. rewards.OrderByDescending(static reward => reward.IsVisualAvailable(out var visual) ? (int)visual.Rarity : -1)], null, "mailbox", claim: true, showRewardPopup: true);
    }

    int IListSource.Count => _mailDisplayData.Count;
    float IListSource.SizeOf(int index) => Mail_ListItem.Height;

    UiObject IListSource.ViewOf(RecyclingList list, int index)
    {
        // The row may have shown another letter before, so the popup and the letter are set each
        // time.
        var row = list.Take("letter", Mail_ListItem.Build);
        var item = row.Require<Mail_ListItem>();
        item.ViewPopup = _specificView;
        item.UpdateInfo(_mailDisplayData[index]);
        return row;
    }
}
