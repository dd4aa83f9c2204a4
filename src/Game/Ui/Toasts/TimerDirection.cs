namespace Game;

/// <summary>Which way the end of a toast's timer bar runs.</summary>
public enum TimerDirection
{
    LeftToRight = 0,
    RightToLeft = 1,
}
