using Game.Combat;

namespace Game.DialougeSystem;

/// <summary>A place on the screen where two can talk: their portraits behind a card with the line. Its name is that of the place.</summary>
public sealed class DialogueUIPosition : Group
{
    /// <summary>Below the card's upper edge.</summary>
    const float WaistLower = 30;
    static readonly SKPoint Light = new(800, 880);

    DialogueUIPosition(DialoguePlan plan) : base(plan.Name)
    {
        Active = false;
        LineView = new(Style.Body with { Size = plan.Text }, plan.Patience) { Anchor = Anchor.Stretch, Margin = new(44, 34, 44, 20) };
        CharacterUis = [.. ((int[])[-1, 1]).Select(side => new CharacterUi(plan, side))];
        // Who is broader than the card goes on beside it, but nobody stands out below.
        var behind = plan.Card.Height - 40;
        var people = new SceneObject("People") { Position = new(0, (behind - WaistLower) / Camera.CanvasUnits), Children = [.. CharacterUis.Select(static who => who.Portrait)] };
        Portraits = new("Portraits") { Rect = new(0, 0, Screen.Width, plan.Card.Y + behind), Pivot = Anchor.Bottom, Clips = true, Children = [people] };
        Card = new("Card", Style.Sheet) { Rect = plan.Card, Children = [LineView, .. CharacterUis.Select(static who => who.NamePanel)] };
    }

    public LinePresenter LineView { get; }
    public IReadOnlyList<CharacterUi> CharacterUis { get; }

    Stage Portraits { get; }
    UiObject Card { get; }

    /// <summary>While they talk here, all goes on. In a fight only the card itself takes taps.</summary>
    public static DialogueUIPosition Beside()
    {
        var position = new DialogueUIPosition(DialoguePlan.CenterLow);
        position.Card.Add(position.Advancer());
        position.Add(new TapAnywhere(position.LineView));
        position.Add(new RunDesign { Below = [position.Portraits, position.Card] });
        return position;
    }

    /// <summary>Here they have the screen for themselves.</summary>
    public static DialogueUIPosition Alone(DialogueRunner runner)
    {
        var position = new DialogueUIPosition(DialoguePlan.Center);
        position.Add(new UiObject("Veil", Veil) { Anchor = Anchor.Stretch });
        position.Add(position.Advancer());
        position.Add(new RunDesign
        {
            Below =
            [
                new BagFabric { Rect = new((Screen.Width - BagFabric.Across) / 2, BagFabric.ClosedTop, BagFabric.Across, 716) }, position.Portraits, position.Card,
                new Label("DIALOGUE/GoOn", Style.Title with { Size = 62 }) { Rect = new(140, 1640, 800, 80) },
                new Button("DIALOGUE/Skip", Tone.Plum, Style.Caption with { Size = 38, Outline = 0 }) { Name = "Skip", Rect = new(420, 1752, 240, 84), Radius = 42, OnClick = runner.Stop },
            ],
        });
        return position;
    }

    /// <summary>From now on whoever speaks does so here.</summary>
    public void Activate(DialogueRunner runner) => runner.LineView = LineView;

    /// <summary>Takes the taps that go on.</summary>
    Panel Advancer()
    {
        var panel = new Panel("GoOn") { Anchor = Anchor.Stretch };
        panel.GetOrAdd<PointerEvents>().Pressed += _ => LineView.Advance();
        return panel;
    }

    static void Veil(SKCanvas c, SKRect box)
    {
        using (var dark = Paints.Vertical(0, box.Height, Palette.Hex("2B1750").Fade(.74f), Palette.Hex("4B1F7A").Fade(.84f), Palette.Night.Fade(.92f))) c.DrawRect(box, dark);
        var y = RunDesign.Lower(Light.Y, box.Height);
        c.Rays(Light.X, y, 860, Palette.Hex("FFB0DC").Fade(.2f), 18);
        c.Glow(Light.X, y, 640, Palette.Hex("FFB08A").Fade(.85f), overDark: true);
    }

    /// <summary>Between the fights nobody has to aim.</summary>
    sealed class TapAnywhere(LinePresenter line) : Component
    {
        protected override void OnUpdate()
        {
            if (Input.Pressed && FightPhase.Instance is not { InCombat: true }) line.Advance();
        }
    }
}
