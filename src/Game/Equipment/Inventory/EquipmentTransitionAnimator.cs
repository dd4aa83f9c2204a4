/*
 * Flies a copy of an item's tile across a layer and then tells the caller. One flight runs at a
 * time, and arrival and interruption both end in CompleteItemAnimation.
 */
namespace Game.EquipmentSystem;

/// <summary>Lets an item fly from a list to the place where it is worn or used.</summary>
public sealed class EquipmentTransitionAnimator(UiObject layer)
{
    const float FlyDuration = .25f;

    ItemTile? _flying;
    Action? _onCompleted;

    public bool InAnimation() => _flying is not null;

    public void PlayPushingItem(EquipmentData data, Vector2 from, Vector2 size, UiObject to, Action onCompleted)
    {
        // A flight still under way ends at once, and its caller is told before the new one begins.
        CompleteItemAnimation();
        _onCompleted = onCompleted;
        _flying = new(data.IconName, (int)data.Rarity) { Size = size };
        layer.Add(_flying);
        _flying.WorldPosition = from;
        // The goal is read once; a target that moves later isn't followed.
        var goal = to.WorldPosition;
        new Sequence().Join(Tween.MoveWorld(_flying, goal, FlyDuration).Ease(Ease.OutQuad)).Join(Tween.Scale(_flying, to.Size.X / size.X, FlyDuration).Ease(Ease.OutQuad)).OnDone(CompleteItemAnimation).Link(_flying);
    }

    /// <summary>Whatever flies has arrived.</summary>
    public void CompleteItemAnimation()
    {
        // The fields are emptied before the callback, so it may start another flight, and a second
        // call finds nothing to do.
        var (flying, tell) = (_flying, _onCompleted);
        (_flying, _onCompleted) = (null, null);
        flying?.Destroy();
        tell?.Invoke();
    }
}
