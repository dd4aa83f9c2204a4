/*
 * Marks the player's place with a dashed line across the tracks and a button that carries a level
 * and its price in gems. UpdateData stores both and colours the price. A tap compares gems and
 * price anew, then hands the level to OnCallUnlock or shows a toast; no gems are spent here.
 */
namespace Game.BattlePass;

/// <summary>Stands where the player has come to, and offers to finish the level for gems.</summary>
public sealed class BattlePassUnlock : UiObject
{
    public const float BarHeight = 70;
    static readonly SKColor colorNotEnoughGem = Palette.Hex("FF8A7A");

    /// <summary>
    /// Centred on the columns: 164 + 185 puts its left edge at 349, and half of 510 more gives 604,
    /// which is also 164 + 880 / 2.
    /// </summary>
    readonly Button buttonUnlock = new(Tone.Sky) { Name = "BuyLevel", Rect = new(PassColumns.Left + 185, 0, 510, BarHeight), Radius = 30 };
    readonly Label _text = new("BATTLEPASS/Finish", Style.Caption with { Size = 36 }) { Wraps = false }, textPrice = new("", Style.Caption with { Size = 40 }) { Wraps = false };
    int currentStage, _price;

    public BattlePassUnlock() : base("Here", static (c, box) =>
    {
        // Gold ends at the middle of the bar, just where the dashed line crosses.
        PassColumns.DrawRail(c, box.Height, box.MidY);
        using var ink = Paints.Dashed(Palette.GoldLight, 6, 2, 16);
        c.DrawLine(PassColumns.Left, box.MidY, PassColumns.Left + PassColumns.AllColumns, box.MidY, ink);
    })
    {
        (Anchor, Height) = (Anchor.StretchTop, BarHeight);
        buttonUnlock.Add(new Row(10) { Y = 4, Children = [_text, new Image("gem-stone", 50), textPrice] });
        buttonUnlock.OnClick = Unlock;
        Add(buttonUnlock);
    }

    public Action<int>? OnCallUnlock { get; set; }

    public void UpdateData(int stage, int price)
    {
        (currentStage, _price) = (stage, price);
        (_text.Values, textPrice.Text) = ([stage], $"{price}");
        ShowWhetherEnough();
    }

    /// <summary>
    /// The colour isn't bound to the gems, so this has to be called again after they change.
    /// </summary>
    public void ShowWhetherEnough() => textPrice.Color = IsEnough ? SKColors.White : colorNotEnoughGem;

    public void Unlock()
    {
        if (IsEnough) OnCallUnlock?.Invoke(currentStage);
        else ToastNotification.Show(GameMessageType.Toast, "TALENTVIEW/Toast_NotEnoughResources", 1);
    }

    bool IsEnough => Globals.PlayerInfo.HasResource(ResourceId.Gems, _price);
}
