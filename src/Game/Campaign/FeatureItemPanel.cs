/*
 * Presents a gear that the given chapter unlocks, as a tile with a badge that pops in. UpdateInfo
 * compares the chapter with the player's progress to decide whether the tile is there and whether
 * it answers taps, then picks the gear and starts PopIn. Tell shows the tooltip for the gear
 * picked last. The tweens carry this panel as their id, so PopIn and OnDisable can stop them
 * together.
 */
namespace Game;

/// <summary>The gear that a chapter brings; a tap tells what it does. Once the chapter is won it has been met, and nobody needs to be told.</summary>
public sealed class FeatureItemPanel : Component
{
    const float InitialDelay = .2f, FadeInDuration = .3f, StartScale = .5f, BadgeTime = .4f;
    static readonly SKColor Locked = new(68, 68, 68);

    readonly Image _showingIcon = new() { Anchor = Anchor.Stretch, Margin = new(14, 12, 14, 20), IsLifted = true };
    readonly UiObject _newText;
    GearData? _gear;

    FeatureItemPanel(UiObject newText) => _newText = newText;

    Button Element => (Button)Object;

    public static UiObject Build(float size)
    {
        // As wide as the word is in this language.
        var mark = new Row("New")
        {
            Look = static (c, box) => c.Block(box, Tone.Coral, box.Height / 2, 5, 4), Anchor = Anchor.Bottom, Pivot = new(.5f), Height = 42, Padding = new(15, 0, 15, 6),
            Children = [new Label("HOME/New", Style.Caption with { Size = 28, Outline = 0 }) { Wraps = false }],
        };
        var panel = new FeatureItemPanel(mark);
        return new Button { Name = "NewGear", Look = static (c, box) => c.Tile(box, Tone.Rarity(0)), Size = new(size), OnClick = panel.Tell, Components = [panel], Children = [panel._showingIcon, mark] };
    }

    public void UpdateInfo(Campaign campaign)
    {
        // Gears name their chapter by LevelId, while progress below is compared with Index.
        var gears = Database.AllGears.Values.Where(gear => gear.UnlockedFromChapter == campaign.LevelId).ToList();
        var progress = Globals.PlayerInfo.GetMainCampaignProgress();
        // At progress 3, chapter 2 shows nothing, chapter 3 a tile to tap, and chapter 4 a dark
        // one that ignores taps.
        Element.Active = gears.Count > 0 && campaign.Index >= progress;
        if (!Element.Active) return;
        // A common gear is preferred, else the first found; the return above guarantees that there
        // is one.
        _gear = gears.Find(static gear => gear.Rarity == Rarity.Common) ?? gears[0];
        _showingIcon.Key = _gear.UiIconPath;
        // What comes later stays a surprise.
        var isReached = campaign.Index <= progress;
        (Element.TakesHits, _showingIcon.Tint) = (isReached, isReached ? SKColors.White : Locked);
        PopIn();
    }

    protected override void OnDisable()
    {
        // A killed tween leaves the scale wherever it was, so both are put back to full size.
        Tween.Kill(this);
        (Element.Scale, _newText.Scale) = (Vector2.One, Vector2.One);
    }

    void Tell()
    {
        if (_gear is { } gear) TooltipPopup.Show(gear.Name, Texts.BreakFirst(gear.Description), Object, new(0, 70), TooltipType.Right);
    }

    void PopIn()
    {
        // Earlier tweens would otherwise go on pulling at the same scales.
        Tween.Kill(this);
        (Element.Scale, _newText.Scale) = (new(StartScale), Vector2.Zero);
        Tween.Scale(Element, 1, FadeInDuration).Ease(Ease.OutBack).Delay(InitialDelay).Id(this);
        // The badge waits for the tile: it starts at .2 + .3 = .5 seconds and is done at .9.
        Tween.Scale(_newText, 1, BadgeTime).Ease(Ease.OutBack).Delay(InitialDelay + FadeInDuration).Id(this);
    }
}
