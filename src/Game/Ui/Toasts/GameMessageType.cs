/*
 * Selects which entry of ToastTypes gives a toast its look.
 */
namespace Game;

public enum GameMessageType
{
    Toast = 0,
    Feedback = 1,
}
