namespace Toybox;

/// <summary>From where to where a partly filled image is seen.</summary>
public enum FillWay { Right, Left, Up, Down, Clockwise, CounterClockwise }
