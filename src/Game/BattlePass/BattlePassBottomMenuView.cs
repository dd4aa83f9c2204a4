/*
 * Draws the two tabs at the foot of the season's page and reports a tap through Chosen. Show
 * throws the old tabs away and builds new ones for the chosen side, while the two badges are kept
 * as fields and move into the new tabs, so what they show outlives the rebuild. UpdateNotify only
 * switches the badges and needs no rebuild.
 */
namespace Game.BattlePass;

/// <summary>The pass's two tabs, with badges for what can be claimed there.</summary>
public sealed class BattlePassBottomMenuView : UiObject
{
    readonly Badge notifyStage = new() { Active = false }, notifyQuest = new() { Active = false };

    public BattlePassBottomMenuView() : base("Tabs", static (c, box) => c.Block(box, Tone.Plum, 0, 0)) => (Anchor, Margin, Height) = (Anchor.StretchBottom, new(-10, 0), 156);

    /// <summary>Whether the quests were chosen.</summary>
    public Action<bool>? Chosen { get; set; }

    public void Show(bool quests)
    {
        // The badges leave the old tabs first, or they would be destroyed along with them.
        notifyStage.SetParent(null, keepWorld: false);
        notifyQuest.SetParent(null, keepWorld: false);
        foreach (var old in Children.ToArray()) old.Destroy();
        Add(Tab("BATTLEPASS/Levels", "star", -260, !quests, notifyStage, () => Chosen?.Invoke(false)));
        Add(Tab("BATTLEPASS/Quests", "scroll", 260, quests, notifyQuest, () => Chosen?.Invoke(true)));
    }

    public void UpdateNotify()
    {
        // The chest has no tab of its own, so it counts for the levels.
        notifyStage.Active = BattlePassService.CanClaimAnyStage() || BattlePassService.CanClaimChest();
        notifyQuest.Active = BattlePassService.CanClaimAnyQuest();
    }

    /// <summary>
    /// The open tab has no click action, so tapping it again does nothing; it also stands 20 units
    /// higher (-44 against -64).
    /// </summary>
    static Button Tab(string name, string icon, float x, bool isOn, Badge badge, Action choose) => new()
    {
        // It reaches below the window.
        Name = name, Anchor = Anchor.Bottom, Position = new(x, isOn ? -44 : -64), Size = new(480, 220), Look = isOn ? Style.Block(Tone.Gold, 34) : null, Sound = "UI_Tab", OnClick = isOn ? null : choose,
        Children =
        [
            new Row(16)
            {
                Anchor = Anchor.Top, Y = isOn ? -38 : -32,
                Children = [new Image(icon, isOn ? 100 : 84) { Children = [badge] }, new Label(isOn ? Texts.Upper(name) : name, isOn ? Style.Caption with { Size = 46 } : Style.Number with { Size = 40, Color = Palette.Lilac }) { Wraps = false }],
            },
        ],
    };
}
