namespace Game.Combat;

/// <summary>Moves its object smoothly to another height, also when that changes on the way.</summary>
public sealed class TweenPosition : Component
{
    Vector2 _startPosition, _desiredPosition;
    double _startTime;

    public float tweenTime { get; init; } = .3f;

    public void SetPositionY(float y) => (_startTime, _startPosition, _desiredPosition) = (Time.Now, Object.WorldPosition, new(_desiredPosition.X, y));

    protected override void OnStart() => _startPosition = _desiredPosition = Object.WorldPosition;
    protected override void OnUpdate() => Object.WorldPosition = Vector2.Lerp(_startPosition, _desiredPosition, (float)Math.Clamp((Time.Now - _startTime) / tweenTime, 0, 1));
}
