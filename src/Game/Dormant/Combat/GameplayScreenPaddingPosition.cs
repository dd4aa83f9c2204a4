/*
 * Moves its object to one edge of Globals.GameplayScreen in world space. This happens once, at the
 * start, so later changes of the screen aren't followed.
 */
namespace Game.Combat;

/// <summary>Puts its object on an edge of what the player sees of the field.</summary>
public sealed class GameplayScreenPaddingPosition : Component
{
    public enum Edge
    {
        None = 0,
        Top = 1,
        Bottom = 2,
        Left = 3,
        Right = 4,
    }

    public Edge Type { get; init; }

    protected override void OnStart()
    {
        var (screen, place) = (Globals.GameplayScreen, Object.WorldPosition);
        // Y grows upwards, so Top is Y plus Height. Only the coordinate across the edge changes,
        // and None leaves the object where it was placed.
        Object.WorldPosition = Type switch
        {
            Edge.Top => new(place.X, screen.Y + screen.Height),
            Edge.Bottom => new(place.X, screen.Y),
            Edge.Left => new(screen.X, place.Y),
            Edge.Right => new(screen.X + screen.Width, place.Y),
            _ => place,
        };
    }
}
