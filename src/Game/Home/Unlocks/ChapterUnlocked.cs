/*
 * Shows the step from one chapter to the next as two cards, the new one landing on the old. The
 * constructor lays out both cards in the same place and hides them, and Begin fills them once
 * their landscapes are loaded. Begin then hands the show to the base class. When the player
 * leaves, Leave lifts the new card to where the home has its own and fades everything else away.
 */
using Game.Combat;

namespace Game;

/// <summary>The next chapter is dealt onto the last one, and goes to its place at home.</summary>
sealed class ChapterUnlocked : Announcement
{
    const float Top = 330, HomeTop = 246;

    readonly Label _title = new("UNLOCK/Chapter", Style.Title with { Size = 116, Lower = Palette.Hex("FFD35A") }) { Anchor = Anchor.Top, Y = -60, Width = 1000, Wraps = false };
    readonly ChapterCard _last = Card(), _next = Card();
    readonly UiObject _done = new("Done", Style.Done) { Anchor = Anchor.Left, Pivot = new(.5f), Position = new(2, -40), Size = new(88), Scale = Vector2.Zero };
    readonly Button _go;

    public ChapterUnlocked() : this(new("UNLOCK/Chapter_Go", Tone.Green) { Rect = new(296, 1430, 488, 192), Radius = 46 }) { }

    ChapterUnlocked(Button go) : base(nameof(ChapterUnlocked), Light, go)
    {
        _go = go;
        // As a child of the last card, the mark moves, turns and fades with it.
        _last.Add(_done);
        // The next card comes after the last one, so that it lies on top when it lands.
        Add(new RunDesign { Above = [_title], Below = [_last, _next, go] });
        (_title.Alpha, _last.Alpha, _next.Alpha) = (0, 0, 0);
        Frame.Run(Begin);
    }

    async Task Begin()
    {
        var index = ChapterPanel.CurrentIndex;
        // The current index already points to the new chapter, so the last one is a step back. At
        // index 0 the limit makes both cards show the same chapter.
        Campaign next = Database.AllCampaigns[index], last = Database.AllCampaigns[Math.Max(0, index - 1)];
        await Task.WhenAll(Landscape.Load(ChapterScene.LandscapeOf(next)), Landscape.Load(ChapterScene.LandscapeOf(last)));
        // The wait for the landscapes may outlast the announcement, and a destroyed one must not
        // be filled or played.
        if (!this.Exists()) return;
        foreach (var (card, chapter) in new[] { (_last, last), (_next, next) })
        {
            card.ShowName(chapter);
            card.ShowScene(chapter, ChapterMood.Awake);
        }
        DefaultSoundConfig.PlaySound("UI_Chapter_Unlocked");
        // The resting place has to be read before the card is moved out to its start, because the
        // show brings it back there. Both cards share it, so the last one's sideways move is
        // measured from it too.
        var place = _next.Position;
        (_next.Position, _next.Rotation, _next.Scale) = (place + new Vector2(520, 260), -16, new(1.25f));
        _title.Scale = new(.6f);
        // Both cards are held still while the new one flies in. Only the new one is released
        // afterwards; the old one stays still beneath it.
        Play(new Sequence()
            .Append(Tween.Fade(Veil, 1, .18f)).Join(Tween.Fade(_last, 1, .14f).Delay(.04f))
            .Append(Tween.Scale(_done, 1, .22f).Ease(Ease.OutBack))
            .Append(Tween.Call(0, () => _last.IsStill = _next.IsStill = true))
            // The new one lands, and the old one gives way.
            .Append(Tween.Fade(_next, 1, .08f)).Join(Tween.Move(_next, place, .3f).Ease(Ease.InCubic)).Join(Tween.Rotate(_next, 0, .3f)).Join(Tween.Scale(_next, 1, .3f).Ease(Ease.InCubic))
            .Append(Tween.Call(0, () => _next.IsStill = false))
            .Append(Tween.Rotate(_last, 8, .24f).Ease(Ease.OutBack)).Join(Tween.Move(_last, place + new Vector2(-84, -24), .24f).Ease(Ease.OutCubic)).Join(Tween.Scale(_last, .94f, .24f))
            .Join(Tween.Fade(_title, 1, .1f)).Join(Tween.Scale(_title, 1, .3f).Ease(Ease.OutBack)));
    }

    protected override Tween Leave() => new Sequence()
        .Join(Tween.MoveY(_next, _next.Y + Top - HomeTop, .24f).Ease(Ease.InOutCubic))
        .Join(Tween.Fade(_last, 0, .12f)).Join(Tween.Fade(_title, 0, .12f)).Join(Tween.Fade(_go, 0, .12f))
        .Append(Tween.Fade(this, 0, .14f)).Unscaled();

    static ChapterCard Card() => new(foot: 30) { Rect = new((Screen.Width - ChapterCard.CardWidth) / 2, Top, ChapterCard.CardWidth, 980) };

    static void Light(SKCanvas c, SKRect box)
    {
        using (var dark = Paints.Vertical(0, box.Height, Palette.Hex("2B1750").Fade(.9f), Palette.Hex("4B1F7A").Fade(.92f), Palette.Night.Fade(.95f))) c.DrawRect(box, dark);
        var y = RunDesign.Lower(800, box.Height);
        c.Glow(box.MidX, y, 900, Palette.Hex("8FE0FF"), overDark: true);
        c.Rays(box.MidX, y, 1300, SKColors.White.Fade(.16f), 20);
    }
}
