/*
 * Builds a button with four element pictures that opens a panel of which element beats which, and
 * fades the whole during waves. Build makes the view before the button, whose click calls it, and
 * hands it the panel. In a run OnStart listens to player actions and turns them into calls of
 * Show.
 */
namespace Game.Combat;

/// <summary>Which element beats which, and by how much. In a run it steps aside while there is a fight.</summary>
public sealed class ElementalCounterView : AutoHideViaTapPanel
{
    const float FadeTime = .2f;
    /// <summary>
    /// Each is shown beating the next, so the order makes the pairs.
    /// </summary>
    static readonly Elemental[] Cycle = [Elemental.Fire, Elemental.Plant, Elemental.Electric, Elemental.Ice];

    UiObject Element => (UiObject)Object;

    /// <summary>What it tells opens to its right.</summary>
    public static UiObject Build(float size)
    {
        var panel = new Column("Elements", 18)
        {
            Look = Style.Card, TakesHits = true, Padding = new(34, 28, 34, 38), Anchor = Anchor.TopRight, Pivot = Anchor.TopLeft, X = 16, Active = false,
        };
        panel.Add(new Label("ELEMENT/Title", Style.Heading with { Size = 40 }) { Wraps = false });
        // For i = 3, (3 + 1) % 4 is 0: Ice against Fire closes the circle.
        for (var i = 0; i < Cycle.Length; i++) panel.Add(Counter(Cycle[i], Cycle[(i + 1) % Cycle.Length]));
        var view = new ElementalCounterView { DescriptionPanel = panel };
        // The pictures go round a square by index: (-1, 1), (1, 1), (1, -1), (-1, -1). At size 100
        // each is 36 wide and 19 off the middle both ways, before the shift of 4.
        var button = new Button
        {
            Name = "Elements", Anchor = Anchor.Stretch, Look = static (c, box) => c.Block(box, Tone.Cream, box.Height * .28f, 8), OnClick = view.ToggleDescriptionPanel,
            Children = [.. Cycle.Select((element, i) => new Image(Picture(element), size * .36f) { Position = new Vector2(i is 0 or 3 ? -1 : 1, i < 2 ? 1 : -1) * size * .19f + new Vector2(0, 4) })],
        };
        return new("ElementalCounter") { Size = new(size), Components = [view], Children = [button, panel] };
    }

    protected override void OnStart()
    {
        // In a trial everybody has the same element, and the counter stays in sight.
        if (!Globals.IsGameplayNow() && !Globals.IsDungeonGameplayNow() || EventDungeonRun.Dungeon?.IsElementalTrial() == true) return;
        PlayerActionEvent.PlayerActionObserver.Subscribe(action =>
        {
            if (action.EventType == PlayerActionEventType.StartWave) Show(false);
            else if (action.EventType is PlayerActionEventType.EnterShop or PlayerActionEventType.EnterBuffShop) Show(true);
        }).RegisterTo(DestroyToken);
    }

    void Show(bool isShown)
    {
        // Ends a fade still running, so that two don't work on the same opacity.
        Tween.Kill(this);
        // At once, not after the fade: while fading out it already takes no taps.
        Element.Interactable = Element.BlocksHits = isShown;
        Tween.Fade(Element, isShown ? 1 : 0, FadeTime).Id(this);
    }

    static Row Counter(Elemental attacker, Elemental defender)
    {
        // A modifier of .125 gives 12.5 and shows as 12, as halves go to the even number.
        var percent = MathF.Round(Database.ElementCounterMod.GetMod(attacker, defender) * 100, MidpointRounding.ToEven);
        return new("Counter", 18)
        {
            new Image(Picture(attacker), 70), new UiObject("Beats", static (c, box) => c.Arrow(box.MidX, box.MidY, 0, 34)) { Size = new(44) },
            new Image(Picture(defender), 70), new Label("ELEMENT/Bonus", Style.Heading with { Size = 42, Color = Palette.GreenDeep }) { Values = [percent], Wraps = false },
        };
    }

    static string? Picture(Elemental element) => ElementalSpriteData.Default.GetSprite(element, 0);
}
