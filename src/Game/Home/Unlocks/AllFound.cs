/*
 * Stages a group photograph over the home, with tallies of what the player has found so far. The
 * constructor counts levels, gears and heroes and places the invisible parts, then starts Begin.
 * Begin waits for the landscape, fills the photograph and passes one sequence to the base class,
 * which adds the button at its end. Gather is called from within that sequence, so the guests walk
 * in only once the photograph is there.
 */
using Game.Combat;
using Game.EquipmentSystem;
using Game.Title;

namespace Game;

/// <summary>After the last chapter there is none to deal: everybody comes for a photograph, and it says what is still to be found.</summary>
sealed class AllFound : Announcement
{
    /// <summary>
    /// Border and Foot leave a window of 884 by 746 inside the sheet; the wider foot holds the
    /// caption.
    /// </summary>
    const float PhotoWidth = 936, PhotoHeight = 900, PhotoY = 300, Border = 26, Foot = 128, Corner = 26, FlashTime = .5f;

    /// <summary>Feet from the middle of the photograph's foot, and how tall.</summary>
    static readonly (string Sprite, float X, float Y, float Height)[] Guests =
    [
        ("keeper-305", 290, 380, 290), ("keeper-303", -300, 390, 270), ("keeper-306", 15, 400, 270),
        ("keeper-307", -345, 205, 220), ("keeper-302", -110, 262, 200), ("keeper-304", 342, 218, 180),
        ("keeper-301", -230, 62, 230), ("tansy-cheer", -8, 44, 330), ("keeper-308", 285, 52, 240),
    ];

    readonly Label _title = new("UNLOCK/End", Style.Title with { Size = 104, Lower = Palette.Hex("FFD35A") }) { Anchor = Anchor.Top, Y = -70, Width = 1000, Wraps = false, Alpha = 0 };
    readonly UiObject _photo = new("Photograph", Style.Sheet) { Rect = new((Screen.Width - PhotoWidth) / 2, PhotoY, PhotoWidth, PhotoHeight), Alpha = 0 };
    /// <summary>
    /// The pivot at the bottom makes the guests' positions count from the middle of the window's
    /// foot.
    /// </summary>
    readonly Stage _guests = new("Guests") { Anchor = Anchor.Stretch, Pivot = Anchor.Bottom };
    readonly Row _left = new("StillToFind", 30) { Anchor = Anchor.Top, Y = -1316, Height = 150, Alpha = 0 };
    readonly Label _still = new("UNLOCK/End_Left", Style.Caption with { Size = 40 }) { Anchor = Anchor.Top, Y = -1244, Alpha = 0 };
    readonly Button _go;

    /// <summary>
    /// The button is made here so that the private constructor can hand the same one to the base
    /// class and to the layout.
    /// </summary>
    public AllFound() : this(new("UNLOCK/End_Go", Tone.Green) { Rect = new(266, 1530, 548, 180), Radius = 46 }) { }

    AllFound(Button go) : base(nameof(AllFound), Light, go)
    {
        _go = go;
        // Levels are counted, not dungeons: two dungeons of five levels each add ten to the total.
        // The list is kept because it is gone through twice, for the cleared ones and for all.
        var dungeons = Database.GetEventDungeonUnlockViewStates().SelectMany(static dungeon => dungeon.GetLevels()).ToList();
        // Only active gears with a positive group enter the total, so the others can't keep it
        // from being reached.
        var gears = Database.AllGears.Values.Where(static gear => gear is { IsActive: true, GroupId: > 0 }).ToList();
        var heroes = Heroes.All();
        _left.Add(Count("castle", "HOME/Dungeons", dungeons.Count(static level => level.IsLevelCleared()), dungeons.Count));
        _left.Add(Count("gear-1-3", "NAVIGATION/Gears", gears.Count(static gear => Globals.PlayerInfo.WasGearShowedInCombat(gear.Id)), gears.Count));
        _left.Add(Count("shield", "HEROES/Title", heroes.Count(static hero => hero.Owned is not null), heroes.Count));
        Add(new RunDesign { Below = [_photo, _title, _still, _left, go] });
        // Loading can't be awaited in a constructor, so the rest of the setup runs as a task of
        // its own.
        Frame.Run(Begin);
    }

