using System.Net.NetworkInformation;

namespace Game;

/// <summary>Whether the device has any network. Screens ask in every frame and the system answers slowly, so it is asked once a second.</summary>
static class DeviceNetwork
{
    const long Pause = 1000;

    static long _nextAsk = long.MinValue;
    static bool _isReachable;

    public static bool IsReachable()
    {
        var now = Environment.TickCount64;
        if (now < _nextAsk) return _isReachable;
        _nextAsk = now + Pause;
        return _isReachable = NetworkInterface.GetIsNetworkAvailable();
    }
}
