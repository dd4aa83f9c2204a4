namespace Game;

/// <summary>The home's middle tab: the chapters, and everything that is a tap away from them.</summary>
public sealed class BattleSheet : GameScreen
{
    // The card stands between the bars at the top and the row of the play button, which gives way in low windows.
    const float Above = 246, RowFoot = 298, RowToCard = 256, TallestCard = 1440;
    const float Usual = 1920, Lowest = 1440, GivesWay = 66;
    const float Side = 108, Round = 148, EdgeToMiddle = 82, Step = 156;

    readonly ChapterPanel _panel = new();
    readonly UiObject _sides = new("Sides") { Anchor = Anchor.StretchTop };
    readonly SideButton[] _rounds =
    [
        BuildRound(-384, "castle", "HOME/Dungeons", nameof(UINameType.Page_EventDungeon)),
        BuildRound(384, "compass", "HOME/Patrol", nameof(UINameType.Page_PatrolPanel)),
    ];

    public BattleSheet() : base(nameof(UINameType.Sheet_Battle))
    {
        Add(_panel);
        AddSide(0, left: true, "wrapped-gift", "HOME/Gift", nameof(UINameType.Page_DailyGift));
        AddSide(1, left: true, "spiral-calendar", "HOME/Week", nameof(UINameType.Page_RewardWeekPopup));
        AddSide(2, left: true, "scroll", "HOME/Quests", nameof(UINameType.Page_SevenDayQuest));
        AddSide(0, left: false, "glowing-star", "HOME/Pass", "Page_BattlePassPopup");
        AddSide(1, left: false, "love-letter", "HOME/Mail", nameof(UINameType.Page_MailBox));
        AddSide(2, left: false, "gear", "HOME/Options", nameof(UINameType.Page_Setting));
        Add(_sides);
        foreach (var round in _rounds) Add(round);
    }

    protected override void OnResized()
    {
        var foot = RowFoot - GivesWay * Math.Clamp((Usual - Size.Y) / (Usual - Lowest), 0, 1);
        var room = Size.Y - Above - foot - RowToCard;
        var top = Above + Math.Max(0, room - TallestCard) / 2;
        (_panel.Top, _panel.CardHeight, _panel.Foot) = (top, Math.Min(room, TallestCard), foot);
        _sides.Y = -top;
        foreach (var round in _rounds) round.Y = foot + 30;
    }

    void AddSide(int row, bool left, string icon, string caption, string screen) => _sides.Add(new SideButton(icon, caption, screen, Tone.Cream)
    {
        Anchor = left ? Anchor.TopLeft : Anchor.TopRight, Pivot = Anchor.Top, Position = new(left ? EdgeToMiddle : -EdgeToMiddle, -row * Step), Size = new(Side),
    });

    static SideButton BuildRound(float x, string icon, string caption, string screen) => new(icon, caption, screen, Tone.Sky) { Anchor = Anchor.Bottom, X = x, Size = new(Round) };
}
