namespace Toybox;

/// <summary>
/// Plays clips by name. Every event of a clip that has begun is raised exactly once a round, at any speed and also when
/// the rest of the clip is skipped: the game waits for some of them.
/// </summary>
public sealed class Animator : Component
{
    readonly Dictionary<string, Clip> _clips = [];
    readonly Dictionary<ClipTrack, SceneObject?> _targets = [];
    int _nextEvent;
    // Rises with every clip that begins: an event may start the very clip again that it belongs to.
    int _run;

    public Animator(params ReadOnlySpan<Clip> clips)
    {
        foreach (var clip in clips) _clips[clip.Name] = clip;
    }

    public Clip? Playing { get; private set; }
    public float ClipTime { get; private set; }
    public float Speed { get; set; } = 1;
    public bool IsUnscaled { get; set; }
    public IEnumerable<Clip> Clips => _clips.Values;

    /// <summary>An event's name and argument.</summary>
    public event Action<string, string>? Happened;
    public event Action<string>? Entered, Left;

    public bool Has(string clip) => _clips.ContainsKey(clip);
    public float LengthOf(string clip) => _clips.TryGetValue(clip, out var known) ? known.Length : 0;
    public bool IsPlaying(string clip) => Playing?.Name == clip;

    /// <summary>Switches at once. What the running clip still had to tell is told first.</summary>
    /// <returns>False, and nothing changes, when there is no such clip.</returns>
    public bool Play(string clip, float from = 0)
    {
        if (!_clips.TryGetValue(clip, out var next)) return false;
        LeaveClip();
        Enter(next, from);
        return true;
    }

    /// <summary>Jumps to the end of the running clip, events included.</summary>
    public void Skip()
    {
        if (Playing is { } clip) MoveTo(clip, clip.Length);
    }

    protected override void OnUpdate() => Advance((IsUnscaled ? Time.UnscaledDelta : Time.Delta) * Speed);

    void Advance(float seconds)
    {
        if (Playing is not { } clip) return;
        var run = _run;
        var time = ClipTime + seconds;
        while (clip is { Loops: true, Length: > 0 } && time >= clip.Length)
        {
            MoveTo(clip, clip.Length);
            if (_run != run) return; // an event switched to another
            time -= clip.Length;
            (ClipTime, _nextEvent) = (0, 0);
        }
        MoveTo(clip, Math.Min(time, clip.Length));
        if (_run != run || clip.Loops || time < clip.Length) return;
        if (clip.Next is { } next && Play(next)) Advance(time - clip.Length);
        else LeaveClip();
    }

    void Enter(Clip clip, float from)
    {
        _run++;
        Playing = clip;
        ClipTime = from;
        _nextEvent = 0;
        while (_nextEvent < clip.Events.Count && clip.Events[_nextEvent].Time < from) _nextEvent++;
        Entered?.Invoke(clip.Name);
        if (Playing == clip) Show(clip);
    }

    void LeaveClip()
    {
        if (Playing is not { } clip) return;
        var run = _run;
        if (!clip.Loops) RaiseUpTo(clip, clip.Length);
        if (_run != run) return;
        Playing = null;
        Left?.Invoke(clip.Name);
    }

    void MoveTo(Clip clip, float time)
    {
        ClipTime = time;
        Show(clip);
        RaiseUpTo(clip, time);
    }

    void RaiseUpTo(Clip clip, float time)
    {
        var run = _run;
        while (_run == run && _nextEvent < clip.Events.Count && clip.Events[_nextEvent].Time <= time)
        {
            var happening = clip.Events[_nextEvent++];
            Happened?.Invoke(happening.Name, happening.Argument);
        }
    }

    void Show(Clip clip)
    {
        for (var i = 0; i < clip.Tracks.Count; i++)
        {
            var track = clip.Tracks[i];
            if (!_targets.TryGetValue(track, out var target)) _targets[track] = target = track.Path == "" ? Object : Object.Find(track.Path);
            if (target.Exists()) track.Show(target, ClipTime);
        }
    }
}
