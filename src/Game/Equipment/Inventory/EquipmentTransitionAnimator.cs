namespace Game.EquipmentSystem;

/// <summary>Lets an item fly from the list to where it is worn.</summary>
public sealed class EquipmentTransitionAnimator(UiObject layer)
{
    const float FlyDuration = .28f, ToScale = 1.1f;

    ItemTile? _flying;
    Action? _onCompleted;

    public bool InAnimation() => _flying is not null;

    public void PlayPushingItem(EquipmentData data, UiObject from, UiObject to, Action onCompleted)
    {
        CompleteItemAnimation();
        _onCompleted = onCompleted;
        _flying = new(data.IconName, (int)data.Rarity) { Size = from.Size };
        layer.Add(_flying);
        _flying.WorldPosition = from.WorldPosition;
        var goal = to.WorldPosition;
        new Sequence().Join(Tween.MoveWorld(_flying, goal, FlyDuration).Ease(Ease.InOutQuad)).Join(Tween.Scale(_flying, ToScale, FlyDuration)).OnDone(CompleteItemAnimation).Link(_flying);
    }

    /// <summary>Whatever flies has arrived.</summary>
    public void CompleteItemAnimation()
    {
        var (flying, tell) = (_flying, _onCompleted);
        (_flying, _onCompleted) = (null, null);
        flying?.Destroy();
        tell?.Invoke();
    }
}
