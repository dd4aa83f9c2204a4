/*
 * Builds one colour matrix that turns the hue, then scales saturation and brightness, so a layer
 * needs only a single filter.
 */
using SkiaSharp;

namespace Mislaid.ArtPacker;

static class Tinting
{
    /// <summary>The usual hue matrix (it keeps the brightness), with saturation and brightness on top.</summary>
    public static SKColorFilter Shift(float degrees, float saturation, float light)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        const float r = .213f, g = .715f, b = .072f;
        float[] hue =
        [
            r + cos * (1 - r) - sin * r, g - cos * g - sin * g, b - cos * b + sin * (1 - b),
            r - cos * r + sin * .143f, g + cos * (1 - g) + sin * .14f, b - cos * b - sin * .283f,
            r - cos * r - sin * (1 - r), g - cos * g + sin * g, b + cos * (1 - b) + sin * b,
        ];
        float[] grey = [r, g, b];
        var matrix = new float[20];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                // The brightness that this input channel adds to the turned colour. Saturation 0
                // leaves just that in all three rows, which is grey; 1 leaves the hue matrix as it
                // is.
                var pale = Enumerable.Range(0, 3).Sum(i => grey[i] * hue[i * 3 + column]);
                matrix[row * 5 + column] = light * (pale + (hue[row * 3 + column] - pale) * saturation);
            }
        // Row 3, column 3 of four rows by five: alpha passes through unchanged.
        matrix[18] = 1;
        return SKColorFilter.CreateColorMatrix(matrix);
    }
}
