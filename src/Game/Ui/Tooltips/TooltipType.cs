namespace Game;

/// <summary>On which side of its point a tooltip begins: a left one grows to the right.</summary>
public enum TooltipType
{
    Left = 0,
    Right = 1,
    Middle = 2,
}
