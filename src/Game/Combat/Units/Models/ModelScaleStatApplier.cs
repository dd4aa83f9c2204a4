/*
 * Polls the unit's ModelScale stat and tweens the model towards the size it asks for. OnStart
 * remembers the stat, its value and the model's scale; OnUpdate goes on only when the value has
 * changed. UpdateScale then replaces the running tween and raises the event for growing or
 * shrinking.
 */
namespace Game.Combat;

/// <summary>Lets a unit's model grow and shrink with its stat.</summary>
public class ModelScaleStatApplier : Component
{
    Stat? _stat;
    float _lastValue, _initialScale, _latestScale;
    Tween? _tween;

    /// <summary>Not needed with <see cref="AutoAcquireModel"/>.</summary>
    public SceneObject? Model { get; set; }
    /// <summary>Takes the unit's own model.</summary>
    public bool AutoAcquireModel { get; init; }
    public float ScaleUpDuration { get; init; } = .3f;
    public Ease ScaleUpEase { get; init; } = Ease.OutBack;
    public float ScaleDownDuration { get; init; } = .3f;
    public Ease ScaleDownEase { get; init; } = Ease.OutQuad;

    public event Action? OnScaleUpEvent, OnScaleDownEvent;

    protected override void OnStart()
    {
        _stat = Object.Require<IStatHolder>().Get(StatName.ModelScale);
        _lastValue = _stat.Value;
        if (AutoAcquireModel) Model = Object.Get<Unit>()?.Model?.Object;
        _initialScale = _latestScale = Model?.Scale.X ?? 1;
    }

    protected override void OnUpdate()
    {
        if (_stat is null || _stat.Value == _lastValue) return;
        _lastValue = _stat.Value;
        UpdateScale(_lastValue);
    }

    protected override void OnDestroy() => _tween?.Kill();

    void UpdateScale(float value)
    {
        if (!Model.Exists()) return;
        _tween?.Kill();
        // The stat is a bonus on the starting scale: from 1.5, a value of 0.2 leads to 1.2 * 1.5 =
        // 1.8, and 0 leads back to 1.5.
        var target = (value + 1) * _initialScale;
        // Compared with the last target, not with the scale a half-finished tween has reached.
        if (target > _latestScale)
        {
            _tween = Tween.Scale(Model, target, ScaleUpDuration).Ease(ScaleUpEase);
            OnScaleUpEvent?.Invoke();
        }
        else if (target < _latestScale)
        {
            _tween = Tween.Scale(Model, target, ScaleDownDuration).Ease(ScaleDownEase);
            OnScaleDownEvent?.Invoke();
        }
        _latestScale = target;
    }
}
