/*
 * Draws the worn equipment: a painted meadow, the hero on its stump, and four named slots at the
 * sides. Callers fill or empty a slot through SetEquipmentView and ClearEquipmentView, and both
 * end in Dress, which makes the figure match the slots. The slots are thus the one record of what
 * is worn here; Dress reads head and weapon from them and asks Heroes for the picture of the hero.
 * The scenery is drawn by static methods that depend on nothing but their box.
 */
namespace Game.EquipmentSystem;

/// <summary>The hero on a tree stump, with what is worn all around.</summary>
public sealed class AvatarView : UiObject
{
    /// <summary>
    /// A slot with its name is 244 high: 196 for the square, 44 for the caption and 4 between them.
    /// </summary>
    const float SlotSize = 196, NamedSlot = SlotSize + 48;
    const string Worn = "worn-";
    static readonly (EquipmentPart Part, float X, float Y, string Shape)[] Places =
    [
        (EquipmentPart.Head, 34, 56, "top-hat-1"), (EquipmentPart.Body, 34, 316, "coat-1"), (EquipmentPart.Weapon, 778, 56, "hook-1"), (EquipmentPart.Accessory, 778, 316, "ring-1"),
    ];

    /// <summary>
    /// X counts from the left edge and Y upwards from the bottom edge; the size scales the drawn
    /// tuft.
    /// </summary>
    static readonly (float X, float Y, float Size)[] Tufts = [(70, 30, .9f), (118, 42, .7f), (262, 34, 1), (300, 52, .7f), (690, 40, 1), (742, 58, .7f), (866, 36, 1), (930, 50, .8f)];

    /// <summary>
    /// Holds the parts listed in Places and no others, so asking for another part throws.
    /// </summary>
    readonly Dictionary<EquipmentPart, Item> _equippings = [];
    readonly Stage _stage = new("Hero") { Anchor = Anchor.Stretch, Pivot = Anchor.Bottom };
    /// <summary>
    /// Null until the first Dress; later replaced when the picture's key changes.
    /// </summary>
    SceneObject? _hero;

    public AvatarView() : base("Avatar", Style.Sheet)
    {
        Add(new UiObject("Meadow", Meadow) { Anchor = Anchor.Stretch, Margin = new(14, 14, 14, 24) });
        Add(_stage);
        foreach (var (part, x, y, shape) in Places)
        {
            // An item begins inactive, which leaves the dashed square and the pale shape to be
            // seen. It is added after them and so covers them once active.
            var item = _equippings[part] = new Item { Anchor = Anchor.Top, Size = new(SlotSize), Active = false };
            Add(new UiObject($"Slot{part}")
            {
                Rect = new(x, y, SlotSize, NamedSlot),
                Children =
                [
                    new UiObject($"Empty{part}", static (c, box) =>
                    {
                        using var shade = Paints.Fill(Palette.Plum.Fade(.28f));
                        using var chalk = Paints.Dashed(SKColors.White.Fade(.8f), 5, 14, 11);
                        c.DrawRoundRect(box, 36, 36, shade);
                        c.DrawRoundRect(box, 36, 36, chalk);
                    })
                    { Anchor = Anchor.Top, Size = new(SlotSize), Children = [new Image(shape, 124) { Alpha = .34f }] },
                    item,
                    new Label(Texts.Upper(part.GetPartName()), Style.Caption) { Anchor = Anchor.Bottom, Size = new(SlotSize, 44), Wraps = false },
                ],
            });
        }
    }

    /// <summary>The picture that stands for anything worn there.</summary>
    public static string ShapeOf(EquipmentPart part) => Array.Find(Places, place => place.Part == part).Shape;

    public Item GetSlotForType(EquipmentPart part) => _equippings[part];

    /// <summary>
    /// The part must be one of Places. The slot has to be active and filled before Dress, which
    /// takes its picture from there, and filled before CanUpgrade is asked.
    /// </summary>
    public void SetEquipmentView(EquipmentPart part, EquipmentData data, OwnedItemEntity owned)
    {
        var slot = _equippings[part];
        slot.Active = true;
        slot.UpdateInfo(data, owned);
        slot.SetNotification(slot.CanUpgrade(), isSwap: true);
        Dress();
    }

    /// <summary>
    /// The item keeps its data, but being inactive is enough for Dress to count the slot as empty.
    /// </summary>
    public void ClearEquipmentView(EquipmentPart part)
    {
        _equippings[part].Active = false;
        Dress();
    }

