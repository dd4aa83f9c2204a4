using Toybox;

namespace Mislaid.Desktop.Services;

/// <summary>A few honest words from a stand-in, with one or two ways to go on.</summary>
static class ServicePopup
{
    /// <param name="name">Of its texts: SERVICE/{name}_Title, _Text, and _No and _Yes for the buttons that it has.</param>
    /// <param name="values">For the slots of the text.</param>
    /// <returns>Whether the player said yes.</returns>
    public static Task<bool> Ask(string name, int order, params object[] values) => Ask(name, order, whenLeft: false, values);

    /// <param name="whenLeft">The answer of who leaves by Escape.</param>
    public static Task<bool> Ask(string name, int order, bool whenLeft, params object[] values) => ServiceOverlay.Ask<bool>(order, answer => Build($"SERVICE/{name}",
    [
        new Label($"SERVICE/{name}_Text", Style.Body) { Values = values, Width = TextWidth },
    ], answer), () => whenLeft);

    public const float TextWidth = 740;

    public static UiObject Build(string texts, SceneObject[] content, Action<bool> answer)
    {
        var buttons = new Row(spacing: Style.GroupGap);
        if (Texts.Has(texts + "_No")) buttons.Add(Button(texts + "_No", Tone.Sky, () => answer(false)));
        if (Texts.Has(texts + "_Yes")) buttons.Add(Button(texts + "_Yes", Tone.Green, () => answer(true)));
        var column = new Column(spacing: Style.GroupGap) { Padding = new(60, 110, 60, 50), Children = [.. content, buttons] };
        var panel = new Panel("Sheet", Style.Sheet)
        {
            Anchor = Anchor.Center,
            Size = new(860, column.PreferredSize.Y),
            Children =
            [
                column,
                new Ribbon(texts + "_Title") { Anchor = Anchor.Top, Pivot = Anchor.Center },
            ],
        };
        ServiceOverlay.Arrive(panel);
        return new Group("ServicePopup") { new Panel("Dim", Style.Dim) { Anchor = Anchor.Stretch }, panel };
    }

    static Button Button(string text, Tone tone, Action click) => new(text, tone) { Size = new(340, 130), OnClick = click };
}
