namespace Game.Combat;

/// <summary>A picture on the screen that changes like the pages of a flip book.</summary>
public sealed class MonsterAnimationUI : Component
{
    float _timer;

    public IReadOnlyList<Sprite> Frames { get; init; } = [];
    /// <summary>Seconds for each picture.</summary>
    public float FrameRate { get; init; } = .1f;
    public int CurrentFrame { get; private set; }

    protected override void OnStart() => (CurrentFrame, _timer) = (0, 0);

    protected override void OnUpdate()
    {
        _timer += Time.Delta;
        if (_timer < FrameRate) return;
        _timer = 0;
        if (Frames.Count == 0) return;
        CurrentFrame = (CurrentFrame + 1) % Frames.Count;
        ((Image)Object).Sprite = Frames[CurrentFrame];
    }
}
