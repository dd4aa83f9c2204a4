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
        var images = Enumerable.Range(0, Stars).Select(static _ => new Image("glowing-star", 120)).ToArray();
        Fill(0);
        for (var i = 1; i <= Stars; i++)
        {
            var stars = i;
            var touch = new PointerEvents();
            touch.Entered += _ => Fill(stars);
            touch.Left += _ => Fill(0);
            row.Add(new Button { Name = $"Star{stars}", Size = new(124), OnClick = () => answer(stars), Children = [images[i - 1]], Components = [touch] });
        }
        return ServicePopup.Build("SERVICE/Rating", [new Label("SERVICE/Rating_Text", Style.Body) { Width = ServicePopup.TextWidth }, row], _ => answer(null));

        // Empty until somebody points at them: nothing is given yet.
        void Fill(int given)
        {
            foreach (var (i, image) in images.Index()) image.Overlay = i < given ? default : Palette.CreamWell.Fade(.9f);
        }
    });
}
