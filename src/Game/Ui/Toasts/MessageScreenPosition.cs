/*
 * Names the anchor that a toast and its margin hold to.
 */
namespace Game;

public enum MessageScreenPosition
{
    TopLeft = 0,
    TopCenter = 1,
    TopRight = 2,
    Center = 3,
    BottomLeft = 4,
    BottomCenter = 5,
    BottomRight = 6,
}
