namespace Game.Combat;

/// <summary>How far a run came: the hero on the way through the waves, and the boss at their end.</summary>
public sealed class WaveWay : UiObject
{
    const float Bar = 36, Face = 88, Boss = 196;
    /// <summary>With so little left a boss is nearly beaten.</summary>
    const float Nearly = .25f;

    /// <param name="text">A key; its value is filled already.</param>
    /// <param name="boss">The sprite of the chapter's last Keeper; empty where it stands nearby already.</param>
    public WaveWay(Label text, int wave, int waves, string boss = "") : base("Way")
    {
        var ahead = boss == "" ? 0 : Boss + 6;
        var share = (float)wave / waves;
        text.TextStyle = Style.Heading with { Size = 46, Align = boss == "" ? SKTextAlign.Center : SKTextAlign.Left };
        (text.Anchor, text.Height, text.Margin) = (Anchor.StretchTop, 56, new(0, 0, ahead, 0));
        Add(text);
        var line = new UiObject("Line") { Anchor = Anchor.StretchBottom, Margin = new(0, 0, ahead, 0), Height = Face };
        line.Add(new ProgressBar(Tone.Gold, share) { Anchor = Anchor.StretchMiddle, Height = Bar });
        line.Add(new UiObject("Waves", (c, box) => Marks(c, box, waves)) { Anchor = Anchor.StretchMiddle, Height = Bar });
        line.Add(new Image(Heroes.Picture("-face"), Face) { Anchor = new(share, .5f), Pivot = new(.5f), Y = 4 });
        Add(line);
        if (boss != "") Add(new Image(boss, Boss) { Anchor = Anchor.BottomRight, Position = new(22, 2) });
    }

    /// <param name="wave">The one that was being fought, from 0.</param>
    /// <param name="bossLife">What the last blows have left of the boss, 0 to 1.</param>
    public static WaveWay Build(Campaign campaign, int wave, MonsterData? boss, float bossLife)
    {
        var missing = campaign.LevelCount - 1 - wave;
        var isFar = missing == 0 && bossLife > Nearly;
        var text = new Label(isFar ? "RESULT/Missing_Boss" : missing switch { 0 => "RESULT/Missing_0", 1 => "RESULT/Missing_1", _ => "RESULT/Missing" })
        {
            Values = [isFar ? MathF.Ceiling(100 * bossLife) : missing, Texts.Get(boss?.Name ?? "")],
        };
        return new(text, wave, campaign.LevelCount, boss?.ModelPath ?? "") { Anchor = Anchor.Stretch, Margin = new(46, 18, 24, 24) };
    }

    static void Marks(SKCanvas c, SKRect box, int waves)
    {
        using var mark = Paints.Fill(Palette.Plum.Fade(.5f));
        for (var i = 1; i < waves; i++) c.DrawRoundRect(SKRect.Create(box.Width * i / waves - 2, 9, 4, box.Height - 18), 2, 2, mark);
    }
}
