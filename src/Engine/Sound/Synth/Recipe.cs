namespace Toybox.Synth;

/// <summary>All that it takes to make a clip.</summary>
public sealed record Recipe
{
    /// <summary>When to use the sound: a note to those who choose one.</summary>
    public string For { get; init; } = "";

    public Layer[] Layers { get; init; } = [];
    public Phrase[] Phrases { get; init; } = [];
    public Song? Song { get; init; }

    /// <summary>[seconds between two repeats, level of the first, level of each next one to the last]</summary>
    public float[]? Echo { get; init; }

    /// <summary>[how much of the room is heard, seconds until it is silent]</summary>
    public float[]? Room { get; init; }

    /// <summary>Louder or softer than its group, in dB.</summary>
    public float Level { get; init; }

    /// <summary>Seconds after which the sound begins again without a seam. Songs loop by themselves.</summary>
    public float Loop { get; init; }

    internal void Check()
    {
        Lists.Check("echo", Echo, 3);
        Lists.Check("room", Room, 2);
        foreach (var layer in Layers)
            layer.Check();
    }
}
