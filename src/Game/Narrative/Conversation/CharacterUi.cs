namespace Game.DialougeSystem;

public enum CharacterState { None, Active, Listener }

/// <summary>One side of a conversation: a portrait with a mood, and a name on a plate.</summary>
public sealed class CharacterUi
{
    const float NameEdge = 24;
    static readonly Tone Quiet = Tone.Of("A58CC8", "7E66A6", "543F7C");

    readonly DialoguePlan _plan;
    readonly int _side;

    /// <param name="side">-1 on the left, 1 on the right.</param>
    public CharacterUi(DialoguePlan plan, int side)
    {
        (_plan, _side) = (plan, side);
        Portrait = new(plan.Portrait, plan.Legs) { X = side * plan.Apart / Camera.CanvasUnits, Scale = new(-side, 1) };
        Portrait.Sign.FlipX = side > 0;
        NameText = new("", Style.Caption with { Size = plan.Plate.Height * .53f }) { Anchor = Anchor.Stretch, Margin = new(16, 0, 16, 8), Wraps = false };
        NamePanel = new("Name", Plate) { Rect = PlateRect(plan.Plate.Width), Children = [NameText] };
        Mood = new() { _characterImages = [Portrait.Sign] };
        Portrait.Add(Mood);
    }

    public Portrait Portrait { get; }
    public UiObject NamePanel { get; }
    public Label NameText { get; }
    public GeneralCCommands Mood { get; }
    public CharacterState CurrentState { get; set; }

    /// <summary>From the listener's dusk, 0, to the light in which one talks, 1.</summary>
    public float Light
    {
        get;
        set
        {
            field = value;
            Portrait.Colour = NarractiveConversation.Listens.Mix(SKColors.White, value);
            NameText.Color = Palette.Lilac.Mix(SKColors.White, value);
            // Beside those who stand on the field there are no portraits: only the talker needs a name.
            NamePanel.Alpha = Portrait.Key == "" ? value : 1;
            NamePanel.Redraw();
        }
    } = 1;

    /// <summary>A key of the texts, or the name itself. Its plate grows with it towards the middle.</summary>
    public string Name
    {
        set
        {
            NameText.Text = value;
            NamePanel.Rect = PlateRect(Math.Max(_plan.Plate.Width, NameText.PreferredSize.X + 2 * NameEdge));
        }
    }

    public bool IsShown { set => Portrait.Active = NamePanel.Active = value; }

    UiRect PlateRect(float width) => _plan.Plate with { X = _side < 0 ? _plan.Plate.X : _plan.Card.Width - _plan.Plate.X - width, Width = width };

    void Plate(SKCanvas c, SKRect box) => c.Block(box, new Tone(Quiet.Light.Mix(Tone.Gold.Light, Light), Quiet.Body.Mix(Tone.Gold.Body, Light), Quiet.Deep.Mix(Tone.Gold.Deep, Light)), 30, 7);
}
