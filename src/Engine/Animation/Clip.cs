using System.Collections;

namespace Toybox;

/// <summary>A named piece of animation: how long, which values move, what happens when. Tracks and events go in braces.</summary>
public sealed class Clip(string name, float length) : IEnumerable
{
    readonly List<ClipTrack> _tracks = [];
    readonly List<ClipEvent> _events = [];

    /// <summary>With its tracks, where braces shall set its properties.</summary>
    public Clip(string name, float length, params ReadOnlySpan<ClipTrack> tracks) : this(name, length) => _tracks.AddRange(tracks);

    public string Name => name;
    public float Length => length;
    public bool Loops { get; init; }
    /// <summary>What plays when this one has ended; without one the last picture stays.</summary>
    public string? Next { get; init; }

    public IReadOnlyList<ClipTrack> Tracks => _tracks;
    /// <summary>In the order of their times.</summary>
    public IReadOnlyList<ClipEvent> Events => _events;

    public void Add(ClipTrack track) => _tracks.Add(track);

    public void Add(ClipEvent happening)
    {
        if (happening.Time < 0 || happening.Time > length) throw new ArgumentException($"The event {happening.Name} lies outside the clip {name}");
        var at = _events.FindIndex(e => e.Time > happening.Time);
        _events.Insert(at < 0 ? _events.Count : at, happening);
    }

    IEnumerator IEnumerable.GetEnumerator() => _tracks.GetEnumerator();
}
