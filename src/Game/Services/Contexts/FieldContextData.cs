namespace WendleServices;

/// <summary>The bag's unlocked cells in an event's context.</summary>
public class FieldContextData
{
    public int filled;
    public int empty;
}
