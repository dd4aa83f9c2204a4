/*
 * Sorts the news that UnlockPopup queues, and decides how each is announced.
 */
namespace Game;

public enum PopupType
{
    Feature = 0,
    Chapter = 1,
    Events = 2,
}
