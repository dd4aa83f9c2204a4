namespace Game;

/// <summary>The popups above all pages.</summary>
public sealed class ModalContainer() : ScreenStack("Modals")
{
    public IReadOnlyList<GameScreen> Modals => Open;
}
