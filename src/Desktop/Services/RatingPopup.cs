using Toybox;

namespace Mislaid.Desktop.Services;

/// <summary>Asks how the player likes the game. There is no store that would hear it, and the popup doesn't pretend so.</summary>
static class RatingPopup
{
    const int Stars = 5;

    /// <returns>Null when the player would rather not say.</returns>
    public static Task<int?> Ask(int order) => ServiceOverlay.Ask<int?>(order, answer =>
    {
        var row = new Row(spacing: Style.Gap);
        for (var i = 1; i <= Stars; i++)
        {
            var stars = i;
            row.Add(new Button
            {
                Name = $"Star{stars}", Size = new(124), OnClick = () => answer(stars),
                Children = [new Image("glowing-star", 120)],
            });
        }
        return ServicePopup.Build("SERVICE/Rating", [new Label("SERVICE/Rating_Text", Style.Body) { Width = ServicePopup.TextWidth }, row], _ => answer(null));
    });
}
