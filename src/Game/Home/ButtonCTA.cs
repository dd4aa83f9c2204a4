namespace Game;

/// <summary>A button that shakes now and then, so that nobody overlooks it.</summary>
public sealed class ButtonCTA : Component
{
    public float _delay { get; init; }
    /// <summary>Seconds from one shake to the next; 0 for a single one.</summary>
    public float _repeateTime { get; init; }
    /// <summary>In degrees.</summary>
    public float _shakeStrength { get; init; } = 10;
    public float _vibrationDuration { get; init; } = 1;
    public float _vibrationAmount { get; init; } = 10;

    Tween? _shake;

    protected override void OnEnable() => RunWhileActive(async () =>
    {
        await Frame.RealSeconds(_delay);
        do
        {
            _shake = Tween.PunchRotation(Object, _shakeStrength, _vibrationDuration, _vibrationAmount / _vibrationDuration).Unscaled();
            await Frame.RealSeconds(_repeateTime);
        }
        while (_repeateTime > 0);
    });

    protected override void OnDisable() => _shake?.Complete();
}
