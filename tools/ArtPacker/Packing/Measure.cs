namespace Mislaid.ArtPacker;

enum Measure
{
    /// <summary>The longer side, as for icons in a square.</summary>
    Side,
    /// <summary>The side of one cell of the bag that the gear fills.</summary>
    Cells,
    /// <summary>The root of width times height: long beasts then don't swell.</summary>
    Area,
    /// <summary>One unit of the 32 x 32 box: a creature is then equally large in all its poses.</summary>
    Unit,
}
