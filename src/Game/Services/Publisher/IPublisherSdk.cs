using Newtonsoft.Json.Linq;

namespace BrelvoInternal;

/// <summary>What the machine offers as the publisher's services. Its calls and answers come on the game's thread.</summary>
public interface IPublisherSdk
{
    /// <summary>Ends when adverts may be asked for. It may take its time, or never succeed.</summary>
    Task Start(BrelvoConfig config);

    /// <summary>An entry of the remote configuration, or null when there is none or it hasn't arrived.</summary>
    JToken? GetRemoteConfig(string entry);

    bool IsAdvertReady(AdvertKind kind, string place);

    /// <param name="closed">Told whether the player watched it to its end.</param>
    /// <returns>False when nothing is shown.</returns>
    bool ShowAdvert(AdvertKind kind, string place, Action<bool> closed);

    /// <param name="fields">An object whose members are the event's fields.</param>
    void Track(string name, object fields);

    void AskForRating();
    void OpenSupportPage(string extra);

    /// <summary>Whether this player has a consent to withdraw.</summary>
    bool IsConsentNeeded { get; }
    void WithdrawConsent();

    /// <summary>Where to ask for the publisher's other apps; empty when there are none.</summary>
    string PromotionAddress { get; }
    bool IsAppInstalled(string packageName);
    /// <returns>False where there is no catalogue of other apps.</returns>
    bool ShowCatalogue(string placement, string catalogParams);
}
