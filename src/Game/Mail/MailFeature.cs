[assembly: Feature<MailFeature>]

namespace Game.MailBox;

/// <summary>What the letters add to the game.</summary>
sealed class MailFeature : IFeature
{
    public static void Register()
    {
        ComingScreen.Register(UINameType.Page_MailBox, "HOME/Mail", "love-letter");
    }
}