    /// <summary>The hero wears the very hat and tool.</summary>
    void Dress()
    {
        var key = Heroes.Picture("-wardrobe");
        // The figure is rebuilt when its name differs from the wanted key, as after a change of
        // hero. For a mere change of hat the old one stays and goes on blinking.
        if (_hero?.Name != key)
        {
            _hero?.Destroy();
            _stage.Add(_hero = Blinking.Begin(Actor.Build(key, 500, -44, 84)));
        }
        // An active slot with "hook-3" gives "worn-hook"; an empty one gives "", which equals no
        // name with the prefix. Icon names need a hyphen, as the cut is made at the last one.
        string[] worn = [PictureOf(_equippings[EquipmentPart.Head]), PictureOf(_equippings[EquipmentPart.Weapon])];
        // Inactive parts are searched too, else a hat once hidden could not come back. Parts
        // without the prefix belong to the body and are left alone.
        foreach (var part in _hero.GetAllInChildren<SpriteRenderer>(includeInactive: true))
            if (part.Object.Name.StartsWith(Worn)) part.Object.Active = worn.Contains(part.Object.Name);
    }

    /// <summary>All items of a family look alike: "hook-3" is a hook.</summary>
    static string PictureOf(Item item) => item is { Active: true, Data.IconName: var icon } ? Worn + icon[..icon.LastIndexOf('-')] : "";

    /// <summary>
    /// Painted from back to front: sky, glow, rays, hills, tufts, stump, and the frame last.
    /// </summary>
    static void Meadow(SKCanvas c, SKRect box)
    {
        c.Save();
        c.ClipRound(box, 32);
        using (var sky = Paints.Vertical(box.Top, box.Bottom, Palette.Hex("3F8FD8"), Palette.Hex("7FD0EE"), Palette.Hex("D9F6E8"))) c.DrawRect(box, sky);
        using (var glow = Paints.Radial(new(box.MidX, box.MidY), 420, Palette.Hex("FFFBD8").Fade(.95f), Palette.Hex("FFF3B0").Fade(.35f), SKColors.White.Fade(0))) c.DrawRect(box, glow);
        c.Rays(box.MidX, box.MidY, 700, SKColors.White.Fade(.2f), 16);
        // Both hills are ovals with their centre below the box, so just their tops show: this one
        // rises 150 - 60 = 90 above the bottom edge, the near one 170 - 110 = 60.
        using (var far = Paints.Fill(Palette.Hex("B9E68C"))) c.DrawOval(box.MidX - 180, box.Bottom + 60, 620, 150, far);
        using (var near = Paints.Vertical(box.Bottom - 80, box.Bottom, Palette.Hex("9ADB6E"), Palette.Hex("6FBF55"))) c.DrawOval(box.MidX + 60, box.Bottom + 110, 900, 170, near);
        using (var blade = Paints.Fill(Palette.Hex("4FA552").Fade(.75f)))
            foreach (var (x, y, size) in Tufts) DrawTuft(c, box.Left + x, box.Bottom - y, size, blade);
        DrawStump(c, box.MidX, box.Bottom - 84);
        c.Restore();
        // The frame comes after Restore, because the clip would cut off the outer half of its
        // stroke.
        using var frame = Paints.Stroke(Palette.Plum, Painter.Outline);
        c.DrawRoundRect(box, 32, 32, frame);
    }

    /// <summary>
    /// The path has its foot at y = 0 and grows upwards, so the given point is where the tuft meets
    /// the ground, whatever its size.
    /// </summary>
    static void DrawTuft(SKCanvas c, float x, float y, float size, SKPaint blade)
    {
        using var tuft = SKPath.ParseSvgPathData("M-13-12Q-8-4-3 0H3Q9-5 13-14Q5-10 2-5Q2-14-1-21Q-3-12-3-5Q-6-9-13-12Z");
        c.Save();
        c.Translate(x, y);
        c.Scale(size);
        c.DrawPath(tuft, blade);
        c.Restore();
    }

    /// <summary>
    /// The point is the middle of the top face. Ink goes down first and a little larger, 168
    /// against 163 to each side, and what the bark and the top leave uncovered becomes the outline.
    /// From 84 above the edge, the trunk's 90 reach 6 below it, where the clip of Meadow ends them.
    /// </summary>
    static void DrawStump(SKCanvas c, float x, float y)
    {
        using (var ink = Paints.Fill(Palette.Plum))
        {
            c.DrawRect(x - 168, y, 336, 90, ink);
            c.DrawOval(x, y, 172, 40, ink);
        }
        using (var bark = Paints.Vertical(y, y + 72, Palette.Hex("B9774C"), Palette.Hex("7A4643"))) c.DrawRect(x - 163, y, 326, 90, bark);
        using (var top = Paints.Vertical(y - 36, y + 36, Palette.Hex("FFE0AE"), Palette.Hex("EDB878"))) c.DrawOval(x, y, 166, 35, top);
        using var ring = Paints.Stroke(Palette.Hex("CF9259"), 4);
        c.DrawOval(x, y, 112, 22, ring);
        c.DrawOval(x, y, 58, 11, ring);
    }
}
