namespace Game.DialougeSystem;

public enum CharacterState { None, Active, Listener }

/// <summary>One side of a conversation: a portrait with a mood, and a name on a plate.</summary>
public sealed class CharacterUi
{
    static readonly Tone Quiet = Tone.Of("A58CC8", "7E66A6", "543F7C");

    /// <param name="side">-1 on the left, 1 on the right.</param>
    public CharacterUi(DialoguePlan plan, int side)
    {
        Portrait = new(plan.Portrait, plan.Legs) { X = side * plan.Apart / Camera.CanvasUnits, Scale = new(-side, 1) };
        Portrait.Sign.FlipX = side > 0;
        NameText = new("", Style.Caption with { Size = plan.Plate.Height * .53f }) { Anchor = Anchor.Stretch, Margin = new(16, 0, 16, 8) };
        NamePanel = new("Name", Plate) { Rect = plan.Plate with { X = side < 0 ? plan.Plate.X : plan.Card.Width - plan.Plate.X - plan.Plate.Width }, Children = [NameText] };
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
            NamePanel.Redraw();
        }
    } = 1;

    public bool IsShown { set => Portrait.Active = NamePanel.Active = value; }

    void Plate(SKCanvas c, SKRect box) => c.Block(box, new Tone(Quiet.Light.Mix(Tone.Gold.Light, Light), Quiet.Body.Mix(Tone.Gold.Body, Light), Quiet.Deep.Mix(Tone.Gold.Deep, Light)), 30, 7);
}
