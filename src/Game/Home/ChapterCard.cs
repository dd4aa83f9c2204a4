namespace Game;

/// <summary>A chapter's number and name over a frame with a look into its land.</summary>
public sealed class ChapterCard : UiObject
{
    public const float CardWidth = 736;

    readonly UiObject _frame;
    readonly Ribbon _name = new("") { Anchor = Anchor.Top, Pivot = new(.5f), Y = -6, Label = { Wraps = false } };
    readonly Label _number = new("HOME/Chapter", Style.Number with { Size = 32, Color = Palette.GoldLight }) { Wraps = false };
    // As wide as their words are in this language.
    readonly Row _pill = new("Number", 14) { Look = Style.Pill, Anchor = Anchor.Top, Height = 52, Y = 96 };
    readonly Row _hard = new("Hard")
    {
        Look = static (c, box) => c.Block(box, Tone.Coral, box.Height / 2, 4, 4, shadow: false), Height = 40, Padding = new(16, 0, 16, 4),
        Children = [new Label("HOME/Hard", Style.Caption with { Size = 28, Outline = 0 }) { Wraps = false }],
    };

    /// <param name="foot">What stays free below the frame.</param>
    public ChapterCard(float foot) : base("Card", Style.Sheet)
    {
        Width = CardWidth;
        _frame = new("Scene") { Anchor = Anchor.Stretch, Margin = new(16, 16, 16, foot) };
        Add(_frame);
        Add(_name);
        _pill.Add(_number);
        _pill.Add(_hard);
        Add(_pill);
    }

    public ChapterScene? Picture { get; private set; }

    public void ShowName(Campaign chapter)
    {
        _number.Values = [chapter.Index];
        _hard.Active = chapter.Level_Type == LevelType.Hard;
        _pill.Padding = new(36, 0, _hard.Active ? 10 : 36, 4);
        _name.Label.Text = Texts.Upper(chapter.LocalizedName);
    }

    /// <summary>Its landscape must have been loaded.</summary>
    /// <param name="way">Where it comes from: 1 the right, -1 the left, 0 it is simply there.</param>
    public void ShowScene(Campaign chapter, ChapterMood mood, int way = 0)
    {
        Picture?.Leave();
        Picture = new(chapter, mood);
        _frame.Add(Picture);
        Picture.Enter(way);
    }
}
