namespace Game;

/// <summary>A number that rises, fades and goes back to its pool.</summary>
public sealed class FloatingText : Component
{
    const float PopTime = .14f;
    // In a crowd numbers would climb out of sight.
    const int MostLines = 3;

    public float _fadeDuration = .2f;
    /// <summary>Seconds until it fades.</summary>
    public float _delayFade = .8f;
    public DamageFloatingTextPosition? _positioning;

    WorldText? _textMesh;
    double _startTime, _startFadeTime;
    Action<FloatingText>? _onDisabled;
    Tween? _move;

    public int Channel { get; private set; }

    public void UpdateInfo(int channel, string content, SKColor color, float fontSize, float durationScale, FontStyles fontStyles = FontStyles.None)
    {
        Channel = channel;
        (_textMesh!.Text, _textMesh.Style, _textMesh.Opacity) = (content, NumberStyle.Get(color, fontSize, fontStyles), 1);
        _startTime = Time.Now;
        _startFadeTime = Time.Now + _delayFade * durationScale;
        Pop(0);
    }

    /// <summary>Side by side two numbers read as one, so whoever comes later begins a line higher.</summary>
    public void Rise(IReadOnlyCollection<FloatingText> others)
    {
        _textMesh!.KeepInView();
        for (var lines = 0; lines < MostLines && others.Any(Covers); lines++) Object.WorldPosition += new Vector2(0, Size.Y);
        _move = _positioning?.Animate(Object);
    }

    /// <summary>Makes way for the next one: the fade begins now, unless it has begun.</summary>
    public void SetFade() => _startFadeTime = Math.Min(_startFadeTime, Time.Now);

    /// <summary>Called once, when it is switched off.</summary>
    public void SetDisabledCallback(Action<FloatingText>? onDisabled) => _onDisabled = onDisabled;

    /// <summary>Of its digits, in the world.</summary>
    Vector2 Size => new Vector2(_textMesh!.Size.Width, _textMesh.Style.Size * .8f) / Camera.CanvasUnits;

    bool Covers(FloatingText other)
    {
        if (other == this || !other.Exists() || !other.Object.Active || other.Object.Parent != Object.Parent || Time.Now >= other._startFadeTime) return false;
        var (apart, room) = (Vector2.Abs(other.Object.WorldPosition - Object.WorldPosition), (other.Size + Size) / 2);
        return apart.X <= room.X && apart.Y < room.Y - .01f;
    }

    protected override void OnCreate() => _textMesh = Object.Require<WorldText>();

    protected override void OnUpdate()
    {
        Pop((float)(Time.Now - _startTime) / PopTime);
        var part = (float)(Time.Now - _startFadeTime) / _fadeDuration;
        if (part < 0) return;
        _textMesh!.Opacity = 1 - Ease.InCubic.At(Math.Min(1, part));
        if (part >= 1) Object.Active = false;
    }

    protected override void OnDisable()
    {
        // It goes on moving longer than it is seen.
        _move?.Kill();
        var onDisabled = _onDisabled;
        _onDisabled = null;
        onDisabled?.Invoke(this);
    }

    void Pop(float part) => Object.Scale = new(.5f + .5f * Ease.OutBack.At(Math.Min(1, part)));
}
