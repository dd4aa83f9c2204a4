namespace Game;

/// <summary>One short line on cream, and behind it whoever says it.</summary>
public sealed class Hint : UiObject
{
    public const float CardWidth = 1000, CardHeight = 170;
    /// <summary>How far the speaker stands out above the card.</summary>
    public const float Rises = 222;
    const float SpeakerHeight = 322;
    static readonly Vector2 NoteSize = new(324, 216);
    const float FromLeft = 142, FromRight = -212;

    readonly Label _text = new("", Style.Body with { Size = 54 }) { Anchor = Anchor.Stretch, Margin = new(44, 0, 44, 10), SmallestSize = 30, Wraps = false };
    readonly Stage _speaker = new("Speaker") { Pivot = Anchor.Bottom, Size = new(300, SpeakerHeight) };
    readonly Button _skip = new("TUTORIAL/Skip", Tone.Plum, Style.Number with { Size = 34 }) { Name = "SkipLesson", Size = new(168, 68), Radius = 34, Pivot = Anchor.Center };
    string _shownSpeaker = "";

    public Hint(Action skip) : base("Hint")
    {
        (Anchor, Pivot, Size, Active) = (Anchor.Bottom, Anchor.Center, new(CardWidth, CardHeight), false);
        _skip.OnClick = skip;
        Add(_speaker);
        Add(new UiObject("Card", Style.Sheet) { Anchor = Anchor.Stretch, Children = [_text] });
        Add(_skip);
    }

    /// <param name="speaker">A figure's key, or empty when nobody is seen.</param>
    /// <param name="fromRight">Where the speaker looks over the card.</param>
    /// <param name="isNote">Small enough to stand beside other things.</param>
    public void Show(string text, string speaker, bool fromRight, bool isNote)
    {
        _text.Text = text;
        Size = isNote ? NoteSize : new(CardWidth, CardHeight);
        (_text.Wraps, _text.FontSize, _text.Margin) = (isNote, isNote ? 38 : 54, isNote ? new(20, 14, 20, 30) : new(44, 0, 44, 10));
        (_speaker.Anchor, _speaker.Position) = (fromRight ? Anchor.TopRight : Anchor.TopLeft, new(fromRight ? FromRight : FromLeft, Rises - SpeakerHeight));
        // Where nobody speaks, the card stands just below other things.
        (_skip.Anchor, _skip.Position) = speaker == "" ? (Anchor.BottomRight, new(-118, 0)) : fromRight ? (Anchor.TopLeft, new(118, 6)) : (Anchor.TopRight, new Vector2(-118, 6));
        if (speaker == _shownSpeaker) return;
        _shownSpeaker = speaker;
        foreach (var old in _speaker.Children.ToArray()) old.Destroy();
        if (speaker == "") return;
        var figure = Figure.Build(speaker, SpeakerHeight / Camera.CanvasUnits);
        // It would peep out beside the card.
        if (figure.Find("body/tail") is { } tail) tail.Active = false;
        _speaker.Add(figure);
    }
}
