/*
 * Replaces the publisher's SDK in tests: it connects itself to BVManager on construction and
 * disconnects on disposal. Requests from the game are noted in Events and Adverts, while the
 * settable properties decide the answers. An advert stays open until the test calls Close.
 */
using BrelvoInternal;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Services;

/// <summary>Notes the events and lets a test decide about the adverts.</summary>
sealed class TestPublisher : IPublisherSdk, IDisposable
{
    public TestPublisher(string promotionAddress = "")
    {
        // Set before connecting, so that the address is there when the start-up asks for it.
        PromotionAddress = promotionAddress;
        BVManager.Connect(this);
        BrelvoApp.init();
    }

    public List<string> Events { get; } = [];
    public List<string> Adverts { get; } = [];
    public bool IsReady { get; set; } = true;
    public bool Shows { get; set; } = true;
    /// <summary>Ends the advert that was shown last, watched or not.</summary>
    public Action<bool> Close { get; private set; } = _ => { };
    public JToken? GameSettings { get; set; }
    public string PromotionAddress { get; }

    public void Dispose() => BVManager.Connect(null);

    Task IPublisherSdk.Start(BrelvoConfig config) => Task.CompletedTask;
    JToken? IPublisherSdk.GetRemoteConfig(string entry) => entry == "game_settings" ? GameSettings : null;
    bool IPublisherSdk.IsAdvertReady(AdvertKind kind, string place) => IsReady;

    bool IPublisherSdk.ShowAdvert(AdvertKind kind, string place, Action<bool> closed)
    {
        // Noted even when the answer is no: Adverts holds what was asked for, not what was seen.
        Adverts.Add(place);
        Close = closed;
        return Shows;
    }

    /// <summary>
    /// Single quotes keep the expected texts in the tests free of escapes.
    /// </summary>
    void IPublisherSdk.Track(string name, object fields) => Events.Add($"{name} {JsonConvert.SerializeObject(fields).Replace('"', '\'')}");
    void IPublisherSdk.AskForRating() { }
    void IPublisherSdk.OpenSupportPage(string extra) { }
    bool IPublisherSdk.IsConsentNeeded => true;
    void IPublisherSdk.WithdrawConsent() { }
    bool IPublisherSdk.IsAppInstalled(string packageName) => packageName == "here";
    bool IPublisherSdk.ShowCatalogue(string placement, string catalogParams) => false;
}
