using System.Globalization;

namespace Mislaid.ArtPacker;

/// <summary>
/// Layers as a text: "teapot", with its hue turned "teapot~200", several back to front "wing+teapot+crown". The first is
/// the thing itself, the others lie around it; where that doesn't fit, a list of layers says exactly what goes where.
/// </summary>
static class RecipeText
{
    // Companions in the order in which they are named: lower right, upper left, upper right, lower left.
    static readonly (float X, float Y)[] Around = [(24, 24), (7, 7), (25, 7), (7, 25)];

    const float CompanionSize = .52f;

    public static Layer[] Parse(string text)
    {
        var names = text.Split('+');
        if (names.Length > Around.Length + 1) throw new ArtException($"\"{text}\" has more than {Around.Length + 1} layers: write them as a list with their places");
        return [.. names.Select((name, i) => Single(name.Trim(), i))];
    }

    static Layer Single(string text, int place)
    {
        var tilde = text.IndexOf('~');
        var hue = 0f;
        if (tilde >= 0 && !float.TryParse(text[(tilde + 1)..], CultureInfo.InvariantCulture, out hue)) throw new ArtException($"\"{text}\" needs a number of degrees after the ~");
        var source = tilde < 0 ? text : text[..tilde];
        if (source == "") throw new ArtException("a layer has no name");
        return place == 0 ? Layer.At(source, hue: hue) : Layer.At(source, Around[place - 1].X, Around[place - 1].Y, CompanionSize, hue: hue);
    }
}
