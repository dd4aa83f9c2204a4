namespace BrelvoInternal;

/// <summary>Shows one advert at a time and sees to it that its end is told once, whatever the provider does.</summary>
public sealed class AdsManager(IPublisherSdk sdk)
{
    // The advert that is shown; 0 for none.
    int _shown, _count;

    public bool IsAvailable(AdvertKind kind, string place) => _shown == 0 && sdk.IsAdvertReady(kind, place);

    /// <returns>False when nothing is shown. Then nobody is called.</returns>
    public bool Show(AdvertKind kind, string place, Action<bool> closed)
    {
        if (!IsAvailable(kind, place)) return false;
        var advert = _shown = ++_count;
        Audio.PauseAll();
        if (sdk.ShowAdvert(kind, place, watched => { if (End(advert)) closed(watched); })) return true;
        End(advert);
        return false;
    }

    bool End(int advert)
    {
        if (_shown != advert) return false;
        _shown = 0;
        Audio.ResumeAll();
        return true;
    }
}
