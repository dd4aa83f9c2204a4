namespace WendleServices;

/// <summary>Knows who plays, without a name.</summary>
public interface IPlayerAccount
{
    bool IsSignedIn { get; }
    /// <summary>Of the player who is signed in.</summary>
    string PlayerId { get; }
    /// <summary>Throws when it doesn't succeed.</summary>
    Task SignInAnonymously();
}
