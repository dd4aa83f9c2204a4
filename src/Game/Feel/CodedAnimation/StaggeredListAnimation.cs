namespace Game.CodedAnimation;

/// <summary>Rows of a list that slide in one after the other.</summary>
public sealed class StaggeredListAnimation
{
    public float _delay = .1f, _delayBetweenItems = .05f, _maxDelay = .4f;
    public Vector2 _startPosition, _endPosition;
    public float _duration = .25f;
    public Ease _ease = Ease.OutCubic;
    public float _alphaDuration = .25f;
    public Ease _alphaEase = Ease.OutQuad;

    /// <param name="tweenId">By which the caller can end them all. They aren't tied to anything but the rows.</param>
    /// <returns>Two for each target: its move, then its fade.</returns>
    public List<Tween> Animate(IEnumerable<UiObject> targets, object? tweenId = null)
    {
        var tweens = new List<Tween>();
        var delay = _delay;
        foreach (var target in targets)
        {
            (target.Alpha, target.Position) = (0, _startPosition);
            tweens.Add(Tween.Move(target, _endPosition, _duration).Ease(_ease).Delay(delay));
            tweens.Add(Tween.Fade(target, 1, _alphaDuration).Ease(_alphaEase).Delay(delay));
            delay = Math.Min(Math.Max(0, delay + _delayBetweenItems), _maxDelay);
        }
        if (tweenId is not null) tweens.ForEach(tween => tween.Id(tweenId));
        return tweens;
    }
}
