namespace Game.Combat;

/// <summary>What stands on the large buttons of a run: a word, and a quiet line below it.</summary>
static class BigButton
{
    const float Lip = 16;

    /// <param name="left">What stays free for a picture.</param>
    public static Column Words(string word, string below, float size, float left = 20) => Words(word, size, left, below == "" ? null : new Label(below, Style.Caption with { Size = 36, Leading = 1 }));

    public static Column Words(string word, float size, float left, UiObject? below)
    {
        var both = new Column { Anchor = Anchor.StretchMiddle, Margin = new(left, 0, 20, 0), Y = Lip / 2, Align = Anchor.Center };
        both.Add(new Label(word, Style.Button with { Size = size, Leading = 1, Lower = size > 60 ? Palette.TitleOnGreen : null }) { Wraps = false });
        if (below is not null) both.Add(below);
        return both;
    }
}
