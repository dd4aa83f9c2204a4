namespace Game.Combat;

/// <summary>Lets parts of the interface answer only between the waves, or only in a fight.</summary>
public sealed class CanvasInteractiveController(params IReadOnlyList<UiObject> targets) : Component
{
    public bool _interactableOnPrepare { get; init; }
    public bool _interactableOnFight { get; init; }

    protected override void OnStart() => Observable.EveryValueChanged(this, static _ => Globals.GamePhase, DestroyToken).Subscribe(Apply);

    void Apply(GamePhase phase)
    {
        var answers = phase == GamePhase.Fight ? _interactableOnFight : _interactableOnPrepare;
        foreach (var target in targets) target.Interactable = target.BlocksHits = answers;
    }
}
