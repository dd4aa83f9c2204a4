namespace Mislaid.ArtPacker;

/// <summary>One sprite: its layers back to front, in which sizes it is made, and on which atlas pages it goes.</summary>
sealed record Recipe(string Key, string Page, Layer[] Layers, Bake[] Bakes)
{
    public Footprint Footprint { get; init; } = new(1, 1);

    /// <summary>In how many pixels it is composed before it is scaled down.</summary>
    public int Density { get; init; } = Masters.Usual;

    /// <summary>Creatures stand on their feet; all else is held by its middle.</summary>
    public bool Stands { get; init; }

    /// <summary>Where the feet's middle is in the 32 x 32 box, when all poses must share it. Else it follows from the picture.</summary>
    public float? FeetX { get; init; }

    /// <summary>How high it counts for whoever asks for it in a height, in units of the box. Else as high as the picture is.</summary>
    public float? Height { get; init; }

    /// <summary>How the parts hang together. Parts without a joint move with the body.</summary>
    public Joint[] Joints { get; init; } = [];
}
