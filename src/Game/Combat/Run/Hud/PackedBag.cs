/*
 * Paints a still picture of the player's Bag over its fabric, reading the live Bag and its gears
 * but changing nothing in them. The constructor adds the fabric and, if there is a Bag, an element
 * that calls Draw. That moves the canvas to the grid's origin, scales it to the grid's cells and
 * then paints from back to front: patches, opening, open cells, gears.
 */
namespace Game.Combat;

/// <summary>The Bag as it is packed, for looking only. It stands where it stands while packing.</summary>
public sealed class PackedBag : Group
{
    public static readonly SKRect Place = SKRect.Create((Screen.Width - BagFabric.Across) / 2, 598, BagFabric.Across, 716);

    public PackedBag() : base(nameof(PackedBag))
    {
        Add(new BagFabric { Rect = new(Place.Left, Place.Top, Place.Width, Place.Height) });
        if (Globals.GetBag(1) is { } bag) Add(new UiObject("Packed", (c, _) => Draw(c, bag)) { Anchor = Anchor.Stretch });
    }

    static void Draw(SKCanvas c, Bag bag)
    {
        var grid = bag.GearContainer;
        // The grid's place is taken relative to the Bag's content, so it comes out the same
        // wherever the Bag stands at the moment.
        var (origin, cell) = ((grid.WorldPosition - bag.Content.WorldPosition) * Camera.CanvasUnits, grid.WorldScale.X * Camera.CanvasUnits);
        var centre = BoardLayout.CellsCentre * Camera.CanvasUnits;
        // World Y points up and canvas Y down, hence the minus signs for Y here and in At.
        c.Translate(Screen.Width / 2 + centre.X + origin.X, RunLayout.DesignHeight / 2 - centre.Y - origin.Y);
        // Everything in it is painted for cells of one size.
        c.Scale(cell / GearArt.Cell);
        foreach (var piece in bag.Object.Scene!.Root.GetAllInChildren<NewSlot>()) BoardArt.Patch(c, piece.GetUnlockPositions(), isNext: false);
        using (var lining = CellShape.Join([.. bag.Squares.Keys], GearArt.Cell, -9, 30)) BoardArt.Opening(c, lining);
        foreach (var square in bag.Squares.Keys) At(square.ToVector2(), static canvas => BoardArt.OpenCell(canvas));
        foreach (var gear in bag.ContentDropArea.Gears)
            At(BagPositionService.GetDropLocalPosition(gear, gear.DraggingGridPoints), canvas => Draw(canvas, gear.GearData));

        // Takes a place in cells and lets the painter work round its own zero point: (1, 2) lies
        // one cell to the right and two up. Save and Restore keep one piece's shift from adding to
        // the next.
        void At(Vector2 place, Action<SKCanvas> draw)
        {
            c.Save();
            c.Translate(place.X * GearArt.Cell, -place.Y * GearArt.Cell);
            draw(c);
            c.Restore();
        }
    }

    static void Draw(SKCanvas c, GearData gear)
    {
        c.GearPlate(gear);
        var (width, height) = GearArt.Size(gear.GridData);
        // Painted between plate and level, so that the level stays readable on top of the picture.
        c.Sprite(Sprites.Get(gear.IconName, height * GearArt.PictureShare), Painter.Around(0, 0, width * GearArt.PictureShare, height * GearArt.PictureShare), drop: true);
        c.GearLevel(gear);
    }
}
