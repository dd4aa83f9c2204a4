/*
 * Names three vertical positions, numbered from the top down.
 */
namespace Game;

public enum VerticalAlignment
{
    Top = 0,
    Mid = 1,
    Bot = 2,
}
