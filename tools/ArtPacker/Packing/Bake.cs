namespace Mislaid.ArtPacker;

/// <summary>One size in which a sprite is made, with the outline that suits it.</summary>
/// <param name="Size">What <paramref name="By"/> measures, in canvas units.</param>
/// <param name="Outline">Width of the plum outline in canvas units.</param>
/// <param name="Rim">Width of a gold rim outside the outline.</param>
/// <param name="Makes">Parts are for a creature that moves at this size.</param>
sealed record Bake(Measure By, float Size, float Outline, float Rim = 0, Makes Makes = Makes.Whole)
{
    /// <summary>The atlas page, when it isn't the recipe's: all small sprites share one, since lists mix them.</summary>
    public string? Page { get; init; }

    /// <summary>Canvas units per unit of the 32 x 32 box, for art of this size in the box.</summary>
    public float Scale(float width, float height, Footprint footprint) => By switch
    {
        Measure.Side => Size / MathF.Max(width, height),
        Measure.Cells => MathF.Min(footprint.Width * Size / width, footprint.Height * Size / height),
        Measure.Area => Size / MathF.Sqrt(width * height),
        _ => Size,
    };
}
