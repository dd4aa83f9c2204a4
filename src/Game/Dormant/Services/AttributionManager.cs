using Newtonsoft.Json;

namespace WendleServices;

/// <summary>Events for whoever asks which campaign a player came from. Here they go where all events go.</summary>
public class AttributionManager : Component
{
    public static bool Initialized => Brelvo.isInitialized;

    public static void SendEvent(string eventName) => SendEvent(eventName, []);

    public static void SendEvent(string eventName, Dictionary<string, string> values)
    {
        if (Initialized) Brelvo.trackEvent(eventName, JsonConvert.SerializeObject(values), null);
    }
}
