/*
 * Builds and fills the popup that shows a fusion's result. Build makes the card with its claim
 * button, Show pushes the popup and passes both items to UpdateInfo, and that adds the parts which
 * depend on them.
 */
namespace Game.EquipmentSystem;

/// <summary>What became of the things on the fusing table, and how much better it is.</summary>
public sealed class FusingPopup : Component
{
    const float Width = 860, Height = 800, Tile = 330;

    readonly Panel _card = new("Card", Style.Sheet) { Size = new(Width, Height) };

    public static GameScreen Build()
    {
        var popup = new FusingPopup();
        // The button sits in the card but hangs 50 below its lower edge. Its handler needs the
        // popup instance, which is why that is created first.
        var take = new Button("REWARD/Claim", Tone.Green) { Name = "Close", Anchor = Anchor.Bottom, Pivot = Anchor.Top, Y = -50, Size = new(430, 156), Radius = 44, OnClick = () => UINagivator.Instance?.Close(popup) };
        popup._card.Add(take);
        return new Popup(nameof(UINameType.Page_FusingPopup), popup._card) { CloseButton = take, OpenSound = "UI_Reward_Appear", Components = [popup] };
    }

    public static void Show(EquipmentData main, EquipmentData result) => UINagivator.Instance?.Push<FusingPopup>(UINameType.Page_FusingPopup, 0, popup => popup.UpdateInfo(main, result));

    /// <summary>
    /// Adds to the card and removes nothing, so call it once per popup.
    /// </summary>
    public void UpdateInfo(EquipmentData main, EquipmentData result)
    {
        var rarity = (int)result.Rarity;
        // Starts at scale zero and stays invisible until the tween at the end brings it to 1.
        var tile = new ItemTile(result.IconName, rarity) { Size = new(Tile), Y = 20, Scale = Vector2.Zero };
        _card.Add(new UiObject("Shine", Wallpaper.Shine(rarity))
        {
            Rect = new(16, 16, Width - 32, 520),
            Children = [new UiObject("Halo", static (c, box) => c.Halo(box, Palette.GoldLight, 60, 40)) { Size = new(Tile), Y = 20, Overhang = 160 }, tile],
        });
        // Its centre lies on the lower edge of the shine: 16 from the top plus 520 high gives 536.
        var rank = FusionGain.Rank(result);
        (rank.Anchor, rank.Pivot, rank.Y) = (Anchor.Top, new(.5f), -536);
        _card.Add(rank);
        _card.Add(new Ribbon(result.NameKey, Tone.Rarity(rarity)) { Anchor = Anchor.Top, Pivot = Anchor.Center, Y = -10, Size = new(700, 112) });
        var gains = new Row("Gains", 40) { Anchor = Anchor.Top, Y = -594 };
        // Either card can be null, for an item without stats or without a new skill, so the row
        // holds none, one or two.
        foreach (var gain in new[] { FusionGain.Stat(main, result), FusionGain.Skill(result) })
            if (gain is not null) gains.Add(gain);
        _card.Add(gains);
        Tween.Scale(tile, 1, .4f).Ease(Ease.OutBack).Delay(.1f);
    }
}
