/*
 * Shows the contents of an opened chest as a short scene. Show pushes the screen and has
 * UpdateInfo lay out the tiles, each shrunk to nothing; OnStart then shakes the shut box, swaps it
 * for the open one and lets the tiles pop up one by one. A tap on the ground runs Skip, which
 * jumps to the same end state. Both ways finish in ShowWhatItWas, which reveals the glow and the
 * words and brings the close button back. They share _finds, whose order is the order of
 * appearance.
 */
namespace Game.Shop;

/// <summary>What came out of a chest: the best find on top, the others below it, the open box at the foot.</summary>
public sealed class RewardGachaPopup : Component
{
    public const string ScreenName = "Page_RewardGachaPopup";
    /// <summary>
    /// Tile and Gap are sizes, the rest seconds. Six finds take .7 + 6 * .14 + .4 = 1.94 seconds
    /// until the words show, and the button follows .5 later.
    /// </summary>
    const float Tile = 168, Gap = 18, Trembles = .7f, Between = .14f, BeforeBest = .4f, Pop = .28f, Seen = .5f;
    const int InRow = 5;
    /// <summary>A find without others comes down into their room.</summary>
    const float AloneLower = 210;

    static readonly string[] Deco = ["lost-sock", "lost-glasses", "lost-key", "lost-gloves", "lost-boomerang", "lost-teapot"];

    readonly UiObject _stage = new("Finds") { Anchor = Anchor.Center, Size = new(1080, 1920) };
    readonly Button _closeButton = new("REWARD/Claim", Tone.Green) { Name = "Close", Rect = new(325, 1660, 430, 156), Radius = 44 };
    /// <summary>What the box lets out. The best comes last.</summary>
    readonly List<UiObject> _finds = [];
    readonly Group _glow = new("Glow") { Alpha = 0 }, _words = new("Words") { Alpha = 0 };
    readonly UiObject _shut, _open;
    Work? _opening;
    Rarity _bestRarity;
    /// <summary>
    /// How far the best find, its light, its words and the rays are moved down: AloneLower for a
    /// single find, else 0.
    /// </summary>
    float _bestLower;
    Tone _tone = Tone.Sky;

    RewardGachaPopup()
    {
        // The lambdas read _tone at each drawing, so the tone that UpdateInfo sets later still
        // reaches both boxes. The bottom pivot keeps the foot in place while the box shakes or is
        // squashed.
        _shut = new("Shut", (c, box) => JumbleBox.DrawClosed(c, box.MidX, 190, _tone)) { Pivot = Anchor.Bottom, Rect = new(140, 1070, 800, 520) };
        _open = new("Box", (c, box) => JumbleBox.DrawOpen(c, box.MidX, 190, _tone)) { Pivot = Anchor.Bottom, Rect = new(140, 1070, 800, 520), Overhang = 1200, Active = false };
    }

    public static GameScreen Build()
    {
        var popup = new RewardGachaPopup();
        popup._closeButton.OnClick = () => UINagivator.Instance?.Close(popup);
        popup._stage.Add(popup._closeButton);
        // The ground is the first child and so lies behind the stage; it takes the taps that skip
        // the scene.
        var ground = new Panel("Ground", (c, box) => popup.Ground(c, box)) { Anchor = Anchor.Stretch };
        ground.GetOrAdd<PointerEvents>().Clicked += _ => popup.Skip();
        return new(ScreenName) { CloseButton = popup._closeButton, Components = [popup], Children = [ground, popup._stage] };
    }

    /// <summary>The rewards are the player's already.</summary>
    public static void Show(RewardPack pack, int chestId)
    {
        // The other popup waits for its turn, so that no find goes by unseen.
        if (UINagivator.Instance?.Push<RewardGachaPopup>(ScreenName, 1, popup => popup.UpdateInfo(pack, chestId)) != true) RewardReceivedPopup.Show(pack);
    }

