/*
 * Lays out the chapter panel with a column of buttons down each side and, at the bottom, two round
 * buttons with a column of offers above each. Field initialisers build the columns and the round
 * buttons, the constructor fills the columns and adds everything to the screen, and OnResized fits
 * the chapter card into the height that is left. Locks come from FeatureUI: a side button only
 * carries one, while a round button also asks it at each click.
 */
namespace Game;

/// <summary>The home's middle tab: the chapters, and everything that is a tap away from them.</summary>
public sealed class BattleSheet : GameScreen
{
    // The card stands between the bars at the top and the row of the play button.
    const float Above = 246, RowToCard = 256, TallestCard = 1440;
    /// <summary>
    /// EdgeToMiddle runs from the screen's edge to the middle of a button, so a side button begins
    /// at 82 - 108 / 2 = 28. The steps run from one button to the next: 156 leaves a gap of 48, and
    /// 190 one of 82.
    /// </summary>
    const float Side = 108, Round = 148, RoundFoot = ChapterPanel.PlayFoot + 30, EdgeToMiddle = 82, Step = 156, OfferStep = 190;

    readonly ChapterPanel _panel = new();
    // What isn't open yet leaves no gap.
    readonly Column _left = Edge(Anchor.TopLeft, EdgeToMiddle - Side / 2), _right = Edge(Anchor.TopRight, Side / 2 - EdgeToMiddle);
    // Offers come and go, above the round buttons.
    readonly Column _leftOffers = Offers(Anchor.BottomLeft, EdgeToMiddle - Side / 2), _rightOffers = Offers(Anchor.BottomRight, Side / 2 - EdgeToMiddle);
    /// <summary>
    /// Built together with the sheet, so the dungeon's chapter is read from the database once, at
    /// that time; without such a campaign it is 0.
    /// </summary>
    readonly SideButton[] _rounds =
    [
        BuildRound(-384, "castle", "HOME/Dungeons", nameof(UINameType.Page_EventDungeon), "Dungeon", Database.GetEventDungeonUnlockCampaign()?.Index ?? 0),
        BuildRound(384, "compass", "HOME/Patrol", nameof(UINameType.Page_PatrolPanel), "Mine", opensAfter: 3),
    ];

    public BattleSheet() : base(nameof(UINameType.Sheet_Battle))
    {
        Add(_panel);
        AddSide(_left, "wrapped-gift", "HOME/Gift", nameof(UINameType.Page_DailyGift), "Daily Gift", opensAfter: 2);
        AddSide(_left, "spiral-calendar", "HOME/Week", nameof(UINameType.Page_RewardWeekPopup), "7 Days Login", opensAfter: 1);
        _left.Add(SevenDayEventGroupController.Build(Side, Step - Side));
        AddSide(_right, "glowing-star", "HOME/Pass", "Page_BattlePassPopup", "Battle Pass", opensAfter: 5);
        AddSide(_right, "love-letter", "HOME/Mail", nameof(UINameType.Page_MailBox), "Mail", opensAfter: 1);
        AddSide(_right, "gear", "HOME/Options", nameof(UINameType.Page_Setting));
        AddSide(_leftOffers, "wrapped-gift", "HOME/Welcome", nameof(UINameType.Page_NewbiePopup));
        AddSide(_rightOffers, "muted-speaker", "HOME/NoAds", nameof(UINameType.Page_NoAdsOffer));
        AddSide(_rightOffers, "link", "HOME/Chain", nameof(UINameType.Page_ChainPackPopup));
        PromotionBox.AddTo(_leftOffers, Side);
        Add(_left);
        Add(_leftOffers);
        Add(_rightOffers);
        Add(_right);
        foreach (var round in _rounds) Add(round);
    }

    protected override void OnResized()
    {
        // The card takes the room up to its greatest height, and what is left over is split above
        // and below. With a room of 1640 it is 1440 tall and begins at 246 + 100 = 346; with 1200
        // it fills the room and begins at 246.
        var room = Size.Y - Above - ChapterPanel.PlayFoot - RowToCard;
        var top = Above + Math.Max(0, room - TallestCard) / 2;
        (_panel.Top, _panel.CardHeight) = (top, Math.Min(room, TallestCard));
        // The side columns hang from the top corners and begin level with the card; Y counts
        // upwards, hence the minus.
        _left.Y = _right.Y = -top;
    }

    /// <param name="feature">What it belongs to; empty for what is always there.</param>
    /// <param name="opensAfter">The chapter that has to be won.</param>
    static void AddSide(Column edge, string icon, string caption, string screen, string feature = "", int opensAfter = 0)
    {
        var button = new SideButton(icon, caption, screen, Tone.Cream) { Size = new(Side) };
        if (feature != "") button.Add(new FeatureUI { featureName = feature, OpensAfter = opensAfter, Icon = icon, lockType = LockType.DisableButton });
        edge.Add(button);
    }

    static Column Edge(Anchor corner, float x) => new(spacing: Step - Side) { Anchor = corner, X = x, Width = Side };
    /// <summary>
    /// The lowest offer begins 92 above the top edge of the round buttons.
    /// </summary>
    static Column Offers(Anchor corner, float x) => new(spacing: OfferStep - Side) { Anchor = corner, Position = new(x, RoundFoot + Round + 92), Width = Side };

    static SideButton BuildRound(float x, string icon, string caption, string screen, string feature, int opensAfter)
    {
        var button = new SideButton(icon, caption, screen, Tone.Sky) { Anchor = Anchor.Bottom, Position = new(x, RoundFoot), Size = new(Round) };
        var cover = new UiObject("Locked", static (c, box) => c.Button(box, Tone.Slate, Round * .28f)) { Anchor = Anchor.Stretch, Children = [new Image("locked", 84) { Y = 8 }] };
        var lockable = new FeatureUI { featureName = feature, OpensAfter = opensAfter, Icon = icon, _lockBackground = cover, ShowFTUEOnUnlock = true };
        button.Add(cover);
        button.Add(lockable);
        // Its name stays in sight, and in reach.
        cover.SiblingIndex = 1;
        // Taken before OnClick is replaced: read inside the new handler, it would be that handler,
        // calling itself without end.
        var open = button.OnClick!;
        // The lock is asked at each click, so a feature that opens while the sheet exists works
        // without a rebuild.
        button.OnClick = () => (lockable.IsFeatureUnlocked() ? open : lockable.Tell)();
        return button;
    }
}
