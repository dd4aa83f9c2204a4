/*
 * Lets callers reach the stats of whatever owns a holder.
 */
namespace Game;

public interface IStatOwner
{
    IStatHolder StatHolder { get; }
}
