/*
 * Carries the kind of moment, which can't change after initialisation.
 */
namespace Game.Combat;

public class PlayerActionEventData
{
    public PlayerActionEventType EventType { get; init; }
}
