/*
 * Builds the shelf for one bar of milestones and paints its board. Build makes the count, the bar,
 * the row of milestones and a container for open rewards, then hands them to two components:
 * ProgressPointUI gets the provider with the bar and the row, and SevenDayProgressUI puts the open
 * rewards into the container.
 */
namespace Game;

/// <summary>The rewards of a week: they stand on a shelf, and the tokens that pay for them fill the bar along its front.</summary>
static class RewardShelf
{
    public const float ShelfHeight = 350, SlotSize = 128, BarFromFoot = 50, BoardFromFoot = Plank - 8;

    const float BarLeft = 196, BarWidth = 770, Plank = 112;

    /// <param name="bubbles">Tells what is wrapped.</param>
    /// <param name="token">What counts.</param>
    public static UiObject Build(IProgressProvider milestones, int token, RewardBubbleView bubbles)
    {
        var icon = Database.GetResource<ResourceEntityHasVisual>(token)?.IconName ?? "";
        // The token is given here, so it is not to be looked up. The same object sits on the count
        // and goes to SevenDayProgressUI, which can change its token later.
        var purse = new ResourceReturnUI(ReturnUIType.Currency, token) { _autoGetCurrencyId = false };
        var count = new Note("0", 68, icon) { Anchor = Anchor.BottomLeft, Pivot = new(.5f), Position = new(124, BarFromFoot), Components = [purse] };
        // Lowered by 18, half the bar's height of 36, from the line on which the count is centred.
        var bar = new ProgressBar(Tone.Green) { Anchor = Anchor.BottomLeft, Position = new(BarLeft, BarFromFoot - 18), Size = new(BarWidth, 36) };
        var places = new Row("Milestones") { Anchor = Anchor.BottomLeft, X = BarLeft, Size = new(BarWidth, ShelfHeight) };
        var open = new UiObject("Open rewards") { Anchor = Anchor.StretchBottom, Y = BoardFromFoot, Height = ShelfHeight - BoardFromFoot };
        // The width is worked out when a milestone is made: 7 of them get 770 / 7 = 110 each.
        var points = new ProgressPointUI
        {
            _template = () => SevenDaysProgressItem.Build(BarWidth / milestones.GetDatas().Count), _itemContainer = places, _progressText = count, _progressFill = bar, DataProvider = milestones,
        };
        return new("RewardShelf")
        {
            Components = [points, new SevenDayProgressUI { _progressPointUi = points, _rewardBubbleView = bubbles, _rewardBubbleContainer = open, _resourceReturnUI = purse }],
            Children =
            [
                new Stage("Tansy") { Anchor = Anchor.Stretch, Pivot = Anchor.Bottom, Children = [Actor.Build(Heroes.Picture("-cheer"), 270, -420, 78)] },
                new UiObject("Plank", Board) { Anchor = Anchor.StretchBottom, Height = Plank }, bar, places, open, count,
            ],
        };
    }

    static void Board(SKCanvas c, SKRect box)
    {
        // Painted from back to front: the ink reaches 5 beyond the board above and below, and the
        // two wooden faces leave just that rim of it visible.
        using (var soft = Paints.Blurred(Palette.PlumDeep.Fade(.5f), 14)) c.DrawRect(0, box.Bottom - 20, box.Right, 30, soft);
        using (var ink = Paints.Fill(Palette.Plum)) c.DrawRect(0, -5, box.Right, box.Height + 10, ink);
        using (var top = Paints.Vertical(0, 26, Palette.Hex("FFDCA6"), Palette.Hex("F2BD7E"))) c.DrawRect(0, 0, box.Right, 26, top);
        using (var front = Paints.Vertical(26, box.Bottom, Palette.Hex("D8935A"), Palette.Hex("AE6842"))) c.DrawRect(0, 26, box.Right, box.Height - 26, front);
    }
}
