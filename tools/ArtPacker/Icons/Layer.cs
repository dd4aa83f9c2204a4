namespace Mislaid.ArtPacker;

/// <summary>
/// One layer of a sprite in the 32 x 32 box that all art shares. Ink parts it from the layers below; Hue turns its
/// colours, Tint scales their strength, Light their brightness. Part names what moves on its own when the sprite has a rig.
/// </summary>
sealed record Layer(string Source, float X = 0, float Y = 0, float Scale = 1, float Turn = 0, float Ink = 0, float Hue = 0, float Tint = 1, float Light = 1, string Part = "")
{
    /// <summary>How wide the line between two layers is.</summary>
    public const float Line = .36f;

    /// <summary>The same by its centre, which is how recipes are written.</summary>
    public static Layer At(string source, float x = 16, float y = 16, float size = 1, float turn = 0, float hue = 0, float tint = 1, float light = 1) =>
        new(source, x - 16 * size, y - 16 * size, size, turn, Line, hue, tint, light);
}