    /// <summary>
    /// Needs a fresh popup, as it adds to the stage and to _finds without clearing them, and must
    /// run before OnStart goes through _finds.
    /// </summary>
    public void UpdateInfo(RewardPack pack, int chestId)
    {
        _tone = JumbleBox.ToneOf(chestId);
        var finds = new List<ResourceEntityHasVisual>();
        // Rewards without a visual are left out here and don't count for the layout. If none is
        // left, the box still opens, and the button still comes.
        foreach (var reward in pack.Rewards)
            if (reward.IsVisualAvailable(out var visual)) finds.Add(visual);
        // Equipment is ranked by its own CompareRarity, all else by rarity times 100, so both
        // share one scale. The sort is stable: equals keep the pack's order.
        finds = [.. finds.OrderByDescending(static find => find is EquipmentData data ? data.CompareRarity : (int)find.Rarity * 100)];
        // The order of adding is the order of drawing: the boxes, then the glow, then the best
        // tile and its words from ShowBest.
        _stage.Add(_open);
        _stage.Add(_shut);
        _stage.Add(_glow);
        // Must be set before ShowBest, which places its parts by it.
        _bestLower = finds.Count == 1 ? AloneLower : 0;
        if (finds.Count > 0) ShowBest(finds[0]);
        // The best is not in the rows, hence the + 1. Six finds fill one row with five; a seventh
        // gives 1 * 5 + 1 < 7 and opens a second row.
        for (var row = 0; row * InRow + 1 < finds.Count; row++)
        {
            var line = new Row("Finds", Gap) { Rect = new(0, 682 + row * (Tile + 26), 1080, Tile) };
            foreach (var find in finds.Skip(1 + row * InRow).Take(InRow)) line.Add(Hide(Find(find, Tile)));
            _stage.Add(line);
        }
        // They were hidden from best to least; reversed, the least appears first and the best
        // last, as OnStart expects.
        _finds.Reverse();
        // Build added the button before everything else, so it would lie under the tiles.
        _closeButton.MoveToFront();
        _closeButton.Active = false;
    }

    /// <summary>Everything appears at once.</summary>
    public void Skip()
    {
        // Before the opening has begun there is nothing to skip, and after it ShowWhatItWas must
        // not run again.
        if (_opening is null or { IsDone: true }) return;
        // Stopped first, or the sequence would go on popping tiles and reach ShowWhatItWas a
        // second time.
        _opening.Stop();
        Unpack();
        foreach (var find in _finds)
        {
            // A tween still running would overwrite the full scale set next.
            Tween.Kill(find);
            find.Scale = Vector2.One;
        }
        ShowWhatItWas();
    }

    protected override void OnStart() => _opening = Run(async () =>
    {
        _ = Tween.ShakeRotation(_shut, 5, Trembles, fadeOut: false);
        await Frame.Seconds(Trembles);
        Unpack();
        foreach (var find in _finds)
        {
            // The last one is the best and gets an extra pause. With no finds the loop is never
            // entered, so the index can't fail.
            if (find == _finds[^1]) await Frame.Seconds(BeforeBest);
            DefaultSoundConfig.PlaySound("UI_Reward_Appear");
            // Not awaited: a pop lasts .28 seconds but the next starts after .14, so neighbours
            // overlap.
            _ = Tween.Scale(find, 1, Pop).Ease(Ease.OutBack);
            await Frame.Seconds(Between);
        }
        ShowWhatItWas();
    });

    void Unpack()
    {
        (_shut.Active, _open.Active) = (false, true);
        DefaultSoundConfig.PlaySound("UI_Chest_Open");
        Tween.PunchScale(_open, new Vector2(.08f, -.1f), .35f);
    }

    void ShowWhatItWas()
    {
        // The second half of a double tap would take them away unseen.
        Run(async () =>
        {
            await Frame.Seconds(Seen);
            _closeButton.Active = true;
        });
        if (_finds.Count == 0) return;
        DefaultSoundConfig.PlaySound($"UI_Trait_Roll_{_bestRarity}");
        foreach (var part in (ReadOnlySpan<UiObject>)[_glow, _words]) _ = Tween.Fade(part, 1, .2f);
    }

