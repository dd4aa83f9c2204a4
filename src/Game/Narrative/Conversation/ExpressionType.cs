/*
 * Names the moods, in the order of GeneralCCommands' sprite keys.
 */
namespace Game.DialougeSystem;

public enum ExpressionType { Normal, Joyful, Sad, Beg, Disgust, Shock, Deadpan, Angry, Flex }
