namespace Game;

/// <summary>For a scene without a greeting: asks about the run that waits, whenever the scene begins.</summary>
public sealed class CheckSaveNShowContinueSave : Component
{
    public string _popup { get; init; } = nameof(UINameType.Page_ContinueSavePopup);

    protected override void OnStart() => Run(async () =>
    {
        await Frame.Until(static () => UISystemLoader.IsInitialized);
        await Frame.End();
        if (CombatSaveManager.HasSave) UINagivator.Instance?.Push(_popup);
    });
}
