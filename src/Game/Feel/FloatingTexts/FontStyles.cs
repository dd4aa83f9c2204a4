/*
 * Each style is one bit, so 3 means bold italic.
 */
namespace Game;

[Flags]
public enum FontStyles { None = 0, Bold = 1, Italic = 2 }
