/*
 * Shows one gear on the armory's shelf, either owned, with its plate, level and cards, or as a
 * dashed gap that names the chapter to reach. Refresh destroys all children and builds one of the
 * two again from the player's data, so nobody may hold on to a child. A click opens the upgrade
 * popup; when that closes, the item refreshes itself first and then raises OnClosedEvent.
 */
namespace Game;

/// <summary>A line of gears on its shelf: its first gear, its level and its cards. What isn't found yet leaves a gap.</summary>
public sealed class GearUIItem : Button
{
    public const float RowHeight = 342;
    static readonly SKRect Plate = Painter.Box(18, 24, 290, 228);

    readonly GearData _gearData;

    public GearUIItem(GearData gear)
    {
        (_gearData, Name, Height) = (gear, $"Gear{gear.UpgradeID}", RowHeight);
        OnClick = () => UINagivator.Instance?.Push<GearUIUpgradePopup>(GearUIUpgradePopup.ScreenName, 0, popup =>
        {
            popup.UpdateInfo(_gearData);
            // OnClosed is a property holding a callback, not an event, and the popup calls it from
            // its OnDestroy.
            popup.OnClosed = () =>
            {
                Refresh();
                OnClosedEvent?.Invoke();
            };
        });
        Refresh();
    }

    /// <summary>Its popup is gone: much may have been done there.</summary>
    public event Action? OnClosedEvent;

    public void Refresh()
    {
        // Walks a copy, since destroying a child may change the list it stands in.
        foreach (var old in Children.ToArray()) old.Destroy();
        // The popup asks IsEquippedGear too before it offers an upgrade, so a gap here never leads
        // to upgrade buttons there.
        if (Globals.PlayerInfo.IsEquippedGear(_gearData.Id)) ShowOwned();
        else ShowLocked();
    }

    void ShowOwned()
    {
        var player = Globals.PlayerInfo;
        var (cards, isMax) = (_gearData.GetGearUpgradeData().CardRequired, _gearData.IsMaxUpgraded());
        // Looks at the cards alone: the other costs in UpgradeRequires have no say in the gold
        // plate or the rise sign.
        var isReady = !isMax && cards.IsEnough;
        var mastery = player.GetGearMasteryLevelClaimed(_gearData.DeclaredGroupId);
        Add(new UiObject("Plate", (c, box) => DrawPlate(c, box, isReady)) { Rect = Plate });
        if (GearSign.Build(_gearData) is { } sign)
        {
            sign.Rect = new(34, 42, 46, 46);
            Add(sign);
        }
        if (mastery > 0) Add(new Image("sports-medal") { Rect = new(31, 100, 52, 56), Children = [new Label($"{mastery}", Style.Caption with { Size = 28, Outline = 7 }) { Rect = new(0, 30, 52, 30) }] });
        Add(new Label(_gearData.Name, Style.Number with { Size = 30, Color = Palette.Plum }) { Rect = new(35, 192, 256, 44), Wraps = false });
        Add(new Label(Texts.Get("GENERIC/Level", player.GetGearUpgradeLevel(_gearData.UpgradeID)), Style.Caption with { Size = 34, Align = SKTextAlign.Left }) { Rect = new(20, 276, 100, 48), Wraps = false });
        // With 3 of 10 cards the bar stands at .3. It is full at the top level, and also when no
        // cards are asked for, which would otherwise divide by zero.
        Add(new ProgressBar(isReady || isMax ? Tone.Green : Tone.Sky, isMax || cards.Value == 0 ? 1 : (float)cards.Owned.Value / cards.Value)
        {
            Rect = new(134, 283, 166, 34),
            Children = [new Label(isMax ? Texts.Get("GEARVIEW/Max") : $"{cards.Owned.Value}/{cards.Value}", Style.Caption with { Size = 28, Outline = 7 }) { Anchor = Anchor.Stretch, Margin = new(22, -6, isReady ? 24 : 0, -4), Wraps = false }],
        });
        Add(new Image("label", 46) { Rect = new(112, 276, 48, 48) });
        if (isReady) Add(new UiObject("Rise", Style.Rise) { Rect = new(266, 276, 48, 48) });
        // Wider than isReady: a claimable mastery or collection gift brings the badge as well,
        // even at the top level.
        if (ArmoryCTANotification.IsCalling(_gearData)) Add(new Badge { Position = new(-26, -30) });
    }

    void ShowLocked()
    {
        Add(new UiObject("Gap", DrawGap) { Rect = Plate });
        Add(new Label(_gearData.Name, Style.Number with { Size = 30, Color = Palette.Lilac.Fade(.75f) }) { Rect = new(35, 192, 256, 44), Wraps = false });
        // No chapter may match. Then the label says Unknown, and its value is null.
        var chapter = Database.AllCampaigns.FirstOrDefault(chapter => chapter.LevelId == _gearData.UnlockedFromChapter);
        Add(new Row(8)
        {
            Rect = new(18, 276, 290, 48), Align = Anchor.Center,
            Children = [new Image("locked", 36), new Label(chapter is null ? "GEARVIEW/Unknown" : "GEARVIEW/Reach", Style.Caption with { Size = 28, Outline = 7 }) { Values = [chapter?.Index] }],
        });
    }

    void DrawPlate(SKCanvas c, SKRect box, bool isReady)
    {
        if (isReady) c.Halo(box, Palette.Gold, 30, 20);
        c.Block(box, isReady ? Tone.Gold : Tone.Cream, 30, 10);
        var field = new SKRect(box.Left + 9, box.Top + 9, box.Right - 9, box.Bottom - 19);
        using (var pale = Paints.Radial(new(box.MidX, 92), 190, SKColors.White, Palette.Cream)) c.DrawRoundRect(field, 22, 22, pale);
        c.Sprite(Sprites.Fit(_gearData.UiIconPath, 160), Painter.Around(box.MidX + 10, 92, 176, 150), drop: true);
    }

    /// <summary>As in the Bag, a dashed place waits for what is still to come.</summary>
    void DrawGap(SKCanvas c, SKRect box)
    {
        using (var dark = Paints.Fill(Palette.PlumDeep.Fade(.28f))) c.DrawRoundRect(box, 30, 30, dark);
        using (var seam = Paints.Dashed(SKColors.White.Fade(.4f), 4, 14, 12)) c.DrawRoundRect(box.Grow(-6), 26, 26, seam);
        c.Sprite(Sprites.Fit(_gearData.UiIconPath, 160), Painter.Around(box.MidX, 92, 176, 140), overlay: Palette.Plum);
    }
}
