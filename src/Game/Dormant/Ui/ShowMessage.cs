namespace Game;

/// <summary>On a button that only says something: bind <see cref="Show"/> to its click.</summary>
/// <param name="localizeKey">Whether the message is the key of a text.</param>
public sealed class ShowMessage(string message = "Coming Soon!", bool localizeKey = false) : Component
{
    const float Seconds = 2;

    public void Show() => ToastNotification.Show(GameMessageType.Toast, localizeKey ? Texts.Get(message) : message, Seconds);
    public void OverrideMessage(string text) => message = text;
    public bool GetLocalizedStatus() => localizeKey;
}
