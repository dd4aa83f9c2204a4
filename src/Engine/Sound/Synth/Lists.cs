namespace Toybox.Synth;

static class Lists
{
    /// <summary>A list of another length would be passed over in silence.</summary>
    public static void Check(string name, float[]? values, int count)
    {
        if (values is not null && values.Length != count) throw new FormatException($"\"{name}\" wants {count} numbers, not {values.Length}.");
    }
}
