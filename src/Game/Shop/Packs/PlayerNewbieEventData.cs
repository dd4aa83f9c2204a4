/*
 * Holds the player's newbie offers; the list starts empty, not null.
 */
namespace Game;

public class PlayerNewbieEventData
{
    public List<NewbieData> List = [];
}
