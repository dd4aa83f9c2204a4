namespace WendleServices;

/// <summary>The bench in an event's context.</summary>
public class HandContextData
{
    public int usage;
    /// <summary>Charges left.</summary>
    public int remaining;
}