    void ShowBest(ResourceEntityHasVisual best)
    {
        var rarity = (int)best.Rarity;
        _bestRarity = best.Rarity;
        // The light's centre at 540, 296 is that of the best tile: 384 + 156 and 140 + 156. Both
        // move down by _bestLower.
        _glow.Add(new UiObject("Light", Light) { Rect = new(0, _bestLower, 1080, 1200) });
        var tile = Find(best, 312);
        tile.Rect = new(384, 140 + _bestLower, 312, 312);
        _stage.Add(Hide(tile));
        _stage.Add(_words);
        // The words are filled now but stay at alpha 0 until ShowWhatItWas, so the name isn't told
        // before the tile is seen.
        _words.Add(new Ribbon(best.NameKey, Tone.Rarity(rarity), Style.Title with { Size = 54, Lower = null }) { Rect = new(170, 490 + _bestLower, 740, 112) });
        var name = new Label(Texts.Upper($"EQMGENERIC/Rarity_{best.Rarity}"), Style.Caption with { Size = 34 }) { Y = 2, Wraps = false };
        // The plate is as wide as the measured text plus 64, so it fits any language's word.
        _words.Add(new Panel("Rarity", (c, box) => c.Block(box, Tone.Rarity(rarity), 30, 6)) { Rect = Painter.Around(540, 453 + _bestLower, name.PreferredSize.X + 64, 58), Children = [name] });
    }

    /// <summary>
    /// Shrinks a tile to nothing and enters it in _finds; the order of calls therefore decides the
    /// order of appearance.
    /// </summary>
    UiObject Hide(UiObject find)
    {
        find.Scale = Vector2.Zero;
        _finds.Add(find);
        return find;
    }

    /// <summary>A tile without a caption: its picture takes the room.</summary>
    static ItemTile Find(ResourceEntityHasVisual find, float size)
    {
        var tile = new ItemTile(find.IconName, (int)find.Rarity) { Size = new(size) };
        var field = Painter.TileField(SKRect.Create(size, size));
        tile.Icon.Rect = Painter.Around(field.MidX, field.MidY, .68f * size, .68f * size);
        return tile;
    }

    void Ground(SKCanvas c, SKRect box)
    {
        using (var ground = Paints.Vertical(0, box.Height, _tone.Body, _tone.Body.Mix(_tone.Deep, .6f), _tone.Deep.Mix(Palette.PlumDeep, .6f))) c.DrawRect(box, ground);
        // Odd rows are shifted by 108, half the column step. Each row starts four pictures further
        // on, so row 1 begins with the fifth and the pattern repeats after three rows.
        for (var row = 0; row < box.Height / 212 + 1; row++)
            for (var column = 0; column < 6; column++)
                c.Sprite(Sprites.Fit(Deco[(row * 4 + column) % Deco.Length], 110), Painter.Around(column * 216 + (row % 2) * 108, row * 212 + 60, 110, 110), SKColors.White.Fade(.07f), SKColors.White, turn: -14);
        // Measured from the middle, as the stage is centred too; this puts the rays near the best
        // tile's centre.
        c.Rays(box.MidX, box.MidY - 640 + _bestLower, 1250, SKColors.White.Fade(.2f), 16);
    }

    static void Light(SKCanvas c, SKRect box)
    {
        using (var bright = Paints.Radial(new(540, 296), 430, SKColors.White, SKColors.White.Fade(.4f), SKColors.White.Fade(0))) c.DrawCircle(540, 296, 430, bright);
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(300, 190, 26), (800, 240, 34), (262, 380, 18), (846, 420, 18), (720, 120, 20), (390, 90, 14)]) JumbleBox.Sparkle(c, x, y, size);
    }
}