    async Task Begin()
    {
        var home = ChapterScene.LandscapeOf(Database.AllCampaigns[0]);
        await Landscape.Load(home);
        // The announcement may have been destroyed while the landscape was loading; then nothing
        // may be added to it or played.
        if (!this.Exists()) return;
        var flash = new Panel("Flash", static (c, box) => c.DrawRect(box, Paints.Fill(SKColors.White))) { Anchor = Anchor.Stretch, Alpha = 0, BlocksHits = false };
        // The order of the children matters: landscape, then guests, then the flash over both. The
        // window clips them all to its rounded corners.
        _photo.Add(new Group("Window") { Anchor = Anchor.Stretch, Margin = new(Border, Border, Border, Foot), Clips = true, ClipRadius = Corner, Children = [new Landscape(home) { Anchor = Anchor.Stretch, Horizon = 520, Zoom = 1.3f }, _guests, flash] });
        // The outline comes after the window and has the same margins, so it covers the clipped
        // edge of the picture.
        _photo.Add(new UiObject("Frame", static (c, box) =>
        {
            using var ink = Paints.Stroke(Palette.Plum, Painter.Outline);
            c.DrawRoundRect(box, Corner, Corner, ink);
        })
        { Anchor = Anchor.Stretch, Margin = new(Border, Border, Border, Foot) });
        _photo.Add(new Label("UNLOCK/End_Text", Style.Heading with { Size = 42 }) { Anchor = Anchor.StretchBottom, Margin = new(40, 0, 40, 0), Y = 22, Height = 90 });
        DefaultSoundConfig.PlaySound("UI_Chapter_Unlocked");
        (_photo.Rotation, _photo.Scale, _title.Scale) = (-3, new(1.2f), new(.6f));
        // The photograph drops from 1.2 to its full size and stays tilted by -1.5. The title is
        // joined to the fading of the flash, so it appears out of the white, and the tallies wait
        // until that is over.
        Play(new Sequence()
            .Append(Tween.Fade(Veil, 1, .18f))
            .Append(Tween.Fade(_photo, 1, .12f)).Join(Tween.Scale(_photo, 1, .3f).Ease(Ease.OutBack)).Join(Tween.Rotate(_photo, -1.5f, .3f))
            .Append(Tween.Call(0, Gather))
            .Wait(1.5f)
            .Append(Tween.Fade(flash, 1, .05f)).Append(Tween.Fade(flash, 0, FlashTime))
            .Join(Tween.Fade(_title, 1, .1f)).Join(Tween.Scale(_title, 1, .3f).Ease(Ease.OutBack))
            .Append(Tween.Fade(_still, 1, .2f)).Join(Tween.Fade(_left, 1, .2f)));
    }

    /// <summary>Those at the back first.</summary>
    void Gather()
    {
        for (var i = 0; i < Guests.Length; i++)
        {
            // The index also sets the entrance: guests follow each other by .12 seconds, so the
            // ninth starts after .96 and still falls within the 1.5 seconds before the flash.
            var (sprite, x, y, height) = Guests[i];
            // Heights and positions are written in canvas units and divided here into those of the
            // stage. The depth is taken from y, so whoever stands higher in the picture also
            // stands further back.
            var guest = Onlooker.Build(sprite, i, height / Camera.CanvasUnits, "UI_ButtonClick2");
            (guest.Position, guest.Z) = (new Vector2(x, y) / Camera.CanvasUnits, y / Camera.CanvasUnits);
            _guests.Add(guest);
            guest.Require<Onlooker>().Enter(.12f * i);
        }
    }

    protected override Tween Leave() => Tween.Fade(this, 0, .24f).Unscaled();

    static UiObject Count(string icon, string name, int found, int all) => new("Count", Style.Pill)
    {
        Size = new(300, 130),
        Children =
        [
            new Image(icon, 84) { Anchor = Anchor.Left, X = 22 },
            new Label($"{found}/{all}", Style.Number with { Size = 46 }) { Anchor = Anchor.Left, Position = new(120, 20), Size = new(166, 50), Wraps = false },
            new Label(name, Style.Caption with { Size = 30, Color = Palette.Lilac }) { Anchor = Anchor.Left, Position = new(120, -28), Size = new(166, 40), Wraps = false },
        ],
    };

    static void Light(SKCanvas c, SKRect box)
    {
        using (var dark = Paints.Vertical(0, box.Height, Palette.Hex("2B1750").Fade(.92f), Palette.Hex("4B1F7A").Fade(.94f), Palette.Night.Fade(.96f))) c.DrawRect(box, dark);
        // Glow and rays share this height, so they keep a common centre on screens of different
        // heights.
        var y = RunDesign.Lower(750, box.Height);
        c.Glow(box.MidX, y, 980, Palette.Hex("FFD58A"), overDark: true);
        c.Rays(box.MidX, y, 1400, SKColors.White.Fade(.18f), 20);
    }
}
