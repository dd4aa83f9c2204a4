/*
 * A square plum button that draws its own cross and runs the given action when clicked.
 */
namespace Game;

/// <summary>The cross at a popup's upper right corner.</summary>
public sealed class CloseButton : Button
{
    public const float Side = 92;

    public CloseButton(Action? onClick = null) : base(Tone.Plum)
    {
        (Name, Sound, Radius, Size, OnClick) = ("Close", "UI_Popup_Close", 30, new(Side), onClick);
        Add(new UiObject("Cross", Cross) { Size = new(36), Y = 4 });
    }

    /// <summary>
    /// The diagonals run from corner to corner, so the child's size sets the cross's reach and the
    /// stroke only its thickness.
    /// </summary>
    static void Cross(SKCanvas canvas, SKRect box)
    {
        using var white = Paints.Stroke(SKColors.White, 11);
        canvas.DrawLine(box.Left, box.Top, box.Right, box.Bottom, white);
        canvas.DrawLine(box.Left, box.Bottom, box.Right, box.Top, white);
    }
}
