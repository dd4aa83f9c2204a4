using SkiaSharp;

namespace Toybox;

/// <summary>An effect of many small sprites at its object, such as a burst of coins.</summary>
public sealed class Particles : Renderer
{
    ParticleCloud? _cloud;
    ParticleEffect? _effect;
    string _name = "";
    bool _begins;

    public Particles() { }
    public Particles(string effect) => Name = effect;

    /// <summary>The effect by its file's name.</summary>
    public string Name
    {
        get => _name;
        set
        {
            if (_name == value) return;
            _name = value;
            Effect = ParticleEffect.Load(value);
        }
    }

    public ParticleEffect? Effect
    {
        get => _effect;
        set
        {
            _effect = value;
            _cloud = null;
        }
    }

    /// <summary>The same seed gives the same picture. Set it before it plays.</summary>
    public int? Seed { get; set; }
    public bool PlaysOnEnable { get; set; } = true;
    /// <summary>Plays on while the game stands still.</summary>
    public bool IsUnscaled { get; set; }
    public ParticleEnd AtEnd { get; set; }

    public bool IsPlaying => _begins || _cloud is { IsPlaying: true };
    public float Duration => _effect?.Duration ?? 0;

    /// <summary>The last particle is gone. Also raised when it is switched off before.</summary>
    public event Action? Stopped;

    public void Play()
    {
        if (_effect is null) return;
        _cloud ??= new(_effect, Seed);
        // Where it stands by the end of the frame: whoever switches it on mostly places it right after.
        _begins = true;
    }

    /// <summary>Sends out no more; what is in the air lives on.</summary>
    public void Stop()
    {
        _begins = false;
        _cloud?.Stop();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (PlaysOnEnable) Play();
    }

    protected override void OnDisable()
    {
        if (!IsPlaying) return;
        _begins = false;
        _cloud!.Clear();
        Stopped?.Invoke();
    }

    protected override void OnLateUpdate()
    {
        if (!IsPlaying) return;
        _cloud!.Turn = Object.WorldRotation;
        if (_begins) _cloud.Play(Object.WorldPosition);
        _begins = false;
        _cloud.Update(IsUnscaled ? Time.UnscaledDelta : Time.Delta, Object.WorldPosition);
        if (_cloud.IsPlaying) return;
        Stopped?.Invoke();
        if (AtEnd == ParticleEnd.Destroy) Object.Destroy();
        else if (AtEnd == ParticleEnd.SwitchOff) Object.Active = false;
    }

    internal override void Draw(SpriteBatch batch) => _cloud?.Draw(batch, 1, InheritedOpacity);
    internal override SKRect Bounds => _cloud?.Bounds ?? default;
}
