namespace Game;

public sealed class PlayerStatPanel : Component
{
    public required Button closeBtn { get; init; }

    /// <summary>Does what a tap on the close button does.</summary>
    public void CloseBtn() => closeBtn.Click();
}
