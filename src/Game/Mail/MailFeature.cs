/*
 * Registers the mailbox page and its badge under the same name, and adds a MailHomeLoader to each
 * loaded scene called Home, which delivers the table's letters when it starts.
 */
[assembly: Feature<MailFeature>]

namespace Game.MailBox;

/// <summary>What the letters add to the game.</summary>
sealed class MailFeature : IFeature
{
    public static void Register()
    {
        Screens.Register(UINameType.Page_MailBox, Page_MailBoxPopup.Build, ScreenLocation.Home);
        CallsToAction.Register(nameof(UINameType.Page_MailBox), static badge => new MailBoxCTANotification { _notification = badge });
    }

    public static void Begin() => Scenes.SceneLoaded += static scene =>
    {
        if (scene.Name == "Home") scene.Root.Add(new MailHomeLoader());
    };
}
