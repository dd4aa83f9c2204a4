namespace Game.Combat;

/// <summary>Stands beside an animator and passes on the moment at which a blow lands.</summary>
public sealed class MonsterModelSkeletonTriggerEvent : Component
{
    /// <summary>The clips' name for that moment.</summary>
    public const string Happening = "TriggerEvent";

    public Action? OnTriggerEvent { get; set; }

    public void TriggerEvent() => OnTriggerEvent?.Invoke();

    protected override void OnCreate()
    {
        if (Object.Get<Animator>() is { } animator) animator.Happened += (name, _) => { if (name == Happening) TriggerEvent(); };
    }
}
